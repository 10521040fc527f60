/*
 * Renders the actions in a quiz's header and sends what is pressed to the store, the router or a
 * dialog. The same entries appear as buttons on wide screens and inside the menu on phones, so
 * both are built once and placed twice. Changes to the quiz go out as `manageQuiz` with a
 * callback, and the saved result is merged into the held quiz by `useSavedQuiz`. The visibility
 * switch lays a pending value over the held one until its answer comes, and the settings dialog
 * starts from that same value.
 */
import { type ReactNode, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { navigate } from '../../core/addresses/navigation.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { openAddListsModal } from '../../lists/shared/openAddListsModal.ts';
import { IconButton } from '../../ui/buttons/IconButton.tsx';
import { useConfirmation } from '../../ui/dialogs/confirmation/useConfirmation.ts';
import { IconMenu } from '../../ui/dropdowns/IconMenu.tsx';
import { MenuEntry } from '../../ui/dropdowns/MenuEntry.tsx';
import { MenuSwitch } from '../../ui/dropdowns/MenuSwitch.tsx';
import { Spinner } from '../../ui/kit/base/Spinner.tsx';
import { type BeginChange, useChange } from '../../ui/kit/base/useChange.ts';
import { DropdownSection } from '../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { toggleManageQuizModal } from '../actions.ts';
import type { UserQuiz } from '../records.ts';
import { deleteQuiz, duplicateQuiz, getQuizDetailsSuccess, manageQuiz } from './actions.ts';
import { selectQuizDetails, type WithQuizDetails } from './reducer.ts';

interface QuizActionsProps {
  quiz: UserQuiz;
  isPublic?: boolean;
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
}

/** The buttons and the menu of a quiz. Visitors are asked to sign up for whatever they press. */
export function QuizActions({ quiz, isPublic, setIsOpenRegisterModal }: QuizActionsProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { loadingDuplicate } = useSelector(selectQuizDetails);
  // `begin` marks the start of a deletion, and `isChanging` then shows the menu as loading.
  const { isChanging, begin } = useChange();
  const { id, title, own_quiz, subject } = quiz;
  const [shared, setShared] = useShared(quiz);
  // In the public view even one's own quiz counts as not owned, so editing, settings, removal and
  // the switch are absent there.
  const isOwn = own_quiz && !isPublic;
  // Returns the click handler for one kind of list. In the public view the handler opens the
  // sign-up dialog instead and never reaches the lists.
  const addTo = (type: 'folders' | 'groups') => () => {
    if (isPublic) return setIsOpenRegisterModal?.(true);
    openAddListsModal(type, { id, title, listType: 'user_quiz', small_image: subject?.icon_url }, dispatch, t);
  };
  const copy = () => dispatch(duplicateQuiz({ id }));
  const edit = () => navigate(`/edit-quiz/${id}`);
  const entriesToAdd = (
    <>
      <MenuEntry iconName="create-new-folder" title={t('list_actions.add_to_folder')} onClick={addTo('folders')} />
      <MenuEntry iconName="group-add" title={t('list_actions.add_to_group')} onClick={addTo('groups')} />
    </>
  );
  const copyEntry = <MenuEntry iconName="copy" title={t('general.make_a_copy')} onClick={copy} />;
  // For the owner this menu shows on wide screens too, as settings, removal and the switch have no
  // button. For others its content is phone-only, and so is the whole menu below.
  const menu = (
    <IconMenu icon="more-vert" tooltip={t('general.more_options')} title={title} loading={isChanging}>
      <DropdownSection>
        <PhoneOnly>
          {entriesToAdd}
          {!isOwn && !isPublic && copyEntry}
        </PhoneOnly>
        {isOwn && (
          <>
            <PhoneOnly>
              <MenuEntry iconName="create" title={t('general.edit')} onClick={edit} />
            </PhoneOnly>
            {copyEntry}
            <OwnersEntries quiz={{ ...quiz, shared }} beginDeletion={begin} />
          </>
        )}
      </DropdownSection>
      {isOwn && (
        <DropdownSection>
          <MenuSwitch checked={shared} title={t('quiz_actions.visible_to_others')} onChange={setShared} />
        </DropdownSection>
      )}
    </IconMenu>
  );
  // While a copy is being made, the spinner takes the place of both the copy button and the menu,
  // so a second copy cannot be started from here.
  return (
    <div className="quiz-header-actions">
      <span className="hide-xs">
        <IconMenu icon="add" tooltip={t('list_actions.add_to_folder_or_group')} title={title}>
          <DropdownSection>{entriesToAdd}</DropdownSection>
        </IconMenu>
      </span>
      {isOwn && <IconButton className="hide-xs" icon="create" tooltip={t('general.edit')} onClick={edit} />}
      {!isOwn && !isPublic && !loadingDuplicate && (
        <IconButton className="hide-xs" icon="copy" tooltip={t('general.make_a_copy')} onClick={copy} />
      )}
      {loadingDuplicate ? <Spinner /> : isOwn ? menu : <PhoneOnly>{menu}</PhoneOnly>}
    </div>
  );
}

/** Wider screens have these as buttons. */
const PhoneOnly = ({ children }: { children: ReactNode }) => <div className="hide-s hide-m hide-l">{children}</div>;

/** Puts what was saved of the quiz into its page, if that is still open. */
function useSavedQuiz() {
  // Takes the store itself rather than a selected value: the returned function runs when a save is
  // answered, and must see the quiz that is held then, not the one of the render that started the
  // save.
  const { dispatch, getState } = useStore<WithQuizDetails>();
  return (saved: Partial<UserQuiz>) => {
    const { quizData } = selectQuizDetails(getState());
    // The ids must match, because another quiz may have been opened meanwhile. Fields missing from
    // `saved` keep their held values.
    if (quizData && quizData.id === saved.id) dispatch(getQuizDetailsSuccess({ ...quizData, ...saved }));
  };
}

/**
 * The entries for settings and removal. The caller passes the quiz with the switch's present value
 * as `shared`, so the dialog agrees with a change that is still on its way.
 */
function OwnersEntries({ quiz, beginDeletion }: { quiz: UserQuiz; beginDeletion: BeginChange }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const confirm = useConfirmation();
  const keep = useSavedQuiz();
  const { id, description, title, shared, subject, topics } = quiz;
  // The dialog takes the topics under the name `topic_ids`. Passing `keep` as callback leaves the
  // reader on this page after saving, with the new settings merged in.
  const openSettings = () =>
    dispatch(
      toggleManageQuizModal({
        open: true,
        editId: id,
        editData: { description, title, shared, subject, topic_ids: topics },
        callback: keep,
      }),
    );
  const remove = () =>
    confirm({
      title: t('general.are_you_sure'),
      description: t('quiz_details.delete_confirm_description'),
      // `beginDeletion` is called on confirmation, not before, so cancelling leaves the menu
      // usable. What it returns travels with the action as its `errorCallback`.
      onConfirm: () => dispatch(deleteQuiz({ id }, beginDeletion())),
    });
  return (
    <>
      <MenuEntry iconName="settings" title={t('general.settings')} onClick={openSettings} />
      <MenuEntry iconName="trash-can" title={t('general.remove')} onClick={remove} />
    </>
  );
}

/** Switches at once, and back if the server refuses: a quiz that is still public must not look private. */
function useShared(quiz: UserQuiz) {
  const dispatch = useDispatch();
  const keep = useSavedQuiz();
  // The change still waiting for its answer, or undefined when none is. It is an object so that
  // two requests for the same value can be told apart by identity.
  const [asked, setAsked] = useState<{ shared: boolean }>();
  const change = (shared: boolean) => {
    // This one object serves as both the request's data and the mark of this change. If the switch
    // goes off and on again quickly, the first answer finds the second object in `asked` and
    // leaves it there.
    const formData = { shared };
    // The answer to an earlier change must not undo a later one.
    const settle = () => setAsked((newest) => (newest === formData ? undefined : newest));
    setAsked(formData);
    const callback = (saved: UserQuiz) => {
      // The saved value goes into the held quiz before the pending one is dropped, so the switch
      // has the new value to fall back on. Just the id and `shared` are passed, leaving the other
      // held fields alone.
      keep({ id: saved.id, shared: saved.shared });
      settle();
    };
    // A failure runs `settle` alone: nothing is kept, and the switch returns to `quiz.shared`.
    dispatch(manageQuiz({ formData, editId: quiz.id, callback, errorCallback: settle }));
  };
  // `??` lets a pending false win: with `asked` at `{ shared: false }` and a held true, the switch
  // shows false. With `||` it would stay on.
  return [asked?.shared ?? quiz.shared, change] as const;
}
