/*
 * Shows the current question of a run and turns what the learner does into events for `send`. Data
 * goes round in one direction: an event goes out, and the changed answer and phase come back in
 * `run`, so no answer is held here. The text about interests is the exception; it lives above the
 * card, which is built anew for each turn, and so outlasts it. Until there is a question, a
 * placeholder card is drawn.
 */
import { useCallback, useState } from 'react';
import { useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { useKeyPress } from '../../../practice/shared/bars/answerKeys.ts';
import { StageCard } from '../../../practice/shared/stage/Stage.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { getAnswerKind } from '../../shared/question/answerKind.ts';
import { QuestionContent, type QuestionContentProps } from '../../shared/question/QuestionContent.tsx';
import type { RunEvent } from '../run/questionRun.ts';
import type { QuestionRun } from '../run/runState.ts';
import { getOpenTypo } from '../run/verdicts.ts';
import { selectQuestionExercise } from '../selectors.ts';
import { InterestField } from './InterestField.tsx';
import { InYourMindAnswers } from './InYourMindAnswers.tsx';
import { QuestionBottomBar } from './QuestionBottomBar.tsx';
import './questionPlayer.css';

interface Props {
  run: QuestionRun | undefined;
  /**
   * Should stay the same function between renders: the callbacks below are rebuilt whenever it
   * changes, and the question's content then gets new props.
   */
  send: (event: RunEvent) => void;
  openQuestionExplanation: () => void;
  /** Absent where there is no theory to see. */
  openTopicExplanation?: () => void;
  /** Asks the AI tutor what is wrong with the answer; absent where it does not help. */
  askTutor?: () => void;
}

/** The question on the screen, with what it is answered with and the bar below. */
export function QuestionPlayer({ run, send, openQuestionExplanation, openTopicExplanation, askTutor }: Props) {
  const speechLocale = useSelector(selectQuestionExercise).speech_locale;
  // Enter goes out as an event of its own and not as a check, which leaves it to the receiver of
  // the events to decide what the key means in the current phase.
  useKeyPress('Enter', () => send({ type: 'enter' }));
  // Passes on a change, not a finished answer: a function that makes the new answer from the one
  // before. Two quick changes can thus build on each other, instead of both starting from the
  // answer of the last render.
  const setAnswer = useCallback<QuestionContentProps['setAnswer']>(
    (change) => send({ type: 'answer', change }),
    [send],
  );
  // One text for the whole visit.
  const [interests, setInterests] = useState('');
  const handleUserAnswer = useCallback(() => send({ type: 'check' }), [send]);
  const question = run?.question;
  // Stands below the hooks, because React needs them called in the same order in every render,
  // with or without a question.
  if (!run || !question)
    return (
      <StageCard bar={<div className="bottom-bar" />}>
        <Skeleton type="title" />
        <Skeleton type="desc" />
        <Skeleton type="desc" />
      </StageCard>
    );
  // Only 'asked' leaves the question open to input. In 'wrong', for example, the content is
  // disabled, the interests are locked and `pressCheck` is true. `isReplaced` disables the content
  // even while the phase is 'asked', but does not lock the interests.
  const { phase, answer, turn } = run;
  return (
    // The next question is another card: nothing of the one before stays in it, not even how far it was scrolled.
    <StageCard
      key={turn}
      isArriving
      bar={
        <QuestionBottomBar
          run={run}
          question={question}
          send={send}
          openQuestionExplanation={openQuestionExplanation}
          askTutor={askTutor}
        />
      }
    >
      {question.allow_personalized_question && (
        <InterestField
          interests={interests}
          setInterests={setInterests}
          question={question}
          isLocked={phase !== 'asked'}
        />
      )}
      <QuestionContent
        currentItem={question}
        answer={answer}
        setAnswer={setAnswer}
        handleUserAnswer={handleUserAnswer}
        pressCheck={phase === 'right' || phase === 'wrong'}
        disabled={phase !== 'asked' || run.isReplaced}
        blanks={run.blanks}
        openTypo={getOpenTypo(run)}
        answerTip={run.check?.hint}
        speechLocale={speechLocale}
        topicAction={openTopicExplanation && <TheoryButton openTopicExplanation={openTopicExplanation} />}
      />
      {getAnswerKind(question) === 'inMind' && run.isAnswerShowing && (
        <InYourMindAnswers
          question={question}
          marks={answer.marks}
          mark={(index, isKnown) => send({ type: 'mark', index, isKnown })}
          openQuestionExplanation={openQuestionExplanation}
        />
      )}
    </StageCard>
  );
}

/**
 * The title carries a class for hiding it on small screens, so the same words are also given as
 * `aria-label`, and the button keeps its name when only the icon is left.
 */
function TheoryButton({ openTopicExplanation }: { openTopicExplanation: () => void }) {
  const { t } = useTranslation();
  return (
    <Button
      type="link"
      btnType="button"
      color="purple"
      iconName="menu-book-outline"
      title={<span className="hide-xs">{t('exercise.view_theory_btn')}</span>}
      aria-label={t('exercise.view_theory_btn')}
      dataName="theory"
      tabIndex={0}
      onClick={openTopicExplanation}
    />
  );
}
