import { type ComponentType, type RefObject, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import type { QuestionType } from '../../../content/questions/records.ts';
import { QUESTION_TYPES } from '../../../core/constants.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { WYSIWYG } from '../../richText/WYSIWYG.tsx';
import type { QuizQuestion } from '../records.ts';
import { selectQuizEditor } from '../reducer.ts';
import { useQuestionForm } from '../useQuestionForm.ts';
import { DictationQuestionEditor } from './DictationQuestionEditor.tsx';
import { FillBlanksQuestionEditor } from './FillBlanksQuestionEditor.tsx';
import { InMindQuestionEditor } from './InMindQuestionEditor.tsx';
import { MatchingQuestionEditor } from './MatchingQuestionEditor.tsx';
import { MultipleQuestionEditor } from './MultipleQuestionEditor.tsx';
import { OpenQuestionEditor } from './OpenQuestionEditor.tsx';
import { applyChanges } from './questionText.ts';
import { type Cursor, keepEmptyRow, useKeptCursor } from './useKeptCursor.ts';
import type { QuestionEditorProps } from './useReport.ts';
import './questionEditor.css';

/** Of the other types only the title is edited. */
const editors: { [Type in QuestionType]?: ComponentType<QuestionEditorProps> } = {
  [QUESTION_TYPES.OPEN_MULTIPLE]: OpenQuestionEditor,
  [QUESTION_TYPES.MULTIPLE_CHOICE_MULTIPLE_ANSWERS]: MultipleQuestionEditor,
  [QUESTION_TYPES.DICTATE_MULTIPLE]: MultipleQuestionEditor,
  [QUESTION_TYPES.IN_YOUR_MIND]: InMindQuestionEditor,
  [QUESTION_TYPES.DICTATE]: DictationQuestionEditor,
  [QUESTION_TYPES.THE_BLANKS]: FillBlanksQuestionEditor,
  [QUESTION_TYPES.MATCHING]: MatchingQuestionEditor,
};

interface QuizQuestionEditorProps {
  question: QuizQuestion;
  hasFormulas: boolean;
  /** Outlives this editor. */
  cursor: RefObject<Cursor | undefined>;
}

/** Edits one question, and saves it by itself. Another question needs an editor with a key of its own. */
export function QuizQuestionEditor({ question: newest, hasFormulas, cursor }: QuizQuestionEditorProps) {
  const { t } = useTranslation();
  // Each save brings the question again, but what is being written is newer.
  const { refusals } = useSelector(selectQuizEditor);
  const [question] = useState(() => keepEmptyRow(applyChanges(newest, refusals[newest.id]?.changes)));
  const setData = useQuestionForm(question);
  const TypeEditor = editors[question.type];
  const editor = useRef<HTMLDivElement>(null);
  useKeptCursor(editor, question.id, cursor);
  return (
    // The fields report a letter only a moment later, when a look at the servers could already have replaced them.
    <div ref={editor} className="quiz-question-editor" onInput={() => setData({})}>
      <WYSIWYG
        content={question.title}
        idKey="title"
        classnames="title-field"
        placeholder={t('admin_quiz_editor.question.title_placeholder')}
        onlyFormulas={hasFormulas}
        disabledToolbar={!hasFormulas}
        onChange={(title) => setData({ title })}
      />
      {TypeEditor && <TypeEditor question={question} setData={setData} hasFormulas={hasFormulas} />}
    </div>
  );
}
