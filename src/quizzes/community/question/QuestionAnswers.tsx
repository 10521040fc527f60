/*
 * Draws the two lists of answers on a question page. Answers of tutors appear as articles with a
 * verified author and rich text, the others as cards that can be changed. Both lists live on their
 * props alone, and the only action sent opens the answer dialog. Their headings are drawn even for
 * an empty list, so the caller has to leave out a list without answers.
 */
import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { BRAND_NAME } from '../../../core/settings.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import type { QnaAnswer, QnaQuestion } from '../../records.ts';
import { Attachments } from '../../shared/Attachments.tsx';
import { Author } from '../../shared/Author.tsx';
import { AnswerBody } from '../../shared/answers/AnswerBody.tsx';
import { AnswerCard } from '../../shared/answers/AnswerCard.tsx';
import { setAnswerModal } from '../answering/actions.ts';

interface AnswersProps {
  answers: QnaAnswer[];
  isPublic?: boolean;
  /**
   * Called with `?.`, so signing up does nothing where the parent passes no setter.
   */
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
}

export function TutorAnswers({ answers, isPublic, setIsOpenRegisterModal }: AnswersProps) {
  const { t } = useTranslation();
  return (
    <section>
      <h2>{t('question_details.tutor_answer.title')}</h2>
      {answers.map(({ id, user, body, qna_attachments }) => (
        <article key={id} className="tutor-answer">
          {user && (
            <Author user={user} isVerified isPublic={isPublic}>
              {t('question_details.tutor_answer.name', { brandName: BRAND_NAME })}
            </Author>
          )}
          <AnswerBody body={body} isRichText signUp={isPublic ? () => setIsOpenRegisterModal?.(true) : undefined} />
          {body && <Attachments attachments={qna_attachments} />}
        </article>
      ))}
    </section>
  );
}

export function OtherAnswers({ question, answers, ...view }: AnswersProps & { question: QnaQuestion }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { id: questionId, subject, contents } = question;
  // The order of the spread matters: the answer's own fields win over the `contents` of the
  // question, but the `subject` of the question wins over one in the answer. The callback stays
  // the same until one of its dependencies changes.
  const change = useCallback(
    (answer: QnaAnswer) => dispatch(setAnswerModal({ open: true, questionId, data: { contents, ...answer, subject } })),
    [dispatch, questionId, subject, contents],
  );
  // The heading differs when tutor answers stand above this list. A missing and an empty list of
  // them both give the plain title.
  const title = question.tutor_qna_answers?.length ? 'answers_title_with_tutor' : 'answers_title';
  return (
    <section>
      <h2>{t(`question_details.${title}`, { count: answers.length })}</h2>
      <div className="community-list">
        {answers.map((answer) => (
          <AnswerCard key={answer.id} answer={answer} onChange={change} {...view} />
        ))}
      </div>
    </section>
  );
}
