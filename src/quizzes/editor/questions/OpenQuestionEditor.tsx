/*
 * Edits a question as a list of steps, each with a text and an answer, and reports them as one
 * text with a flat list of answers. `startPart` turns a loaded step into a row; `joinSteps` and
 * `toAnswerVariationsAttributes` turn the rows back into the saved form. Text and answer have
 * separate editors, and both write into the same row through `change`.
 */
import { nanoid } from '@reduxjs/toolkit';
import { useState } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { type AnswerRecord, startAnswer, writeAnswer } from '../../richText/answers/openAnswer.ts';
import { QuizAnswers } from '../../richText/answers/QuizAnswers.tsx';
import { WYSIWYG } from '../../richText/WYSIWYG.tsx';
import type { QuestionPart } from '../records.ts';
import { getParts, joinSteps, toAnswerVariationsAttributes } from './questionText.ts';
import { AddLink, RemoveLink } from './RowLinks.tsx';
import { type QuestionEditorProps, useReport } from './useReport.ts';

interface Part {
  /**
   * Also serves as the id that `QuizAnswers` gets, because a new step has none from the server.
   */
  key: string;
  text: string;
  answer: AnswerRecord;
}

/** A question in several steps, each with an answer of its own. */
export function OpenQuestionEditor({ question, setData }: QuestionEditorProps) {
  const { t } = useTranslation();
  const [parts, setParts] = useState(() => {
    // Empty when the question has no list of parts. One empty step then takes its place, so there
    // is something to write in.
    const loaded = getParts(question);
    return (loaded.length ? loaded : [{ question_part: '' }]).map(startPart);
  });
  const change = (key: string, changes: Partial<Part>) =>
    setParts((before) => before.map((part) => (part.key === key ? { ...part, ...changes } : part)));
  // Text and answers go in one report because they belong together by position: steps "a" and "b"
  // give "a[ANSWER]b[ANSWER]" and two answers. Empty steps are therefore not filtered out.
  useReport(
    {
      question: joinSteps(parts.map(({ text }) => text)),
      answers_attributes: parts.map(({ answer }) => toAnswerVariationsAttributes(answer as Partial<QuestionPart>)),
    },
    setData,
  );
  return (
    <div className="quiz-open-question">
      {parts.map(({ key, text, answer }, index) => (
        <div key={key} className="question-block">
          <WYSIWYG
            content={text}
            idKey={key}
            placeholder={t('admin_quiz_editor.question.question_field')}
            onChange={(changed) => change(key, { text: changed })}
          />
          <QuizAnswers
            questionId={key}
            answerData={answer}
            setAnswers={(_id, edited) => change(key, { answer: edited })}
          />
          {index > 0 && (
            <RemoveLink
              title={t('admin_quiz_editor.question.remove_question_btn')}
              onClick={() => setParts((before) => before.filter((part) => part.key !== key))}
            />
          )}
        </div>
      ))}
      <AddLink
        title={t('admin_quiz_editor.question.add_additional_question_btn')}
        onClick={() => setParts((before) => [...before, startPart({ question_part: '' })])}
      />
    </div>
  );
}

/**
 * Splits a loaded part: its text goes into the row, and the remaining fields form the answer.
 */
function startPart({ question_part, ...answer }: QuestionPart): Part {
  const record = answer as AnswerRecord;
  // As the answer's own editor will report it.
  return { key: nanoid(8), text: question_part, answer: writeAnswer(record, startAnswer(record), false) };
}
