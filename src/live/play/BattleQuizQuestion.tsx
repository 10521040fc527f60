/*
 * Shows one question of a quiz battle and keeps the single answer that a player gives to it.
 * `Question` works out who may answer, takes the answer state from `useQuizAnswer` and hands the
 * same draft and lock to the question's content and to the bar below. An answer passes through
 * `give`, which judges it, stores it and then sends it; if the time runs out first, a miss is sent
 * instead. An answer found in the question's own record goes before the one stored on this page.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { sendQuestionAnswerRequest } from '../../content/questions/actions.ts';
import type { ContentQuestion } from '../../content/questions/records.ts';
import { InMindAnswers } from '../../content/shared/answerCard/InMindAnswers.tsx';
import { getAnswerKind, isSpokenQuestion } from '../../content/shared/question/answerKind.ts';
import { questionDisplayToText } from '../../content/shared/question/checks.ts';
import { type GivenAnswer, getGivenTexts, isComplete, noAnswer } from '../../content/shared/question/givenAnswer.ts';
import { QuestionContent } from '../../content/shared/question/QuestionContent.tsx';
import { stripHtmlTags } from '../../core/text/html.ts';
import { InMindBottomBar } from '../../practice/shared/bars/InMindBottomBar.tsx';
import { blurActiveElement } from '../../practice/shared/focus.ts';
import { pauseSong } from '../../ui/media/speech/actions.ts';
import type { BattleQuizQuestionProps } from '../page/screenProps.ts';
import { selectBattleRoom } from '../room/selectors.ts';
import { BattleBottomBar } from './BattleBottomBar.tsx';
import { BattleCard } from './BattleCard.tsx';
import { describeQuizAnswer, getToldAnswers, type JudgedAnswer, judge, restoreQuizAnswer } from './quizAnswer.ts';
import { useOwnAnswer } from './useOwnAnswer.ts';
import { useTimeUp } from './useTimeUp.ts';

/** A question of a battle over a quiz. */
export default function BattleQuizQuestion(props: BattleQuizQuestionProps) {
  // Another id mounts `Question` anew, so the draft, the given answer and the revealed state start
  // empty. Without the key, an answer to the last question would lock the next one.
  return <Question key={props.questionData.id} {...props} />;
}

function Question(props: BattleQuizQuestionProps) {
  const { questionData: question, displayResults, isHostResult } = props;
  // A host with `hostCanPlay` off gets false here. That locks the question, leaves out the bar and
  // keeps a miss from being sent when the time is up.
  const canAnswer = !isHostResult && (!props.isHost || props.hostCanPlay);
  const speechLocale = useSelector(selectBattleRoom)?.exercise?.speech_locale;
  const { given, answer, setAnswer, isLocked, give } = useQuizAnswer(props, canAnswer);
  const [isRevealed, setIsRevealed] = useState(false);
  const kind = getAnswerKind(question);
  const isInMind = kind === 'inMind';
  // With the results on show, the blanks take the states of the given answer. Where none was
  // given, the draft is judged just for display: nothing is stored or sent. `isHost` means here
  // that the viewer cannot answer, so a host who plays sees what players see.
  const content = (
    <QuestionContent
      currentItem={question}
      answer={answer}
      setAnswer={setAnswer}
      // Enter in a field that lacks something goes for nothing.
      handleUserAnswer={(chosen = answer) => isComplete(question, chosen) && give(chosen)}
      pressCheck={displayResults && canAnswer}
      disabled={isLocked}
      blanks={displayResults ? (given ?? judge(question, answer)).blanks : undefined}
      speechLocale={speechLocale}
      displayPlayButton={props.displayPlayButton}
      battleCode={props.battleRoomCode}
      isHost={!canAnswer}
      withoutTitle={props.withoutTitle}
      preventPaste
    />
  );
  // One tap on the in-mind bar marks every answer alike: with three answers, "known" gives marks
  // of true, true, true. Once locked, the ordinary bar takes its place. That bar also stays locked
  // while an answer is incomplete, except for a text, which may be handed in empty and then counts
  // as wrong.
  return (
    <BattleCard
      canAnswer={canAnswer}
      isHostResult={isHostResult}
      isBrief={isBrief(question)}
      bar={
        isInMind && !isLocked ? (
          <InMindBottomBar
            showIntermediateIYMBottomBar
            viewTranslation={isRevealed}
            setIsAnswerShowing={setIsRevealed}
            handleInYourMind={(isKnown) => give({ ...noAnswer, marks: question.answers.map(() => isKnown) })}
          />
        ) : (
          <BattleBottomBar
            given={given}
            displayResults={displayResults}
            answers={getToldAnswers(question, given)}
            hasOptions={kind === 'options' || isInMind}
            isLocked={isLocked || (kind !== 'text' && !isComplete(question, answer))}
            handleCheck={() => give(answer)}
          />
        )
      }
    >
      {content}
      {isInMind && canAnswer && (isRevealed || displayResults) && (
        <InMindAnswers data={{ id: question.id, type: question.type, answers: question.answers }} />
      )}
    </BattleCard>
  );
}

/**
 * Counted without tags and inclusive: 140 characters are still brief, 141 are not.
 */
const briefLength = 140;

function isBrief(question: ContentQuestion) {
  const html = questionDisplayToText(question);
  // The tags are looked for before they are stripped, because a picture or table takes room
  // however few letters stand around it.
  return !/<(img|table|li|audio|div)/.test(html) && stripHtmlTags(html).length <= briefLength;
}

/** The one answer that a player gives to a question: judged here at once, and sent. */
function useQuizAnswer(props: BattleQuizQuestionProps, canAnswer: boolean) {
  const { questionData: question, id: exerciseId, battleRoomCode: code, displayResults, timeIsUp } = props;
  const dispatch = useDispatch();
  // What the player is still working on. It is kept apart from the given answer, so after a
  // refusal the typed text is there again to be changed.
  const [begun, setAnswer] = useState(noAnswer);
  // Options that are all chosen are locked.
  const [own, setOwn] = useOwnAnswer<JudgedAnswer>(() => getAnswerKind(question) === 'options' && setAnswer(noAnswer));
  // Of two answers, the one that the server has counts.
  const given = restoreQuizAnswer(question) ?? own;
  // A refusal empties `own`, which opens the question again, unless the time is up or the results
  // are showing by then.
  const isLocked = !canAnswer || given !== undefined || displayResults || timeIsUp;
  const send = (judged?: JudgedAnswer) =>
    dispatch(sendQuestionAnswerRequest({ exercise_answer: describeQuizAnswer(exerciseId, question, judged) }, code));
  // Runs when `timeIsUp` turns true, and also on mount if it already is.
  useTimeUp(timeIsUp, () => {
    // Whoever has typed something has not missed the question.
    const hasTyped = begun.userSingleAnswer || (getAnswerKind(question) === 'blanks' && getGivenTexts(begun).length);
    // Typed text only holds back the miss; it is not sent from here. Options that were ticked but
    // never checked do not count as typed, so they still end as a miss.
    if (canAnswer && !given && !hasTyped) send();
  });
  const give = (answer: GivenAnswer) => {
    if (isLocked) return;
    if (isSpokenQuestion(question)) dispatch(pauseSong(true));
    const judged = judge(question, answer);
    // Stored before it is sent, so that a refusal that follows finds an answer to clear.
    setOwn(judged);
    blurActiveElement();
    send(judged);
  };
  // The given answer goes before the draft, so after a reload the fields show what was restored.
  return { given, answer: given?.answer ?? begun, setAnswer, isLocked, give };
}
