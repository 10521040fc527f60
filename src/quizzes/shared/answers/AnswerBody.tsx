/*
 * Shows the text of an answer, as rich text or as a plain paragraph, or three blank lines in its
 * place when there is none. The button below those lines comes only with `signUp`, so a caller
 * that leaves it out shows the lines alone.
 */
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { RichText } from '../../../ui/richText/RichText.tsx';
import './answerBody.css';

interface AnswerBodyProps {
  /** Absent when only users may read it. */
  body: string | undefined;
  /** It is stored as HTML. */
  isRichText: boolean;
  /** Invites a visitor to read it. */
  signUp?: () => void;
}

export function AnswerBody({ body, isRichText, signUp }: AnswerBodyProps) {
  const { t } = useTranslation();
  // An empty string counts as absent here. Plain text goes in as a child of the paragraph, so
  // React shows any tags in it as characters.
  if (body)
    return isRichText ? <RichText className="answer-body" html={body} /> : <p className="answer-body">{body}</p>;
  return (
    <div className="withheld-answer">
      {[1, 2, 3].map((line) => (
        <div key={line} className="withheld-line" />
      ))}
      {signUp && (
        <Button
          color="white"
          btnType="button"
          tabIndex={0}
          title={t('question_details.tutor_answer.view_btn')}
          onClick={signUp}
        />
      )}
    </div>
  );
}
