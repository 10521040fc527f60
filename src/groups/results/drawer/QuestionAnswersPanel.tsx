/*
 * Shows one question as an answer card and below it a card for each answer that was given, or a
 * line saying there are none. The panel sends no request of its own; the row that contains it does
 * so when clicked. Both sides must use the same item and question id, since the store key is built
 * from them.
 */
import { useSelector } from 'react-redux';
import { ExerciseResultAnswerCard } from '../../../content/shared/answerCard/ExerciseResultAnswerCard.tsx';
import { UserResultCard } from '../../../content/shared/answerCard/UserResultCard.tsx';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import type { PractisedKind } from '../../../practice/shared/resultRows/getResultPath.ts';
import { Spinner } from '../../../ui/kit/base/Spinner.tsx';
import { selectGroupPage } from '../../details/reducer.ts';
import { questionKey } from '../reducer.ts';
import type { PanelItem } from './ExerciseResultsPanel.tsx';
import { toAnswerCard } from './toAnswerCard.ts';

/** A question with what is right, and what each member has answered. */
export function QuestionAnswersPanel({ item, questionId }: { item: PanelItem; questionId: number }) {
  const { t } = useTranslation();
  // Unlike the lists of the drawer, a missing entry does not count as loading here. Before the row
  // has been clicked nothing was asked for, so the panel stays empty and shows no spinner.
  const { loading = false, question } =
    useSelector(selectGroupPage).groupQuestionAnswers[questionKey({ ...item, questionId })] ?? {};
  if (loading) return <Spinner classname="medium" />;
  if (!question) return null;
  return (
    <>
      <ExerciseResultAnswerCard data={toAnswerCard(question)} isQuizResult hideTitle />
      {question.exercises.length > 0 ? (
        <>
          <div className="user-answers-header">
            <span>{t('group_details.users_results_header.name')}</span>
            <span>{t('group_details.users_results_header.answers')}</span>
            <span>{t('group_details.users_results_header.date')}</span>
            <span>{t('group_details.users_results_header.score')}</span>
          </div>
          {question.exercises.map((answer) => (
            <UserResultCard
              key={answer.id}
              data={answer}
              questionType={question.type}
              exerciseType={item.type as PractisedKind}
              groupId={item.groupId}
            />
          ))}
        </>
      ) : (
        <p className="no-answers">{t('group_details.no_users_answers')}</p>
      )}
    </>
  );
}
