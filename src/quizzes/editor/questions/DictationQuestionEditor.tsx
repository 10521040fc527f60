/*
 * Edits the spoken text and its one answer as two separate states, each reported to `setData` by
 * its own `useReport`. The answer is kept in the form that `QuizAnswers` edits, and is turned into
 * the fields to be sent only when reported.
 */
import { useState } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { type AnswerRecord, startAnswer, writeAnswer } from '../../richText/answers/openAnswer.ts';
import { QuizAnswers } from '../../richText/answers/QuizAnswers.tsx';
import type { QuizAnswer } from '../records.ts';
import { getText, toAnswerVariationsAttributes } from './questionText.ts';
import { SpokenText } from './SpokenText.tsx';
import { type QuestionEditorProps, useReport } from './useReport.ts';

/** Something is spoken, and has to be typed. */
export function DictationQuestionEditor({ question, setData }: QuestionEditorProps) {
  const { t } = useTranslation();
  // Both states take from `question` only at mounting; a later prop does not replace what has been
  // written.
  const [text, setText] = useState(getText(question));
  const [answer, setAnswer] = useState(() => {
    // Only the first answer counts, and a question without answers starts from an empty record.
    const loaded = (question.answers?.[0] ?? {}) as AnswerRecord;
    return writeAnswer(loaded, startAnswer(loaded), false);
  });
  useReport({ question: text }, setData);
  useReport({ answers_attributes: [toAnswerVariationsAttributes(answer as Partial<QuizAnswer>)] }, setData);
  return (
    <div className="quiz-dictation-question">
      <SpokenText
        question={question}
        label={t('admin_quiz_editor.question.dictation_question_field')}
        value={text}
        onChange={setText}
      />
      <QuizAnswers answerData={answer} setAnswers={(_id, edited) => setAnswer(edited)} multipleInTwoLines />
    </div>
  );
}
