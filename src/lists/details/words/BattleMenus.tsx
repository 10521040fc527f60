/*
 * Offers a list for live play in two forms that rest on one hook. `useBattle` works out the modes
 * that fit the selection and a `start` that hands the list to `startBattle`. `ClassroomMenu` calls
 * the hook itself and shows a dropdown of its own. `FriendsBattle` is an entry inside another
 * menu, so it takes the battle as a prop, which lets that menu use the same modes and starting
 * state.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import type { ExerciseType } from '../../../core/records.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { useStartBattle } from '../../../live/shared/useStartBattle.ts';
import { filterPracticeModes } from '../../../practice/shared/filterPracticeModes.ts';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { DropdownSection, DropdownSectionTitle } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import type { PractiseMenuProps } from './PractiseMenu.tsx';

/** A teacher plays the list with the class. */
export function ClassroomMenu(props: PractiseMenuProps) {
  const { t } = useTranslation();
  const battle = useBattle(props);
  return (
    <Dropdown
      options={battle.modes}
      optionValueKey="code"
      optionTitleKey="name"
      optionIconKey="icon_name"
      onlyAction
      menuHeight="auto"
      drawerTitle={t('list_details.create_live_battle_btn')}
      onChange={battle.start}
      customHeader={
        <Button
          iconName="play-circle-filled"
          btnType="button"
          tabIndex={0}
          title={t('list_details.create_live_battle_btn')}
          loading={battle.isStarting}
        />
      }
    />
  );
}

interface FriendsBattleProps extends Pick<PractiseMenuProps, 'forMembers'> {
  battle: Battle;
  /** The entries below. */
  children?: ReactNode;
}

/** Other users play with friends: an entry of their menu, in place of which the modes to choose from show. */
export function FriendsBattle({ battle, forMembers, children }: FriendsBattleProps) {
  const { t } = useTranslation();
  // Nothing sets this back to false: the entry returns only when the component is mounted anew.
  const [isChoosing, setIsChoosing] = useState(false);
  // Takes the place of the children as well, so the entries below are gone while a mode is being
  // chosen.
  if (isChoosing) return <BattleModes {...battle} />;
  return (
    <>
      <MenuEntry
        iconName="rocket"
        title={t('list_details.actions.live_battle')}
        label={t('general.new')}
        labelColor="blue"
        description={t('list_details.create_friends_live_battle_btn')}
        onClick={(event) =>
          forMembers(() => {
            // A click that reaches the menu closes it.
            event.stopPropagation();
            // `forMembers` has to call this at once, as stopping the event later would no longer
            // hold the click back. For a visitor neither step runs, and the click goes on up to
            // the menu.
            setIsChoosing(true);
          })
        }
      />
      {children}
    </>
  );
}

function BattleModes({ modes, start }: Battle) {
  const { t } = useTranslation();
  // The entry that had the focus is no longer there.
  const section = useRef<HTMLDivElement>(null);
  // Runs once, after the modes are drawn, and moves the focus to the first button among them, so
  // keyboard users can go on from there. Without a button nothing happens.
  useEffect(() => section.current?.querySelector('button')?.focus(), []);
  return (
    <div ref={section}>
      <DropdownSection>
        <DropdownSectionTitle>{t('list_details.actions.live_battle_title')}</DropdownSectionTitle>
        {modes.map((mode) => (
          <MenuEntry key={mode.code} iconName={mode.icon_name} title={mode.name} onClick={() => start(mode)} />
        ))}
      </DropdownSection>
    </div>
  );
}

/**
 * Derived from the hook, so a change to what it returns reaches the components that take a battle.
 */
type Battle = ReturnType<typeof useBattle>;

/** The modes in which the selection can be played live, and the way to begin. */
export function useBattle({ list, selectedWords, forMembers }: PractiseMenuProps) {
  const { startBattle, isStarting } = useStartBattle();
  const start = ({ code }: ExerciseType) =>
    forMembers(() => {
      // A list that has not loaded has no id, and then nothing starts.
      if (list.id === undefined) return;
      const battle = { locked: false, list_ids: [list.id], exercise_type_code: code };
      // Without a selection `selected_words` is left out altogether, not sent as an empty array.
      startBattle(selectedWords.length ? { ...battle, selected_words: selectedWords } : battle);
    });
  // Starts from the list's live battle types, not from `exerciseTypes`, which the practice menu
  // filters in the same way.
  const modes = filterPracticeModes(selectedWords.length, list.live_battle_exercise_types, list.words_with_performance);
  return { modes, start, isStarting };
}
