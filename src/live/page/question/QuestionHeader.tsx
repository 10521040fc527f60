/*
 * Heads a question with its number, the time or the verdict, and the viewer's controls.
 * `displayResults` decides the middle part: while it is false `TimeLeft` runs the clock and
 * reports its end through `setTimeIsUp`, and afterwards the verdict from the store takes its
 * place. `GameMenu` reads the room itself and gives the host a menu and other viewers a close
 * button.
 */
import { useDispatch, useSelector } from 'react-redux';
import { formatMinutesSeconds } from '../../../core/dates/durations.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { IconMenu } from '../../../ui/dropdowns/IconMenu.tsx';
import { MenuEntry } from '../../../ui/dropdowns/MenuEntry.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { ProgressBar } from '../../../ui/kit/display/ProgressBar.tsx';
import { DropdownSection, DropdownSectionTitle } from '../../../ui/kit/overlays/dropdown/DropdownSection.tsx';
import { skipBattleQuestion, toggleCloseRoomModal, toggleRoomSettingsModal } from '../../actions.ts';
import { selectBattleRoom, selectVerdict } from '../../room/selectors.ts';
import { LiveResultBadge } from '../frame/LiveResultBadge.tsx';
import { type AnswerClock, useSecondsLeft } from './useAnswerClock.ts';
import './questionHeader.css';

interface QuestionHeaderProps {
  /** From 1. */
  position: number;
  total: number;
  /** The whole time for the question. */
  wholeSeconds?: number;
  /**
   * Absent for a question without a time and until the clock has been started; the bar and the
   * digits then stay empty.
   */
  clock?: AnswerClock;
  displayResults: boolean;
  setTimeIsUp: () => void;
}

/** Which question it is, the time for it or what has become of the answer, and what the viewer can do with the game. */
export function QuestionHeader(props: QuestionHeaderProps) {
  const { position, total, displayResults } = props;
  const { t } = useTranslation();
  // It may still be missing when the results show. The status element is drawn even so, which lets
  // screen readers announce a badge that is added later.
  const verdict = useSelector(selectVerdict)?.info;
  return (
    <header className={joinClasses('question-header', displayResults && 'with-results')}>
      <p className="question-number">
        <span className="hide-xs">{t('general.question_single')} </span>
        {position} / {total}
      </p>
      {displayResults ? (
        <div className="question-verdict" role="status">
          {verdict && <LiveResultBadge iconName={verdict.icon_type} title={verdict.message} />}
        </div>
      ) : (
        <TimeLeft {...props} />
      )}
      <GameMenu />
    </header>
  );
}

/**
 * Mounted only while the results are hidden, so showing them also stops the ticking, and
 * `setTimeIsUp` is not called after that.
 */
function TimeLeft({ clock, wholeSeconds, setTimeIsUp }: QuestionHeaderProps) {
  const secondsLeft = useSecondsLeft(clock, setTimeIsUp);
  // The bar starts at the share of the time that is left: whoever joins with 15 of 30 seconds gets
  // 50 and a run of 15 seconds. Without a whole time there is nothing to divide by, and it starts
  // at 100.
  return (
    <>
      {/* The clock beside it says the same. */}
      <div className="time-bar" aria-hidden="true">
        {clock && (
          // The key lets the bar run from its start, also when this question has as much time as the one before.
          <ProgressBar
            key={clock.deadline}
            value={wholeSeconds ? (100 * clock.seconds) / wholeSeconds : 100}
            animationTime={clock.seconds}
          />
        )}
      </div>
      <span className="clock" role="timer">
        {clock && formatMinutesSeconds(secondsLeft)}
      </span>
    </>
  );
}

function GameMenu() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const room = useSelector(selectBattleRoom);
  // Returns a handler instead of dispatching, so it can be called while rendering. The handler
  // only opens the dialog, with a `type` that tells it who wants to leave.
  const quit = (type: 'host' | 'student') => () => void dispatch(toggleCloseRoomModal({ open: true, type }));
  // A missing room is treated like a player's and gets the plain button. Past this return `room`
  // is known to exist, which the menu relies on for `room.code` and `room.locked`.
  if (!room?.host)
    return (
      <Button
        type="icon-link"
        btnType="button"
        iconName="close"
        tabIndex={0}
        aria-label={t('general.close')}
        onClick={quit('student')}
      />
    );
  // Skipping acts at once, whereas the lock entry opens the settings dialog and does not itself
  // change the lock.
  return (
    <IconMenu icon="more-vert" tooltip={t('general.more_options')} title={t('general.more_options')}>
      <DropdownSection>
        <DropdownSectionTitle>{t('live_battle.options.section_title_one')}</DropdownSectionTitle>
        <MenuEntry
          iconName="skip"
          title={t('live_battle.settings.skip_question')}
          onClick={() => dispatch(skipBattleQuestion(room.code))}
        />
      </DropdownSection>
      <DropdownSection>
        <DropdownSectionTitle>{t('live_battle.options.section_title_second')}</DropdownSectionTitle>
        <MenuEntry
          iconName={room.locked ? 'lock-open' : 'lock-closed'}
          title={t(room.locked ? 'live_battle.settings.unlock_room' : 'live_battle.settings.lock_room')}
          onClick={() => dispatch(toggleRoomSettingsModal({ open: true }))}
        />
        <MenuEntry iconName="close" title={t('live_battle.settings.close_room_btn')} onClick={quit('host')} />
      </DropdownSection>
    </IconMenu>
  );
}
