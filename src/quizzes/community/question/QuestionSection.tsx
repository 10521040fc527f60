/*
 * Shows one question, from the moment it is asked for until it can be answered: while it is
 * undefined, skeletons and a disabled button hold its place. On a public page the menu is left out
 * and the answer button leads to registration instead of the answer dialog. The menu and the
 * answer button open their dialogs by dispatching to the store and send along what the dialog
 * needs, so no state is kept here.
 */
import { useDispatch } from 'react-redux';
import { getTopicPath } from '../../../content/shared/paths.ts';
import { timeAgo } from '../../../core/dates/dates.ts';
import { IS_NATIVE } from '../../../core/device/native.ts';
import { BRAND_NAME } from '../../../core/settings.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { CustomLink } from '../../../ui/buttons/CustomLink.tsx';
import { IconMenu } from '../../../ui/dropdowns/IconMenu.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { IconImage } from '../../../ui/kit/base/IconImage.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { DropdownSection } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { BackButton } from '../../../ui/page/BackButton.tsx';
import { Breadcrumbs } from '../../../ui/page/breadcrumbs/Breadcrumbs.tsx';
import { setQuestionModal } from '../../actions.ts';
import type { QnaQuestion, QnaUser } from '../../records.ts';
import { Author } from '../../shared/Author.tsx';
import { Standing } from '../../shared/Standing.tsx';
import { setAnswerModal } from '../answering/actions.ts';
import { toggleReportModal } from '../reporting/actions.ts';
import { QuestionPictures } from './QuestionPictures.tsx';
import './questionSection.css';

interface QuestionSectionProps {
  /** Absent while it loads. */
  question: QnaQuestion | undefined;
  isPublic?: boolean;
  /**
   * Called with true when the answer button is pressed on a public page. If it is left out, that
   * press does nothing.
   */
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
}

/** What is asked, by whom, and the way to answer it. */
export function QuestionSection({ question, ...view }: QuestionSectionProps) {
  const { t } = useTranslation();
  // The question is taken out of the props and the rest stays together in `view`, which goes on to
  // AnswerButton as it is.
  const { isPublic } = view;
  // The empty object lets the fields be read while the question loads: all are undefined then, and
  // the markup below leaves a part out or draws its skeleton.
  const { title, body, topic, user, subject } = question ?? {};
  return (
    <section className="community-question">
      <Breadcrumbs breadcrumbs={question?.breadcrumbs} loading={!question} isPublic={isPublic} />
      <article>
        <div className="question-section-header">
          <BackButton />
          {question && user ? (
            <Author user={user} isVerified={user.employee || user.tutor} isPublic={isPublic}>
              <AskerInfo user={user} />
              {timeAgo(question.created_at)}
            </Author>
          ) : (
            <AuthorSkeleton />
          )}
          <IconImage url={subject?.icon_url} className="hide-s hide-m hide-l" />
          {question && !isPublic && <QuestionMenu question={question} />}
        </div>
        <h1>{title ?? <Skeleton type="title" />}</h1>
        {!question && <Skeleton className="question-body-skeleton" />}
        {body && <p className="question-body">{body}</p>}
        <QuestionPictures attachments={question?.qna_attachments} />
        {topic && !IS_NATIVE && (
          <div className="question-topic">
            <h2>{t('general.topic')}</h2>
            <CustomLink to={getTopicPath(topic.id, topic.title)}>
              <strong>{topic.title}</strong>
              {topic.topic_subcategory_name}
            </CustomLink>
          </div>
        )}
      </article>
      <AnswerButton question={question} {...view} />
    </section>
  );
}

/**
 * Puts the role of a tutor or employee, with the brand name, where others have their standing.
 * Somebody who is both is shown as a tutor, because that is tested first. The text ends in a dot
 * with spaces since the time of the question follows it directly.
 */
function AskerInfo({ user }: { user: QnaUser }) {
  const { t } = useTranslation();
  const { tutor, employee } = user;
  if (!tutor && !employee) return <Standing user={user} />;
  return `${t(`q_a.answer_card.${tutor ? 'tutor' : 'employee'}`, { brandName: BRAND_NAME })} · `;
}

/**
 * Takes the place of the author in the header, and is hidden from screen readers because it says
 * nothing.
 */
const AuthorSkeleton = () => (
  <div className="author" aria-hidden="true">
    <Skeleton type="circle" className="medium-x author-avatar" />
    <Skeleton type="desc" />
    <Skeleton type="desc" />
  </div>
);

/**
 * Offers what the flags of the question allow: `can_edit` gives the entry for changing, `can_flag`
 * the one for reporting, and both may stand together.
 */
function QuestionMenu({ question }: { question: QnaQuestion }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { id, title = '', can_edit, can_flag } = question;
  // With neither right the menu would open with nothing in it, so its button is not drawn.
  if (!can_edit && !can_flag) return null;
  // The dialog for changing gets the whole question to start from, while a report needs no more
  // than the kind and the id.
  const change = () => dispatch(setQuestionModal({ open: true, question }));
  const report = () => dispatch(toggleReportModal({ open: true, reportType: 'question', reportItemId: id }));
  return (
    <IconMenu icon="more-vert" tooltip={t('general.more_options')} title={title}>
      <DropdownSection>
        {can_edit && <MenuEntry iconName="writing" title={t('general.change')} onClick={change} />}
        {can_flag && <MenuEntry iconName="flag" title={t('general.report')} onClick={report} />}
      </DropdownSection>
    </IconMenu>
  );
}

/**
 * Goes through its cases in a fixed order: loading, not allowed, closed, then open for answers.
 * The first that fits decides what is drawn.
 */
function AnswerButton({ question, isPublic, setIsOpenRegisterModal }: QuestionSectionProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  if (!question)
    return (
      <Button color="grey" disabled btnType="button" iconName="writing" title={t('question_details.answer_btn')} />
    );
  const { id, created_at, contents, qna_attachments, subject, user } = question;
  // This comes before the test for closed, so a signed-in reader with `can_answer` false sees
  // nothing, even if the question is closed. On a public page the right is not asked about, and a
  // closed question shows its notice there.
  if (!question.can_answer && !isPublic) return null;
  if (question.closed)
    return (
      <p className="closed-question">
        <Icon name="lock-closed" />
        {t('question_details.question_closed_message')}
      </p>
    );
  // One answer in either list is enough. With no tutor answers and one other answer, 0 || 1 gives
  // true: the button is white with the usual label. With both lists empty or absent it is green
  // and invites the first answer.
  const isAnswered = Boolean(question.tutor_qna_answers?.length || question.other_qna_answers?.length);
  const answer = () =>
    isPublic
      ? setIsOpenRegisterModal?.(true)
      : dispatch(
          setAnswerModal({
            open: true,
            questionId: id,
            data: { created_at, contents, qna_attachments, subject, user },
          }),
        );
  return (
    <Button
      color={isAnswered ? 'white' : 'green'}
      iconName="writing"
      btnType="button"
      tabIndex={0}
      title={t(isAnswered ? 'question_details.answer_btn' : 'question_details.first_answer_btn')}
      onClick={answer}
    />
  );
}
