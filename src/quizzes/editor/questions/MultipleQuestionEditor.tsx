/*
 * Edits a question's text and its options, both held here and reported to `setData` separately.
 * The question's type decides only which field edits the text: a plain input with a play button
 * for a dictation, rich text otherwise. `MultipleAnswersList` changes the rows through the setter
 * it is given.
 */
import { useState } from 'react';
import { QUESTION_TYPES } from '../../../core/constants.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { WYSIWYG } from '../../richText/WYSIWYG.tsx';
import { listOptions, MultipleAnswersList, startOptions } from './MultipleAnswersList.tsx';
import { getText } from './questionText.ts';
import { SpokenText } from './SpokenText.tsx';
import { type QuestionEditorProps, useReport } from './useReport.ts';

/** A choice between options, after a text or after something that is spoken. */
export function MultipleQuestionEditor({ question, setData, hasFormulas }: QuestionEditorProps) {
  const { t } = useTranslation();
  const [text, setText] = useState(getText(question));
  // The function form matters: `startOptions` makes new keys on every call, and only the rows of
  // the first render are to be kept.
  const [rows, setRows] = useState(() => startOptions(question.answers));
  useReport({ question: text }, setData);
  // Blank rows remain in `rows` and are left out only here, together with local keys and old ids.
  useReport({ answers_attributes: listOptions(rows) }, setData);
  const isDictation = question.type === QUESTION_TYPES.DICTATE_MULTIPLE;
  return (
    <div className={joinClasses('quiz-multiple-question', isDictation && 'quiz-dictation-question')}>
      {isDictation ? (
        <SpokenText
          question={question}
          label={t('admin_quiz_editor.question.dictation_multiple_question_field')}
          value={text}
          onChange={setText}
        />
      ) : (
        <WYSIWYG
          content={text}
          idKey="question"
          placeholder={t('admin_quiz_editor.question.question_field')}
          onChange={setText}
        />
      )}
      <MultipleAnswersList rows={rows} setRows={setRows} hasFormulas={hasFormulas} />
    </div>
  );
}
