/*
 * Edits text and blanks as one content. `joinParts` builds it from the parts of the question, and
 * `separateBlanks` takes it apart again at each drawing, so that both are reported together.
 */
import { useState } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { WYSIWYG } from '../../richText/WYSIWYG.tsx';
import { getParts, isBlankHtml, joinParts, separateBlanks } from './questionText.ts';
import { type QuestionEditorProps, useReport } from './useReport.ts';

/** A text with blanks, which are put into it with a button of the field. */
export function FillBlanksQuestionEditor({ question, setData }: QuestionEditorProps) {
  const { t } = useTranslation();
  // Built once, at mounting. A later `question` does not replace what has been written.
  const [content, setContent] = useState(() => joinParts(getParts(question)));
  useReport(separateBlanks(content), setData);
  return (
    <div className="quiz-fill-blanks-question">
      <WYSIWYG
        content={content}
        idKey="question"
        answerOption
        classnames={isBlankHtml(content) ? undefined : 'has-content'}
        placeholder={t('admin_quiz_editor.question.question_fill_blanks_field')}
        onChange={setContent}
      />
    </div>
  );
}
