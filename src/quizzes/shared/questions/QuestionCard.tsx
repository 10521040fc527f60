import { type MouseEvent, memo } from 'react';
import { timeAgo } from '../../../core/dates/dates.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { CardLink } from '../../../ui/buttons/CardLink.tsx';
import { CustomLink } from '../../../ui/buttons/CustomLink.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { IconImage } from '../../../ui/kit/base/IconImage.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import type { QnaQuestion } from '../../records.ts';
import { AuthorAvatar } from '../AuthorAvatar.tsx';
import { getQuestionPath, getSubjectQuestionsPath } from './questionPath.ts';
import './questionCard.css';

interface QuestionCardProps {
  question: QnaQuestion;
  /** Where the card stands among all questions: narrows them in place of opening their page. */
  filterBySubject?: (subjectId: number) => void;
  /** Its author's picture leads to nobody: to a visitor, or on the author's own page. */
  isAuthorPlain?: boolean;
  className?: string;
}

/** A question in a list. It leads to its page, its subject to the other questions about that. */
export const QuestionCard = memo(function QuestionCard(props: QuestionCardProps) {
  const { question, isAuthorPlain, className } = props;
  const { id = '', title, truncated_contents, subject, user, answers_count = 0, correct_answer } = question;
  const { t } = useTranslation();
  return (
    <article className={joinClasses('question-card', className)}>
      <CardLink to={getQuestionPath(id, title)} title={title} className="hidden-link" />
      <AuthorAvatar user={user} size="small-x" isPlain={isAuthorPlain} />
      {subject && <SubjectLine {...props} subject={subject} />}
      <p className="description">{truncated_contents}</p>
      <p className={joinClasses('question-card-answers', (correct_answer || answers_count !== 0) && 'active')}>
        {correct_answer && <Icon name="verified" />}
        {t('q_a.question_card.answers', { count: answers_count })}
      </p>
    </article>
  );
});

function SubjectLine({
  question: { created_at, statuses },
  subject: { id, name, icon_url, speech_locale },
  filterBySubject,
}: QuestionCardProps & { subject: NonNullable<QnaQuestion['subject']> }) {
  const { t } = useTranslation();
  const filter = (event: MouseEvent) => {
    // With a modifier key the link opens beside this page, as any other.
    if (!filterBySubject || event.metaKey || event.ctrlKey || event.shiftKey) return;
    event.preventDefault();
    filterBySubject(id);
  };
  return (
    <div className="question-card-header">
      {(icon_url || speech_locale) && <IconImage url={icon_url} name={speech_locale} className="hide-xs hide-s" />}
      <span>
        <CustomLink to={getSubjectQuestionsPath(id)} className="info with-hover-effect" onClick={filter}>
          {name}
        </CustomLink>
        {` · ${timeAgo(created_at)}`}
      </span>
      {statuses?.includes('pinned') && (
        <span className="pinned">
          <Icon name="pin" />
          {t('general.pinned')}
        </span>
      )}
    </div>
  );
}
