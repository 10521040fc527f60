/*
 * Draws a labelled field for the typed answer. The component holds neither the text nor the lock
 * itself: `answerWord` and `isBlocked` come in as props, and changes and Enter go back through the
 * callbacks. After a render it may also take the focus back.
 */
import { useEffect, useRef } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { PlainInput } from '../../../ui/kit/inputs/PlainInput.tsx';
import { getLanguageName, getSpeechLanguage } from '../../listLanguages.ts';
import { focusFirstInput } from '../../shared/focus.ts';
import type { ExerciseAnswerInputProps } from '../parts.ts';

const MAX_ANSWER_LENGTH = 1000;

export function AnswerField(props: ExerciseAnswerInputProps) {
  const { t } = useTranslation();
  const field = useRef<HTMLDivElement>(null);
  // After a click anywhere typing can go on, unless something else has taken the focus, such as a menu.
  useEffect(() => {
    // Without a dependency list this runs after every render, so also after one that unlocks the
    // field. The browser reports `body` when no element has the focus.
    if (document.activeElement === document.body) focusFirstInput(field);
  });
  // Without a name the label ends after the colon.
  const language = getLanguageName(props.languages, props.currentItem.answer_locale) ?? '';
  return (
    <div ref={field} className="answer-field">
      <PlainInput
        type="simple"
        color="light-grey"
        label={`${t('exercise.answer_in_dd_title')}: ${language}`}
        value={props.answerWord}
        onChange={props.setAnswerWord}
        onKeyDown={props.handleCheckWord}
        isSetDisabled={props.isBlocked}
        noBlurWithoutValue
        inputLength={MAX_ANSWER_LENGTH}
        withoutTypingHelp
        attributes={{ lang: getSpeechLanguage(props, true), dir: 'auto', enterKeyHint: 'done' }}
      />
    </div>
  );
}
