/*
 * Shows the dialog that makes a quiz or edits one, in two halves that meet through the form's
 * name. The outer half draws the modal with its buttons and decides whether they may be pressed;
 * the inner one holds the fields and asks for subjects and topics. Submitting the form ends in
 * `save`, which turns the field values into settings and dispatches `manageQuiz`. Both halves read
 * the same dialog state, so topics that arrive late reach the fields and the saved settings alike.
 */
import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useSubjectMenu } from '../../../content/shared/useSubjectMenu.ts';
import { getSubjects } from '../../../content/subjectOptions/actions.ts';
import { changeFormField } from '../../../core/forms.ts';
import { BRAND_NAME } from '../../../core/settings.ts';
import { Trans, useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { CustomLink } from '../../../ui/buttons/CustomLink.tsx';
import { Field, Form, SubmitOnEnter, submitForm, useFormStatus } from '../../../ui/forms/Form.tsx';
import { renderDropdownField } from '../../../ui/forms/FormFields.tsx';
import { renderInputField, renderTextareaField } from '../../../ui/forms/TextFields.tsx';
import { Modal } from '../../../ui/kit/overlays/modal/Modal.tsx';
import { pointerTestStandingIcon } from '../../../ui/pictures/illustrations.ts';
import { toggleManageQuizModal } from '../../actions.ts';
import { manageQuizValidate } from '../../shared/validation.ts';
import { cleanManageQuizState, getTopics, manageQuiz } from '../actions.ts';
import { selectQuizDialog } from '../selectors.ts';
import { buildSettings, findChosenTopics, listTopics } from './quizForm.ts';
import './manageQuizModal.css';

/**
 * The submit button, the form's status and the emptying of the topics field all reach the form by
 * this name, so it has to be the one given to `Form`.
 */
const MANAGE_QUIZ_FORM = 'ManageQuizForm';

/** Makes a quiz, or changes its title, subject, topics and description. */
export default function ManageQuizModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const dialog = useSelector(selectQuizDialog);
  // `editId` decides between editing and creating, while `editData` fills the fields. With a
  // `callback` the saved quiz is handed to the caller, and the editor is not opened.
  const { open, editId, editData, callback, submitLoading } = dialog;
  // The same validator is given to `Form` below, so the button and the fields judge the values
  // alike.
  const { isValid, isDirty } = useFormStatus(MANAGE_QUIZ_FORM, manageQuizValidate);
  // This changes only whether the dialog is open. Emptying its state is a separate step, handed to
  // the modal as `clearState`.
  const close = () => dispatch(toggleManageQuizModal({ open: false }));
  return (
    <Modal
      isOpen={open}
      type="image"
      className="manage-quiz-modal"
      imgModalUrl={pointerTestStandingIcon}
      imgBgColor="#20b6f8"
      title={
        editId
          ? t('modals.manage_quiz_modal.edit_title')
          : t('modals.manage_quiz_modal.add_title', { brandName: BRAND_NAME })
      }
      cancelBtnTitle={t('general.cancel')}
      onCancelClick={close}
      submitBtnTitle={editId ? t('general.save') : t('general.create')}
      submitLoading={submitLoading}
      disabled={!isValid || !isDirty}
      onSubmitClick={() => submitForm(MANAGE_QUIZ_FORM)}
      onClose={close}
      clearState={() => dispatch(cleanManageQuizState())}
    >
      <QuizForm
        close={close}
        save={(values) => {
          // Enter sends as often as it is pressed.
          if (!submitLoading && isDirty)
            dispatch(manageQuiz({ formData: buildSettings(values, editData, dialog), editId, callback }));
        }}
      />
    </Modal>
  );
}

interface QuizFormProps {
  close: () => void;
  /**
   * Takes the raw field values, in which subject and topics are still objects. `buildSettings`
   * reduces them to their numbers.
   */
  save: (values: Record<string, unknown>) => void;
}

function QuizForm({ close, save }: QuizFormProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { editData, preselectedSubject, topics, topicsOf, loadingTopics } = useSelector(selectQuizDialog);
  const subjectMenu = useSubjectMenu();
  // Kept between renders because `initial` depends on it: a new array each time would make new
  // initial values on each render.
  const sections = useMemo(() => listTopics(topics), [topics]);
  // Read once, on mounting: a quiz that has a description starts with the field open, any other
  // with the button that opens it.
  const [isDescribing, setIsDescribing] = useState(Boolean(editData?.description));
  // The quiz's own subject goes before a preselected one. The topics are worked out again when the
  // list arrives, since selected numbers such as 11 can be matched to titled topics only then.
  const initial = useMemo(
    () => ({
      title: editData?.title ?? editData?.name,
      subject_id: editData?.subject ?? preselectedSubject ?? undefined,
      topic_ids: findChosenTopics(editData, topicsOf, sections),
      description: editData?.description,
    }),
    [editData, preselectedSubject, topicsOf, sections],
  );

  // The subject that the form starts with, not one picked later in the field.
  const subjectId = initial.subject_id?.id;
  const load = useEffectEvent(() => {
    dispatch(getSubjects());
    if (subjectId) dispatch(getTopics(subjectId));
  });
  // Runs on mounting only. Topics for a subject picked later are fetched by `chooseSubject`.
  useEffect(() => load(), []);

  const chooseSubject = (subject: unknown) => {
    // Topics belong to one subject. Without this the old choice would stay in the field, and its
    // numbers would be saved under the new subject as soon as that subject's topics had loaded.
    dispatch(changeFormField(MANAGE_QUIZ_FORM, 'topic_ids', []));
    dispatch(getTopics((subject as { id: number }).id));
  };
  return (
    <Form name={MANAGE_QUIZ_FORM} initial={initial} validate={manageQuizValidate} onSubmit={save}>
      {!editData && (
        <div className="manage-quiz-intro">
          <p>{t('modals.manage_quiz_modal.description')}</p>
          <p>
            <Trans
              i18nKey="modals.manage_quiz_modal.tip"
              components={[<CustomLink key="list" to="/create-list" onClick={close} />]}
            />
          </p>
        </div>
      )}
      <Field
        name="title"
        component={renderInputField}
        type="text"
        color="grey"
        floatingLabel
        disabledError
        focusOnMount
        label={t('modals.manage_quiz_modal.title_field')}
      />
      <Field
        name="subject_id"
        component={renderDropdownField}
        label={t('general.subject')}
        drawerTitle={t('general.subject')}
        {...subjectMenu}
        optionTitleKey="name"
        optionImageKey="icon_url"
        withSearch
        searchFocusOnMount
        menuHeight={230}
        loading={subjectMenu.loading || loadingTopics}
        onChange={chooseSubject}
      />
      {sections.length > 0 && (
        <Field
          name="topic_ids"
          component={renderDropdownField}
          type="multi"
          nested
          label={t('modals.manage_quiz_modal.topics_field')}
          drawerTitle={t('modals.manage_quiz_modal.topics_field')}
          options={sections}
          withSearch
          menuHeight="320px"
        />
      )}
      {isDescribing ? (
        <Field
          name="description"
          component={renderTextareaField}
          color="grey"
          rows={3}
          floatingLabel
          label={t('modals.manage_quiz_modal.description_field')}
        />
      ) : (
        <Button
          type="link"
          btnType="button"
          color="purple"
          iconName="add"
          tabIndex={0}
          title={t('modals.manage_quiz_modal.add_description_btn')}
          onClick={() => setIsDescribing(true)}
        />
      )}
      <SubmitOnEnter />
    </Form>
  );
}
