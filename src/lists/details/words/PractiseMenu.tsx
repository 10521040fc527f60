/*
 * Lets the user practise a list, or the words selected in it, in a mode from a dropdown, which can
 * also hold entries for playing live with friends and for generating a song. `filterPracticeModes`
 * fits the modes to the selection. Practising and playing both pass through `forMembers` before
 * anything starts.
 */
import { useDispatch, useSelector } from 'react-redux';
import { goToStartExercise } from '../../../core/addresses/openPages.ts';
import { IS_NATIVE } from '../../../core/device/native.ts';
import type { ExerciseType } from '../../../core/records.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { selectIsTeacher } from '../../../core/user/selectors.ts';
import { setSelectedWords } from '../../../practice/actions.ts';
import { filterPracticeModes } from '../../../practice/shared/filterPracticeModes.ts';
import { GenerateSongOption } from '../../../tutoring/shared/GenerateSongOption.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Dropdown } from '../../../ui/dropdowns/Dropdown.tsx';
import { getForeignLocalePosition } from '../../shared/wordRows/wordRows.ts';
import type { ListDetails } from '../reducer.ts';
import { FriendsBattle, useBattle } from './BattleMenus.tsx';

export interface PractiseMenuProps {
  list: ListDetails;
  /**
   * The words of each selected row. Empty means that nothing is selected, and then the whole list
   * is practised.
   */
  selectedWords: string[][];
  /** Runs what needs an account; a visitor is asked to sign up instead. */
  forMembers: (act: () => void) => void;
}

/**
 * The modes in which the list, or the selection, can be practised. `isLink`: it stands beside the menu for the
 * classroom.
 */
export function PractiseMenu({ isLink, ...props }: PractiseMenuProps & { isLink?: boolean }) {
  // `props` is kept whole beside its parts because `useBattle` takes all of it.
  const { list, selectedWords, forMembers } = props;
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isTeacher = useSelector(selectIsTeacher);
  // Hooks must run on every render, so this is called even where the entry for friends is left
  // out.
  const battle = useBattle(props);
  // Teachers on the web have the classroom menu instead, and the native app has neither. Without
  // modes the entry is hidden too, as it would open onto an empty choice.
  const canPlayWithFriends = !isTeacher && !IS_NATIVE && battle.modes.length > 0;
  // Storing the selection is handed to `goToStartExercise` as a callback, which keeps the dispatch
  // here. A list without an id opens nothing.
  const practise = (mode: ExerciseType) =>
    forMembers(() => {
      if (list.id !== undefined)
        goToStartExercise(mode, selectedWords, (selection) => dispatch(setSelectedWords(selection)), list.id);
    });
  // Draws nothing unless the list allows a song and has an id. It is built ahead because it has
  // two possible places: as a child of the friends' entry, where it vanishes while a mode is being
  // chosen, or alone in the menu.
  const songOption = list.can_generate_song && list.id !== undefined && (
    <GenerateSongOption
      selectedItems={selectedWords}
      listId={list.id}
      localePosition={getForeignLocalePosition(list.locales)}
      forMembers={forMembers}
    />
  );
  // The button's text does not follow the count: 1 or 5 selected words both give
  // `practiced_btn_one`, and none gives `practiced_btn_other`. Only the main button shows that a
  // battle is starting; the link has no such state.
  return (
    <Dropdown
      options={filterPracticeModes(selectedWords.length, list.exerciseTypes, list.words_with_performance)}
      optionValueKey="code"
      optionTitleKey="name"
      optionIconKey="icon_name"
      onlyAction
      closeOnSelectItem
      menuHeight="auto"
      drawerTitle={t('list_details.practiced_dd_title')}
      sectionTitle={t('list_details.selected_items', { count: selectedWords.length })}
      onChange={practise}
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
            loading={battle.isStarting}
          />
        )
      }
      foldoutCustomElements={
        canPlayWithFriends ? (
          <FriendsBattle battle={battle} forMembers={forMembers}>
            {songOption}
          </FriendsBattle>
        ) : (
          songOption
        )
      }
    />
  );
}
