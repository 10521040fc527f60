/*
 * Edits a text and a list of answers in local state, which is filled from `question` on the first
 * render only. Typing changes that state, and two `useReport` calls hand the result to `setData`,
 * the answers without their blank rows. Rows are found by a local key rather than by position, so
 * removing one leaves the fields of the others alone.
 */
import { nanoid } from '@reduxjs/toolkit';
import { useState } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { WYSIWYG } from '../../richText/WYSIWYG.tsx';
import { getText, isBlankHtml } from './questionText.ts';
import { AddLink, RemoveLink } from './RowLinks.tsx';
import { type QuestionEditorProps, useReport } from './useReport.ts';

/**
 * The default covers only undefined, so a null answer needs the `??` to become an empty text.
 */
const createAnswer = (text: string | null = '') => ({ key: nanoid(8), text: text ?? '' });

/** A question that is answered in the mind, and what to compare the answer with. */
export function InMindQuestionEditor({ question, setData }: QuestionEditorProps) {
  const { t } = useTranslation();
  const [text, setText] = useState(getText(question));
  // An empty list has length 0 and counts as none, so there is one empty row to write in. The
  // first row gets no remove link, which keeps it that way.
  const [answers, setAnswers] = useState(() =>
    question.answers?.length ? question.answers.map(({ answer }) => createAnswer(answer)) : [createAnswer()],
  );
  useReport({ question: text }, setData);
  // Blank rows stay on the screen but are not reported: of "a", "<p><br></p>" and "b", only "a"
  // and "b" go out.
  const written = answers.filter((answer) => !isBlankHtml(answer.text));
  useReport({ answers_attributes: written.map((answer) => ({ answer: answer.text })) }, setData);

  const isOne = answers.length === 1;
  return (
    <div className="quiz-in-mind-question">
      <WYSIWYG
        content={text}
        idKey="question"
        placeholder={t('admin_quiz_editor.question.question_field')}
        onChange={setText}
      />
      {answers.map(({ key, text: answer }, index) => (
        <div key={key} className="question-block">
          {!isOne && <h2>{t('admin_quiz_editor.question.answer_title', { count: index + 1 })}</h2>}
          <WYSIWYG
            content={answer}
            idKey={`answer${index + 1}`}
            placeholder={t(
              isOne ? 'admin_quiz_editor.question.answer_field' : 'admin_quiz_editor.question.answer_field_multiple',
            )}
            onChange={(changed) =>
              setAnswers((before) => before.map((entry) => (entry.key === key ? { key, text: changed } : entry)))
            }
          />
          {index > 0 && (
            <RemoveLink
              title={t('admin_quiz_editor.question.remove_additional_answer_btn')}
              onClick={() => setAnswers((before) => before.filter((entry) => entry.key !== key))}
            />
          )}
        </div>
      ))}
      <AddLink
        title={t('admin_quiz_editor.question.add_additional_answer_btn')}
        onClick={() => setAnswers((before) => [...before, createAnswer()])}
      />
    </div>
  );
}
