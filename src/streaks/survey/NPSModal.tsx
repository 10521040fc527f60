/*
 * Shows a survey panel that goes from a score to a comment to thanks. NPSModal decides whether the
 * panel is there: a new invitation in the store opens it, and on a busy page it stays mounted but
 * hidden. Survey sends the answers as actions and reads its stage from the store, so it moves on
 * only when a success action has arrived. The chosen score and the text live in Survey's own state
 * and are lost once it unmounts.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { WithRouter } from '../../core/addresses/history.ts';
import { IS_MOBILE_DEVICE } from '../../core/device/platform.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { selectIsTeacher } from '../../core/user/selectors.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Textarea, type TextareaProps } from '../../ui/kit/inputs/Textarea.tsx';
import { usePresence } from '../../ui/kit/overlays/presence.ts';
import { thankYouIcon } from '../../ui/pictures/illustrations.ts';
import { clearNpsModalState, type SurveyAnswer, submitNPSModal, toggleNPSModal } from './actions.ts';
import { selectSurvey, selectSurveyStage } from './reducer.ts';
import './npsModal.css';

/** A thumb slips easily: on phones a score is sent with a button of its own. */
const needsConfirmation = IS_MOBILE_DEVICE;

/** Nobody is asked in the middle of a game or, on a phone, has it lie over the answers. */
const isBusyPage = (path: string) => /live|exercise\//.test(path);

/** Asks for a score, then for a comment, and thanks. The page stays usable beside it. */
export default function NPSModal() {
  const dispatch = useDispatch();
  const { open, invitation } = useSelector(selectSurvey);
  // Depends on the invitation object and not on the path. One that arrives on a busy page is
  // passed over, and leaving that page does not open it; the next user record brings a new object,
  // even with the same id, and runs this again.
  useEffect(() => {
    if (invitation && !isBusyPage(location.pathname)) dispatch(toggleNPSModal({ open: true }));
  }, [dispatch, invitation]);
  // What was answered is forgotten only after the panel has closed.
  usePresence(open, { showAfterMs: 0, removeAfterMs: 200, onGone: () => dispatch(clearNpsModalState()) });
  // Follows the router, unlike the effect above, so an open panel hides and comes back as the user
  // moves between pages.
  const isBusy = useSelector((state: WithRouter) => isBusyPage(state.router.location.pathname));
  // What was written so far is still there after the exercise.
  return (
    open && (
      <div hidden={isBusy}>
        <Survey />
      </div>
    )
  );
}

function Survey() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { submitLoading, invitation } = useSelector(selectSurvey);
  const stage = useSelector(selectSurveyStage);
  // The next record of the user may name none any more, while the thanks still show.
  const [feedbackId] = useState(invitation?.id ?? 0);
  const [score, setScore] = useState<number>();
  const [comment, setComment] = useState('');
  // Each answer carries the id kept at mounting, so score and comment go to the same survey even
  // if the invitation changes in between.
  const send = (answer: SurveyAnswer) => dispatch(submitNPSModal(answer, feedbackId));
  const close = () => {
    // Closing before a score is stored counts as an answer, and the server is told. In the later
    // stages a score is there already, so the panel just closes.
    if (stage === 'score') send({ closed: true });
    dispatch(toggleNPSModal({ open: false }));
  };
  const choose = (chosen: number) => {
    // While an answer is on its way the choice is frozen: no second score goes out, and the marked
    // button stays the one that was sent.
    if (submitLoading) return;
    setScore(chosen);
    // Without confirmation a click on 9 sends { score: 9 } at once. With it the click only marks
    // the 9, and the submit button sends it.
    if (!needsConfirmation) send({ score: chosen });
  };
  const question = useQuestion(stage, score);
  return (
    <aside className="nps-modal" aria-label={question}>
      <header className="nps-modal-header">
        {stage === 'notification' && <img src={thankYouIcon} alt="icon" width="64" height="64" />}
        <div aria-live="polite">
          {stage === 'notification' && <h2>{t('modals.nps_modal.notification_title')}</h2>}
          <p>{question}</p>
        </div>
        <Button type="icon-link" iconName="close" btnType="button" tabIndex={0} onClick={close} />
      </header>
      {stage !== 'notification' && (
        <div className="nps-modal-body">
          {stage === 'score' && <Scores chosen={score} choose={choose} />}
          {stage === 'comment' && <Comment label={question} value={comment} onChange={setComment} />}
          {(stage === 'comment' || needsConfirmation) && (
            <div className="nps-modal-send">
              <Button
                btnType="button"
                title={t('modals.nps_modal.submit_btn')}
                tabIndex={0}
                loading={submitLoading}
                disabled={stage === 'score' ? score === undefined : !comment.trim()}
                onClick={() => send(stage === 'score' ? { score: score ?? 0 } : { message: comment })}
              />
            </div>
          )}
        </div>
      )}
    </aside>
  );
}

/** The server's word on the score may come late: whoever writes elsewhere by then goes on there. */
function Comment(props: TextareaProps) {
  // Worked out once, while mounting, before the textarea can have focus itself; a later check
  // could find this very field. Focus on a score button counts as free, focus in another input
  // does not.
  const [isFree] = useState(() => !document.activeElement?.closest(busyPlaces));
  return <Textarea color="grey" disabledError focusOnMount={isFree} {...props} />;
}
/**
 * The dialog entry covers whatever has focus inside one, its buttons too.
 */
const busyPlaces = 'input, textarea, [contenteditable="true"], [role="dialog"]';

/**
 * Both hooks run before the first return, so their order stays the same in every stage.
 */
function useQuestion(stage: ReturnType<typeof selectSurveyStage>, score = 0) {
  const { t } = useTranslation();
  const isTeacher = useSelector(selectIsTeacher);
  if (stage === 'notification') return t('modals.nps_modal.notification_description');
  if (stage === 'score')
    return isTeacher
      ? t('modals.nps_modal.score_stage_title', { context: 'teacher' })
      : t('modals.nps_modal.score_stage_title');
  // 8 to 10 is high, 6 and 7 are mid, 0 to 5 is low. A score that is not known counts as 0 and so
  // as low.
  return t('modals.nps_modal.comment_stage_title', { context: score > 7 ? 'high' : score > 5 ? 'mid' : 'low' });
}

/**
 * Length 11 because both ends belong to the scale: 0 to 10.
 */
const scores = Array.from({ length: 11 }, (_, score) => score);

/**
 * Before a choice `chosen` is undefined, and the strict comparison then marks no button, not even
 * the 0.
 */
function Scores({ chosen, choose }: { chosen: number | undefined; choose: (score: number) => void }) {
  const { t } = useTranslation();
  return (
    <>
      <ol className="nps-score-list">
        {scores.map((score) => (
          <li key={score}>
            <button
              type="button"
              className={joinClasses('nps-score-btn', score === chosen && 'active')}
              aria-pressed={score === chosen}
              onClick={() => choose(score)}
            >
              {score}
            </button>
          </li>
        ))}
      </ol>
      <p className="nps-score-desc">
        <span>{t('modals.nps_modal.score_range_start')}</span>
        <span>{t('modals.nps_modal.score_range_end')}</span>
      </p>
    </>
  );
}
