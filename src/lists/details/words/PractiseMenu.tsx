import { useEffect, useMemo, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { goToStartExercise } from '../../../core/addresses/openPages.ts';
import { IS_NATIVE } from '../../../core/device/platform.ts';
import type { ExerciseType } from '../../../core/records.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { selectIsTeacher } from '../../../core/user/selectors.ts';
import { createLiveBattle } from '../../../live/actions.ts';
import { setSelectedWords } from '../../../practice/actions.ts';
import { filterPracticeModes } from '../../../practice/shared/filterPracticeModes.ts';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { DropdownSection, DropdownSectionTitle } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import type { ListDetails } from '../reducer.ts';

export interface PractiseMenuProps {
  list: ListDetails;
  selectedWords: string[][];
  /** Runs what needs an account; a visitor is asked to sign up instead. */
  forMembers: (act: () => void) => void;
}

/** The ways to practise the list, or what is selected of it. As a link it stands beside the menu for the classroom. */
export function PractiseMenu({ isLink, ...props }: PractiseMenuProps & { isLink?: boolean }) {
  const { list, selectedWords, forMembers } = props;
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isTeacher = useSelector(selectIsTeacher);
  const [isChoosingBattle, setIsChoosingBattle] = useState(false);
  const modes = useModes(list.exerciseTypes, props);
  const battleModes = useModes(list.live_battle_exercise_types, props);
  const startBattle = useBattleStart(props);

  const practise = (mode: ExerciseType) =>
    forMembers(() => {
      if (list.id !== undefined)
        goToStartExercise(mode, selectedWords, (selection) => dispatch(setSelectedWords(selection)), list.id);
    });
  const canStartBattle = !isTeacher && !IS_NATIVE && battleModes.length > 0;
  return (
    <Dropdown
      className={isLink ? 'practise-yourself' : undefined}
      options={modes}
      optionValueKey="code"
      optionTitleKey="name"
      optionIconKey="icon_name"
      onlyAction
      closeOnSelectItem
      menuHeight="auto"
      drawerTitle={t('list_details.practiced_dd_title')}
      sectionTitle={t('list_details.selected_items', { count: selectedWords.length })}
      onChange={practise}
      onActive={() => setIsChoosingBattle(false)}
      customHeader={
        isLink ? (
          <Button
            type="link"
            color="purple"
            btnType="button"
            tabIndex={0}
            title={t('list_details.practiced_self_btn')}
          />
        ) : (
          <Button
            iconName="play-circle-filled"
            btnType="button"
            dataName="start-exercise"
            tabIndex={0}
            // Chosen by hand: French and Portuguese count "nothing selected" as one.
            title={t(selectedWords.length ? 'list_details.practiced_btn_one' : 'list_details.practiced_btn_other')}
          />
        )
      }
      foldoutCustomElements={
        canStartBattle &&
        (isChoosingBattle ? (
          <BattleModes modes={battleModes} onChoose={startBattle} />
        ) : (
          <MenuEntry
            iconName="rocket"
            title={t('list_details.actions.live_battle')}
            label={t('general.new')}
            labelColor="blue"
            description={t('list_details.create_friends_live_battle_btn')}
            onClick={(event) => {
              // The menu goes on, with the next choice.
              event.stopPropagation();
              forMembers(() => setIsChoosingBattle(true));
            }}
          />
        ))
      }
    />
  );
}

interface BattleModesProps {
  modes: ExerciseType[];
  onChoose: (mode: ExerciseType) => void;
}

function BattleModes({ modes, onChoose }: BattleModesProps) {
  const { t } = useTranslation();
  // The entry that had the focus has gone.
  const section = useRef<HTMLDivElement>(null);
  useEffect(() => section.current?.querySelector('button')?.focus(), []);
  return (
    <div ref={section}>
      <DropdownSection>
        <DropdownSectionTitle>{t('list_details.actions.live_battle_title')}</DropdownSectionTitle>
        {modes.map((mode) => (
          <MenuEntry key={mode.code} iconName={mode.icon_name} title={mode.name} onClick={() => onChoose(mode)} />
        ))}
      </DropdownSection>
    </div>
  );
}

/** A teacher plays the list with the class. */
export function ClassroomMenu(props: PractiseMenuProps) {
  const { t } = useTranslation();
  return (
    <Dropdown
      options={useModes(props.list.live_battle_exercise_types, props)}
      optionValueKey="code"
      optionTitleKey="name"
      optionIconKey="icon_name"
      onlyAction
      menuHeight="auto"
      drawerTitle={t('list_details.create_live_battle_btn')}
      onChange={useBattleStart(props)}
      customHeader={
        <Button
          iconName="play-circle-filled"
          btnType="button"
          tabIndex={0}
          title={t('list_details.create_live_battle_btn')}
        />
      }
    />
  );
}

const useModes = (types: ExerciseType[], { list, selectedWords }: PractiseMenuProps) => {
  const { length } = selectedWords;
  const { words_with_performance: rows } = list;
  return useMemo(() => filterPracticeModes(length, types, rows), [length, types, rows]);
};

function useBattleStart({ list, selectedWords, forMembers }: PractiseMenuProps) {
  const dispatch = useDispatch();
  return ({ code }: ExerciseType) =>
    forMembers(() => {
      if (list.id === undefined) return;
      const battle = { locked: false, list_ids: [list.id], exercise_type_code: code };
      dispatch(createLiveBattle(selectedWords.length ? { ...battle, selected_words: selectedWords } : battle));
    });
}
