/*
 * Lists the questions of one practised item inside the results drawer and lets each unfold to the
 * answers given. The list requests its questions when it appears and reads them back from the
 * Redux store under the key of the item. The answers to a question are requested when its row is
 * clicked, and QuestionAnswersPanel then finds them in the store by the same item and question id.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { SkeletonList } from '../../../ui/kit/base/SkeletonList.tsx';
import { Accordion } from '../../../ui/kit/display/Accordion.tsx';
import { ProgressBar } from '../../../ui/kit/display/ProgressBar.tsx';
import { RichText } from '../../../ui/richText/RichText.tsx';
import { selectGroupPage } from '../../details/reducer.ts';
import type { GroupQuestion } from '../../records.ts';
import { getGroupQuestionAnswers, getGroupQuestions } from '../actions.ts';
import { itemKey } from '../reducer.ts';
import type { PanelItem } from './ExerciseResultsPanel.tsx';
import { QuestionAnswersPanel } from './QuestionAnswersPanel.tsx';

/** The questions of an item, with how often each was answered correctly. */
export function GroupQuestionResults({ item }: { item: PanelItem }) {
  const dispatch = useDispatch();
  const { groupId, listId, type } = item;
  // The effect hangs on the three fields and not on the item itself, so a new object with the same
  // values sends no second request. React takes what an effect returns for its cleanup, which is
  // why void drops the result of dispatch.
  useEffect(() => void dispatch(getGroupQuestions({ groupId, listId, type })), [groupId, listId, type, dispatch]);
  // Before the request has left an entry under this key, the fallback counts as loading, so the
  // first render shows skeletons and not an empty list.
  const { loading, questions } = useSelector(selectGroupPage).groupQuestions[itemKey(item)] ?? {
    loading: true,
    questions: [],
  };
  if (loading) return <SkeletonList count={4} type="card" className="member-row-skeleton" />;
  return questions.map((question, index) => (
    <QuestionRow key={question.id} question={question} number={index + 1} item={item} />
  ));
}

function QuestionRow({ question, number, item }: { question: GroupQuestion; number: number; item: PanelItem }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // A percentage of null leaves the figure out, while 0 still draws the ring and "0%".
  const { id: questionId, icon_name, title, correctness_percentage: percentage } = question;
  return (
    <Accordion
      className="results-row question-results"
      onClick={() => dispatch(getGroupQuestionAnswers({ ...item, questionId }))}
      section={
        <div className="results-row-header">
          <span className="question-title">
            <Icon name={icon_name} />
            <span className="number">{number}.</span>
            {title ? (
              <RichText as="span" html={title} hasFormulas />
            ) : (
              <span className="placeholder">{t('group_details.question_without_title')}</span>
            )}
          </span>
          {percentage !== null && (
            <span className="info">
              <ProgressBar circle size={24} strokeWidth={4} value={percentage} aria-label={`${percentage}%`} />
              {percentage}%
            </span>
          )}
        </div>
      }
      content={<QuestionAnswersPanel item={item} questionId={questionId} />}
    />
  );
}
