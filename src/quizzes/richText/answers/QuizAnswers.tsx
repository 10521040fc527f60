import { type FocusEvent, type MouseEvent, useEffect, useEffectEvent, useRef, useState } from 'react';
import { IS_NATIVE } from '../../../core/device/native.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { Input } from '../../../ui/kit/inputs/Input.tsx';
import { useKeyboardClass } from '../field/useKeyboardClass.ts';
import { AnswerChecks, CheckSummary } from './AnswerChecks.tsx';
import {
  type AnswerRecord,
  addSpareField,
  canRemoveField,
  dropSpareField,
  type EditedAnswer,
  startAnswer,
  writeAnswer,
} from './openAnswer.ts';
import './quizAnswers.css';

export interface QuizAnswersProps {
  /** Comes back with each report, for owners of several answers. */
  questionId?: string | number;
  /** Called when the editor opens and after every change. */
  setAnswers: (questionId: string | number | undefined, answer: AnswerRecord) => void;
  /** Where the editor begins. Another answer needs an editor with a key of its own. */
  answerData?: AnswerRecord | null;
  /** One field a line from two fields on, not only from three. */
  multipleInTwoLines?: boolean;
  /** What is checked stands above the fields, and does not float. */
  staticToolbar?: boolean;
  withHint?: boolean;
  /** Keeps the empty field for the next alternative when the user leaves. */
  showAdditionalField?: boolean;
  showTitles?: boolean;
  /** Begins with the cursor in the expected answer. */
  focusOnMount?: boolean;
}

const spareFieldGoesAfterMs = 10;

/** The expected answer of an open question, what else counts as right, and how strictly it is checked. */
export function QuizAnswers(props: QuizAnswersProps) {
  const { answerData, staticToolbar = false, withHint = false, showTitles } = props;
  const { t } = useTranslation();
  const [edited, setEdited] = useState(() => startAnswer(answerData ?? undefined));
  const { fields } = edited;
  const change = (changes: Partial<EditedAnswer>) => setEdited((before) => ({ ...before, ...changes }));
  const setFields = (next: (fields: EditedAnswer['fields']) => EditedAnswer['fields']) =>
    setEdited((before) => ({ ...before, fields: next(before.fields) }));

  const [answer] = useState(() => answerData ?? {});
  const reported = JSON.stringify(writeAnswer(answer, edited, withHint));
  const report = useEffectEvent((text: string) => props.setAnswers(props.questionId, JSON.parse(text)));
  useEffect(() => report(reported), [reported]);

  const block = useRef<HTMLDivElement>(null);
  const lastField = useRef<HTMLInputElement>(null);
  const [isWriting, setIsWriting] = useState(false);
  useKeyboardClass(isWriting);
  const leave = useEffectEvent(() => {
    lastField.current = null;
    setIsWriting(false);
    // A moment later, so that a click still finds what it was aimed at.
    if (!props.showAdditionalField) setTimeout(() => setFields(dropSpareField), spareFieldGoesAfterMs);
  });
  useEffect(() => {
    const judge = ({ target }: Event) => block.current?.contains(target as Node) || leave();
    document.addEventListener('mousedown', judge);
    return () => document.removeEventListener('mousedown', judge);
  }, []);
  const enterField = ({ target }: FocusEvent<HTMLInputElement>) => {
    lastField.current = target;
    setIsWriting(true);
    setFields(addSpareField);
  };
  /** A click on what is checked leaves the keyboard open. */
  const returnToField = ({ detail }: MouseEvent) => {
    if (detail > 0 && lastField.current?.isConnected && !IS_NATIVE) lastField.current.focus();
  };

  const isRemovable = canRemoveField(fields);
  const isList = fields.length >= (props.multipleInTwoLines ? 2 : 3);
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the fields inside are the controls
    // biome-ignore lint/a11y/useKeyWithClickEvents: as above
    <div
      ref={block}
      className="quiz-answers"
      onClick={returnToField}
      onBlur={({ currentTarget, relatedTarget }) => {
        if (relatedTarget && !currentTarget.contains(relatedTarget)) leave();
      }}
    >
      {withHint && (
        <div className="quiz-answers-hint">
          {showTitles && (
            <>
              <h3>{t('admin_quiz_editor.hint_field_title')}</h3>
              <p>{t('admin_quiz_editor.hint_field_subtitle')}</p>
            </>
          )}
          <Input
            type="text"
            color="grey"
            disabledError
            label={t('admin_quiz_editor.quiz_answers.hint_field')}
            floatingLabel
            value={edited.hint}
            onChange={(hint) => change({ hint })}
          />
        </div>
      )}
      {showTitles && <h3>{t('general.answer_c')}</h3>}
      <AnswerChecks edited={edited} onChange={change} isStatic={staticToolbar} isVisible={isWriting} />
      <ul className={joinClasses('quiz-answers-fields', isList && 'multiple')}>
        {fields.map(({ key, text }, index) => (
          <li key={key}>
            <Input
              type="text"
              color="grey"
              disabledError
              withoutTypingHelp
              label={t(
                index === 0
                  ? 'admin_quiz_editor.quiz_answers.answer_field'
                  : 'admin_quiz_editor.quiz_answers.additional_answer_field',
              )}
              floatingLabel
              value={text}
              onChange={(typed) =>
                setFields((before) =>
                  addSpareField(before.map((field) => (field.key === key ? { ...field, text: typed } : field))),
                )
              }
              focusOnMount={props.focusOnMount && index === 0}
              onFocus={enterField}
              deletable={isRemovable}
              onDelete={() => setFields((before) => before.filter((field) => field.key !== key))}
            />
          </li>
        ))}
      </ul>
      {!staticToolbar && <CheckSummary {...edited} />}
    </div>
  );
}
