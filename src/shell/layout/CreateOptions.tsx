/*
 * Lists what a user can create and starts the creation of whatever is chosen. `useOptions` builds
 * the full list on each render from the user's record, the platform and the path; `CreateOptions`
 * filters it and adds the titles. A press runs the option's own handler first and then tells the
 * parent through `onDone`.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '../../core/addresses/navigation.ts';
import { IS_NATIVE } from '../../core/device/native.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { selectUser } from '../../core/user/selectors.ts';
import { cleanCreateListState } from '../../lists/editor/actions.ts';
import { toggleCreateFolderModal } from '../../lists/folders/actions.ts';
import { setQuestionModal, toggleManageQuizModal } from '../../quizzes/actions.ts';
import { setAiChatModal, toggleLessonRequestModal } from '../../tutoring/actions.ts';
import type { ButtonProps } from '../../ui/buttons/Button.tsx';
import { MenuEntry } from '../../ui/dropdowns/MenuEntry.tsx';
import { DropdownSection } from '../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { openGroupDialog } from './openDialogs.ts';
import { usePath } from './place.ts';

interface Option {
  /**
   * The name is also the React key and the end of the title's translation key: 'quiz' reads
   * `sidebar.create_options.quiz`. A new name needs a text there.
   */
  name: 'list' | 'quiz' | 'folder' | 'group' | 'question' | 'tutor_chat' | 'lesson_request';
  button: ButtonProps;
  isHidden?: boolean;
}
interface Props {
  /** Shows only these options. */
  only?: readonly Option['name'][];
  /** Called when the user has chosen an option. */
  onDone?: () => void;
}

/** Menu entries for everything that a user can create. */
export function CreateOptions({ only, onDone }: Props) {
  const { t } = useTranslation();
  // `isHidden` wins over `only`: asking for 'question' does not show it to a user without
  // `can_access_qna`. The order is that of `useOptions`, not of `only`.
  const options = useOptions().filter(({ name, isHidden }) => !isHidden && (!only || only.includes(name)));
  return (
    <DropdownSection>
      {options.map(({ name, button }) => (
        <MenuEntry
          key={name}
          {...button}
          title={t(`sidebar.create_options.${name}`)}
          onClick={(event) => {
            // This handler replaces the one spread in from `button`, so that one has to be called
            // here by hand.
            button.onClick?.(event);
            onDone?.();
          }}
        />
      ))}
    </DropdownSection>
  );
}

function useOptions(): Option[] {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const path = usePath();
  // A flag that is absent from the record counts as a refusal, so questions and lesson requests
  // stay hidden until their flags are there.
  const user = useSelector(selectUser);
  // On a narrow screen the more menu is a page. The dialog should open over another one.
  const openOverPage = (open: () => void) => () => {
    if (path === '/more-menu') navigate('/recent');
    open();
  };
  // The action is created while rendering and dispatched at the press. The group entry calls
  // `openOverPage` itself because `openGroupDialog` takes `dispatch` rather than being an action.
  const opens = (dialog: UnknownAction) => openOverPage(() => dispatch(dialog));
  return [
    {
      name: 'list',
      button: { iconName: 'list-alt', link: '/create-list', onClick: () => dispatch(cleanCreateListState()) },
    },
    {
      name: 'quiz',
      button: {
        iconName: 'questions',
        label: t('general.beta'),
        labelColor: 'blue',
        onClick: opens(toggleManageQuizModal({ open: true })),
      },
    },
    { name: 'folder', button: { iconName: 'folder', onClick: opens(toggleCreateFolderModal(true)) } },
    { name: 'group', button: { iconName: 'group', onClick: openOverPage(() => openGroupDialog(dispatch)) } },
    {
      name: 'question',
      isHidden: !user.can_access_qna,
      button: { iconName: 'forum', onClick: opens(setQuestionModal({ open: true })) },
    },
    {
      name: 'tutor_chat',
      isHidden: IS_NATIVE,
      button: { iconName: 'academic', onClick: opens(setAiChatModal({ open: true })) },
    },
    {
      name: 'lesson_request',
      isHidden: !user.can_see_lessons || user.show_lesson_holiday_banner,
      button: { iconName: 'lesson', onClick: () => dispatch(toggleLessonRequestModal({ open: true })) },
    },
  ];
}
