import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { useKeyPress } from '../../../practice/shared/bars/answerKeys.ts';
import { BarButton, ExplanationButton } from '../../../practice/shared/bars/BarButtons.tsx';
import { IconButton } from '../../../ui/buttons/IconButton.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { PageContent } from '../../../ui/richText/pageContent/PageContent.tsx';
import { toAnswerHtml } from '../../shared/question/answerText.ts';
import type { ContentQuestion, QuestionAnswer } from '../records.ts';
import './inYourMindAnswers.css';

interface Props {
  question: ContentQuestion;
  /** Whether the learner had each answer in mind. */
  marks: (boolean | undefined)[];
  /** Without `isKnown` it takes the mark back. */
  mark: (index: number, isKnown?: boolean) => void;
  openQuestionExplanation: () => void;
}

/** The answers to compare with one's own. Several open one after another, each once the one before is judged. */
export function InYourMindAnswers({ question, marks, mark, openQuestionExplanation }: Props) {
  const { answers, explanation_available } = question;
  // The bar hears each press first. It shows the answers and goes on after the last mark, so a press does one of these.
  useKeyPress('Enter', () => {
    const next = answers.findIndex((_, index) => marks[index] === undefined);
    if (answers.length > 1 && next >= 0) mark(next, true);
  });
  const explanation = explanation_available && <ExplanationButton openQuestionExplanation={openQuestionExplanation} />;
  if (answers.length < 2)
    return (
      <section className="in-mind-answer">
        <PageContent content={toAnswerHtml(answers[0]?.answer_display)} />
        {explanation}
      </section>
    );
  // A mark that is taken back closes nothing.
  const openCount = marks.findLastIndex((isKnown) => isKnown !== undefined) + 2;
  return answers
    .slice(0, openCount)
    .map((answer, index) => (
      <IntermediateAnswer
        key={answer.id}
        number={index + 1}
        answer={answer}
        isKnown={marks[index]}
        mark={(isKnown) => mark(index, isKnown)}
        explanation={explanation}
      />
    ));
}

interface IntermediateProps {
  number: number;
  answer: QuestionAnswer;
  isKnown: boolean | undefined;
  mark: (isKnown?: boolean) => void;
  explanation: React.ReactNode;
}

function IntermediateAnswer({ number, answer, isKnown, mark, explanation }: IntermediateProps) {
  const { t } = useTranslation();
  return (
    <section className="in-mind-answer">
      <h3>{t('admin_quiz_editor.question.answer_title', { count: number })}</h3>
      <PageContent content={toAnswerHtml(answer.answer_display)} />
      {explanation}
      {isKnown === undefined ? (
        <div className="answer-question">
          <span className="text">{t('exercise.change_answer_ask')}</span>
          <div className="choices">
            <BarButton color="grey" title={t('exercise.in_mind_bar.no_btn')} onClick={() => mark(false)} />
            <BarButton title={t('exercise.in_mind_bar.yes_btn')} onClick={() => mark(true)} />
          </div>
        </div>
      ) : (
        <div className={`answer-status ${isKnown ? 'correct' : 'incorrect'}`}>
          <Icon name={isKnown ? 'correct' : 'incorrect'} />
          {isKnown ? t('test_results.answer.was_right') : t('test_results.answer.was_wrong')}
          <IconButton icon="create" tooltip={t('general.edit')} onClick={() => mark()} />
        </div>
      )}
    </section>
  );
}
