/*
 * Draws the options of a choice, with a text field and a tick for each, and holds the helpers that
 * turn saved answers into rows and back. The rows belong to the parent: it fills its state with
 * `startOptions`, passes rows and setter in, and reports what `listOptions` returns. Changes made
 * here go through `setRows` and find their row by key.
 */
import { nanoid } from '@reduxjs/toolkit';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { IconButton } from '../../../ui/buttons/IconButton.tsx';
import { Checkbox } from '../../../ui/kit/display/Checkbox.tsx';
import { WYSIWYG } from '../../richText/WYSIWYG.tsx';
import type { AnswerAttributes, QuizAnswer } from '../records.ts';
import { isBlankHtml } from './questionText.ts';
import { AddLink } from './RowLinks.tsx';
import { onNextKey, useFieldWalk } from './useFieldWalk.ts';

export interface OptionRow extends QuizAnswer {
  key: string;
}

/** There is always something to choose between. */
export function startOptions(answers: readonly QuizAnswer[] = []): OptionRow[] {
  // The key comes after the spread, so it is a fresh one whatever the answer holds.
  const rows = answers.map((answer) => ({ ...answer, key: nanoid(8) }));
  // Fills up to two rows: one saved answer gets one empty row after it, none gets two. The remove
  // button shows only above two rows, which keeps this minimum.
  while (rows.length < 2) rows.push(createOption());
  return rows;
}
/**
 * `startOptions` stands above this constant but uses it only when called, after the module has
 * been loaded.
 */
const createOption = (): OptionRow => ({ key: nanoid(8), answer: '', is_correct: false });

/** What is saved of the options: those with a text. */
export const listOptions = (rows: readonly OptionRow[]): AnswerAttributes[] =>
  rows.filter(({ answer }) => !isBlankHtml(answer)).map(({ key: _key, id: _id, ...option }) => option);

interface MultipleAnswersListProps {
  rows: readonly OptionRow[];
  /**
   * Takes a function of the newest rows, not a list, so that two changes before the next render do
   * not undo each other.
   */
  setRows: (change: (rows: OptionRow[]) => OptionRow[]) => void;
  hasFormulas: boolean;
}

/** The options of a choice, and which of them are right. */
export function MultipleAnswersList({ rows, setRows, hasFormulas }: MultipleAnswersListProps) {
  const { t } = useTranslation();
  const walk = useFieldWalk();
  const change = (key: string, changes: Partial<OptionRow>) =>
    setRows((before) => before.map((row) => (row.key === key ? { ...row, ...changes } : row)));
  const add = () =>
    walk.addRow(() => {
      // Made before the update, since its key is also the name of the field that `addRow` is to
      // focus.
      const row = createOption();
      setRows((before) => [...before, row]);
      return row.key;
    });
  const correct = t('admin_quiz_editor.question.is_correct_answer_label');
  return (
    <div className="question-options">
      <p className="correct-heading">{correct}</p>
      <ul>
        {rows.map(({ key, answer, is_correct = false }, index) => {
          // Enter in the first of two rows goes to the second, and in the second it adds a third.
          // Tab does the same, except in a blank last row, where it leaves the list.
          const next = rows[index + 1];
          // Counts from 1. It also goes into the label of the checkbox, so that a screen reader
          // can tell the ticks apart.
          const name = t('admin_quiz_editor.question.answer_option_field', { number: index + 1 });
          return (
            <li key={key}>
              <WYSIWYG
                content={answer}
                idKey={key}
                placeholder={name}
                onlyFormulas={hasFormulas}
                disabledToolbar={!hasFormulas}
                preventNextLineByEnter
                onChange={(text) => change(key, { answer: text })}
                onFocus={walk.register(key)}
                onKeyDown={onNextKey(() => (next ? walk.goTo(next.key) : add()), !next && isBlankHtml(answer))}
              />
              <Checkbox
                checked={is_correct}
                aria-label={`${name}: ${correct}`}
                onChange={(checked) => change(key, { is_correct: checked })}
              />
              {rows.length > 2 && (
                <IconButton
                  icon="trash-can"
                  tooltip={t('general.remove')}
                  onClick={() => setRows((before) => before.filter((row) => row.key !== key))}
                />
              )}
            </li>
          );
        })}
      </ul>
      <AddLink title={t('admin_quiz_editor.question.add_answer_btn')} onClick={add} />
    </div>
  );
}
