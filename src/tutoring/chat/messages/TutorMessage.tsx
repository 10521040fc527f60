/*
 * Turns a message of the tutor into text blocks and button groups, in the order in which
 * readMessage finds them. Text goes on to RichText, and a button hands its whole action to
 * onAction. A click on a picture, or Enter while it has the focus, opens the preview through the
 * store.
 */
import { memo } from 'react';
import { useDispatch } from 'react-redux';
import { Button } from '../../../ui/buttons/Button.tsx';
import { setImagePreviewModal } from '../../../ui/dialogs/imagePreview/actions.ts';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { RichText } from '../../../ui/richText/RichText.tsx';
import { type AiChatAction, readMessage } from './markup.ts';
import './tutorMessage.css';

interface Props {
  message: string;
  isCreatingPractice?: boolean;
  /** Without it the buttons of the message are gone. */
  onAction?: (action: AiChatAction) => void;
}

/** What the tutor says, with formulas, pictures and buttons. */
export const TutorMessage = ({ message, isCreatingPractice, onAction }: Props) =>
  readMessage(message).map((block, index) => {
    // Blocks have no id of their own. The position will do, since a growing reply adds to its end.
    const key = `${index}`;
    if (typeof block === 'string') return <TutorText key={key} text={block} />;
    if (!onAction) return null;
    // The first action decides for the whole group; each button below still goes by its own type.
    const isPractice = block[0]?.type === 'PRACTICE_TOPIC';
    return (
      <div key={key} className={joinClasses('message-btn-group', isPractice && 'practice-btn-wrap')}>
        {block.map((action) =>
          action.type === 'PRACTICE_TOPIC' ? (
            <Button
              key={action.text}
              btnType="button"
              tabIndex={0}
              iconName="play-circle-filled"
              title={action.text}
              loading={isCreatingPractice}
              onClick={() => onAction(action)}
            />
          ) : (
            <button key={action.text} type="button" className="message-btn" onClick={() => onAction(action)}>
              {action.text}
            </button>
          ),
        )}
      </div>
    );
  });

/** Each line by itself, so that a long reply draws only its last one anew. Only markup can reach over several lines. */
const TutorText = ({ text }: { text: string }) => (
  <div className="text tutor-text">
    {(text.includes('<') ? [text] : text.split('\n')).map((line, index) => {
      const key = `${index}`;
      return <TutorLine key={key} text={line} />;
    })}
  </div>
);

const TutorLine = memo(function TutorLine({ text }: { text: string }) {
  const dispatch = useDispatch();
  const enlarge = (target: EventTarget) => {
    // The handlers sit on the whole text, so clicks on words arrive here too and are dropped.
    if (target instanceof HTMLImageElement) dispatch(setImagePreviewModal({ open: true, imageSrc: target.src }));
  };
  return (
    <RichText
      html={text}
      hasFormulas
      onClick={({ target }) => enlarge(target)}
      onKeyDown={({ key, target }) => key === 'Enter' && enlarge(target)}
      onDraw={(element) => {
        // An img takes no keyboard focus by itself. Without the tabIndex, Enter would never have a
        // picture as its target.
        for (const picture of element.querySelectorAll('img')) Object.assign(picture, { tabIndex: 0, role: 'button' });
      }}
    />
  );
});
