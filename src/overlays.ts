/*
 * Lists dialogs as data, pairing a test on the store's state with a function that imports the
 * dialog's module. The tests read the state and change nothing, so a dialog opens or closes
 * through the slice that owns its flag. The imports are dynamic and wrapped in functions, so
 * listing a dialog here does not load its code. An entry therefore needs both a slice in the root
 * state and a module at the given path.
 */
import type { Overlay } from './shell/Overlays.tsx';
import type { RootState } from './store.ts';

/** Every dialog that any screen can open by an action. */
export const overlays: readonly Overlay<RootState>[] = [
  {
    name: 'Notifications',
    isOpen: (state) => state.notificationsReducer.open,
    // The import starts when the function is called, not when this list is built. The path stays a
    // literal string so that a bundler can find the module and split it off.
    load: () => import('./shell/notifications/Notifications.tsx'),
  },
  {
    name: 'LogoutQuestion',
    // The value itself marks the dialog as open, and the comparison is strict: null, 0 or an empty
    // string would count as open too. Closing it means setting the field back to undefined.
    isOpen: (state) => state.sidebarReducer.questionedLogout !== undefined,
    load: () => import('./shell/layout/more/LogoutQuestion.tsx'),
  },
  {
    name: 'ConfirmationModal',
    isOpen: (state) => state.confirmationReducer.isOpenConfirmationModal,
    load: () => import('./ui/dialogs/confirmation/ConfirmationModal.tsx'),
  },
  {
    name: 'ImagePreviewModal',
    isOpen: (state) => state.imagePreviewReducer.open,
    load: () => import('./ui/dialogs/imagePreview/ImagePreviewModal.tsx'),
  },
  {
    name: 'OnboardingModal',
    isOpen: (state) => state.onboardingModalReducer.open,
    load: () => import('./accounts/onboarding/OnboardingModal.tsx'),
  },
  {
    name: 'AddListsModal',
    isOpen: (state) => state.addListsModalReducer.isOpenAddListModal,
    load: () => import('./lists/addLists/AddListsModal.tsx'),
  },
  {
    name: 'CreateFolder',
    isOpen: (state) => state.createFolderReducer.open,
    load: () => import('./lists/folders/CreateFolder.tsx'),
  },
  {
    name: 'CreateGroupModal',
    // The flag sits one level deeper, inside a slice that serves more than this dialog. There is
    // no optional chaining, so `createGroupModal` has to be present from the initial state on, or
    // the test throws.
    isOpen: (state) => state.groupOverviewReducer.createGroupModal.open,
    load: () => import('./groups/createGroup/CreateGroupModal.tsx'),
  },
  {
    name: 'CopyListModal',
    isOpen: (state) => state.listDetailsReducer.copyListModal.open,
    load: () => import('./lists/details/header/CopyListModal.tsx'),
  },
  {
    name: 'AddImage',
    isOpen: (state) => state.addImageModalReducer.open,
    load: () => import('./lists/images/AddImage.tsx'),
  },
  {
    name: 'Import',
    // This dialog and the image overview below keep their flags in the same slice but in separate
    // objects. Neither test looks at the other, so both can be true at once.
    isOpen: (state) => state.createListReducer.importModal.open,
    load: () => import('./lists/editor/import/Import.tsx'),
  },
  {
    name: 'ImageOverview',
    isOpen: (state) => state.createListReducer.imageOverviewModal.open,
    load: () => import('./lists/images/ImageOverview.tsx'),
  },
  {
    name: 'ChangeEmailModal',
    // The changes of email and of password share the profile settings slice, each with a flag of
    // its own directly on it.
    isOpen: (state) => state.profileSettingsReducer.isChangeEmailModal,
    load: () => import('./accounts/email/ChangeEmailModal.tsx'),
  },
  {
    name: 'ChangePasswordModal',
    isOpen: (state) => state.profileSettingsReducer.isChangePasswordModal,
    load: () => import('./accounts/settings/account/ChangePasswordModal.tsx'),
  },
  {
    name: 'ChooseProfileImageModal',
    isOpen: (state) => state.chooseProfileImageModalReducer.open,
    load: () => import('./accounts/settings/picture/ChooseProfileImageModal.tsx'),
  },
  {
    name: 'ShareModal',
    isOpen: (state) => state.shareModalReducer.open,
    load: () => import('./ui/dialogs/share/ShareModal.tsx'),
  },
  {
    name: 'ManageQuizModal',
    isOpen: (state) => state.manageQuizModalReducer.open,
    load: () => import('./quizzes/details/settings/ManageQuizModal.tsx'),
  },
  {
    name: 'QuestionModal',
    isOpen: (state) => state.questionModalReducer.open,
    load: () => import('./quizzes/community/asking/QuestionModal.tsx'),
  },
  {
    name: 'AnswerModal',
    isOpen: (state) => state.answerModalReducer.open,
    load: () => import('./quizzes/community/answering/AnswerModal.tsx'),
  },
  {
    name: 'ReportModal',
    isOpen: (state) => state.reportModalReducer.open,
    load: () => import('./quizzes/community/reporting/ReportModal.tsx'),
  },
  {
    name: 'AddWYSIWYGAnswerModal',
    // The dialogs for the rich text editor have one slice each, so a formula, image, video or
    // audio dialog can be open while this one is.
    isOpen: (state) => state.addWysiwygAnswerModalReducer.open,
    load: () => import('./quizzes/richText/dialogs/AddWYSIWYGAnswerModal.tsx'),
  },
  {
    name: 'AddWYSIWYGFormulaModal',
    isOpen: (state) => state.addWysiwygFormulaModalReducer.open,
    load: () => import('./quizzes/richText/dialogs/AddWYSIWYGFormulaModal.tsx'),
  },
  {
    name: 'AddWYSIWYGImageModal',
    isOpen: (state) => state.addWysiwygImageModalReducer.open,
    load: () => import('./quizzes/richText/dialogs/AddWYSIWYGImageModal.tsx'),
  },
  {
    name: 'AddWYSIWYGVideoModal',
    isOpen: (state) => state.addWysiwygVideoModalReducer.open,
    load: () => import('./quizzes/richText/dialogs/AddWYSIWYGVideoModal.tsx'),
  },
  {
    name: 'AddWYSIWYGAudioModal',
    isOpen: (state) => state.addWysiwygAudioModalReducer.open,
    load: () => import('./quizzes/richText/dialogs/AddWYSIWYGAudioModal.tsx'),
  },
  {
    name: 'StreaksModal',
    isOpen: (state) => state.streaksModalReducer.open,
    load: () => import('./streaks/explanation/StreaksModal.tsx'),
  },
  {
    name: 'AchievementsModal',
    isOpen: (state) => state.achievementsModalReducer.open,
    load: () => import('./streaks/achievements/AchievementsModal.tsx'),
  },
  {
    name: 'NPSModal',
    // The record of the user may name the survey no longer while it is still being answered.
    isOpen: ({ npsModalReducer: { invitation, open } }) => invitation !== null || open,
    // The test is false only when `invitation` is null and `open` is false. With the invitation
    // gone and `open` still true it stays true, so the survey is not closed under the user.
    // Undefined is not null here, so an empty invitation has to be stored as null.
    load: () => import('./streaks/survey/NPSModal.tsx'),
  },
  {
    name: 'StudySongModal',
    isOpen: (state) => state.studySongModalReducer.open,
    load: () => import('./tutoring/songs/StudySongModal.tsx'),
  },
  {
    name: 'LessonRequestModal',
    isOpen: (state) => state.lessonRequestModalReducer.open,
    load: () => import('./tutoring/lessons/request/LessonRequestModal.tsx'),
  },
];
