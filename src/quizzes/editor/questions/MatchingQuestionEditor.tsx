/*
 * Edits a question's text and its pairs of term and definition. `startPairs` builds the rows from
 * the saved answers and from the half pairs kept on the device. From then on the state leads:
 * whole pairs are reported to `setData`, while an effect stores the halves again whenever the rows
 * change. `useFieldWalk` moves the keyboard from term to definition to the next term, and adds a
 * pair after the last one.
 */
import { nanoid } from '@reduxjs/toolkit';
import { useEffect, useState } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { IconButton } from '../../../ui/buttons/IconButton.tsx';
import { useDynamicMatchQTHeight } from '../../../ui/kit/scrolling/useDynamicMatchQTHeight.ts';
import { WYSIWYG } from '../../richText/WYSIWYG.tsx';
import type { QuizQuestion } from '../records.ts';
import { keepHalfPairs, readHalfPairs } from './halfPairs.ts';
import { getText, isBlankHtml, unwrapParagraph } from './questionText.ts';
import { AddLink } from './RowLinks.tsx';
import { onNextKey, useFieldWalk } from './useFieldWalk.ts';
import { type QuestionEditorProps, useReport } from './useReport.ts';

interface Pair {
  /**
   * Made on the device and never reported. It identifies the row for React and for `change`, and
   * the names of its two fields are built from it.
   */
  key: string;
  term: string;
  definition: string;
}
const createPair = (term: string | null = '', definition = ''): Pair => ({
  key: nanoid(8),
  term: term ?? '',
  definition,
});

const maxLength = 120;

/**
 * Half pairs go back to the places they had. They are stored in ascending order, and that order
 * matters: with A and B saved and halves at 0 and 2, the first splice gives half, A, B and the
 * second half, A, half, B. A place past the end simply appends.
 */
function startPairs({ id, answers = [] }: QuizQuestion) {
  const pairs = answers.map(({ answer, answer_variations }) => createPair(answer, answer_variations?.[0]?.answer_text));
  for (const { index, term, definition } of readHalfPairs(id)) pairs.splice(index, 0, createPair(term, definition));
  while (pairs.length < 2) pairs.push(createPair());
  return pairs;
}

/** Terms and definitions that belong together. */
export function MatchingQuestionEditor({ question, setData, hasFormulas }: QuestionEditorProps) {
  const { t } = useTranslation();
  const [text, setText] = useState(getText(question));
  const { answers = [] } = question;
  const [pairs, setPairs] = useState(() => startPairs(question));
  // Runs after the first render too. Once no half is left, `keepHalfPairs` hands over undefined
  // instead of an empty list.
  useEffect(() => keepHalfPairs(question.id, pairs), [question.id, pairs]);
  const complete = pairs.filter(({ term, definition }) => !isBlankHtml(term) && !isBlankHtml(definition));
  // A definition is saved as the only variation of its term, which is where `startPairs` reads it.
  // Both sides lose the mark-up of a single paragraph: "<p>a</p>" becomes "a".
  const answers_attributes = complete.map(({ term, definition }) => ({
    answer: unwrapParagraph(term),
    answer_variations_attributes: [{ answer_text: unwrapParagraph(definition) }],
  }));
  // Looks at the loaded answers, not at the rows, so the empty pairs added by `startPairs` do not
  // count.
  const isNew = answers.length === 0;
  useReport({ question: text }, setData, isNew);
  useReport({ answers_attributes }, setData, isNew);

  const { maxHeight, setAnswerRef } = useDynamicMatchQTHeight([pairs]);
  const walk = useFieldWalk();
  const change = (key: string, changes: Partial<Pair>) =>
    setPairs((before) => before.map((pair) => (pair.key === key ? { ...pair, ...changes } : pair)));
  const add = () =>
    walk.addRow(() => {
      // Made outside the updater, because its key has to be known here to name the field that gets
      // the cursor.
      const pair = createPair();
      setPairs((before) => [...before, pair]);
      // Has to equal the name under which the term's field registers, or the new row would not get
      // the focus.
      return `${pair.key} term`;
    });
  const field = { preventNextLineByEnter: true, maxCharactersLength: maxLength };
  // Terms take the even places and definitions the odd ones, so the second pair has 2 and 3. A
  // height of 0 sets no minimum.
  const box = (place: number) => ({
    ref: (element: HTMLElement | null) => setAnswerRef(place, element),
    style: { minHeight: maxHeight || undefined },
    className: 'pair-side',
  });
  return (
    <div className="matching-question">
      <WYSIWYG
        content={text}
        idKey="question"
        placeholder={t('admin_quiz_editor.question.question_field')}
        onChange={setText}
      />
      <h2>{t('admin_quiz_editor.question.create_pair_label')}</h2>
      <ul className="question-pairs">
        {pairs.map(({ key, term, definition }, index) => {
          // Undefined in the last row, where going on from the definition adds a pair. If both
          // sides of that row are blank, Tab is left to the browser, but Enter still adds one.
          const next = pairs[index + 1];
          return (
            <li key={key}>
              <div {...box(2 * index)}>
                <WYSIWYG
                  {...field}
                  content={term}
                  idKey={`${key} term`}
                  placeholder={t('admin_quiz_editor.question.term')}
                  onlyFormulas={hasFormulas}
                  disabledToolbar={!hasFormulas}
                  onChange={(changed) => change(key, { term: changed })}
                  onFocus={walk.register(`${key} term`)}
                  onKeyDown={onNextKey(() => walk.goTo(`${key} definition`))}
                />
              </div>
              <div {...box(2 * index + 1)}>
                <WYSIWYG
                  {...field}
                  content={definition}
                  idKey={`${key} definition`}
                  placeholder={t('admin_quiz_editor.question.definition')}
                  onlyFormulas
                  onChange={(changed) => change(key, { definition: changed })}
                  onFocus={walk.register(`${key} definition`)}
                  onKeyDown={onNextKey(
                    () => (next ? walk.goTo(`${next.key} term`) : add()),
                    !next && isBlankHtml(term) && isBlankHtml(definition),
                  )}
                />
              </div>
              {pairs.length > 2 && (
                <IconButton
                  icon="trash-can"
                  tooltip={t('general.remove')}
                  onClick={() => setPairs((before) => before.filter((pair) => pair.key !== key))}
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
