/*
 * Shows the streak's week count on a button and, while that is open, a small dialog with the
 * current week. StreaksBar holds the open state and asks for the details on opening; Week and
 * Blocks read the answer from the store instead of getting it through props. The number on the
 * button comes from the streak prop and the one in the dialog from the store, so the two have
 * separate sources. A click on a block opens the explaining dialog through the store and leaves
 * this one open.
 */
import { type MouseEvent, memo, useLayoutEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { UserData } from '../../core/records.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { SkeletonList } from '../../ui/kit/base/SkeletonList.tsx';
import { useDialogFocus } from '../../ui/kit/overlays/focus.ts';
import { useLayer } from '../../ui/kit/overlays/layers.ts';
import { getStreaksInfo, toggleStreaksModal } from '../actions.ts';
import type { WithStreaks } from '../bar/reducer.ts';
import { selectStreaks } from '../bar/reducer.ts';
import { WeekBlock } from './WeekBlock.tsx';
import './streaksBar.css';

interface Props {
  streak: NonNullable<UserData['streak']>;
  className?: string;
}

/** The user's streak in weeks. A click shows the current week. */
export const StreaksBar = memo(function StreaksBar({ streak, className }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // Selects a boolean, not the record, so that fresh data in place of old data does not render the
  // bar again.
  const hasData = useSelector((state: WithStreaks) => selectStreaks(state).data !== null);
  const [isOpen, setIsOpen] = useState(false);
  const bar = useRef<HTMLDivElement>(null);
  useLayer(isOpen, {
    onEscape: () => setIsOpen(false),
    // A click in the dialog that explains the streak must not close this one below it.
    onPress: ({ target }, isTopmost) => {
      // Presses inside the bar, its own button included, are left alone: if such a press closed
      // the dialog first, the click that follows would find it closed and open it again.
      if (isTopmost && !bar.current?.contains(target as Node)) setIsOpen(false);
    },
  });
  const weeks = String(streak.count ?? 0);
  const toggle = ({ detail }: MouseEvent) => {
    // The second click of a double click has detail 2 and is dropped, or it would undo the first.
    // A click made with the keyboard has detail 0 and passes.
    if (detail > 1) return;
    if (!isOpen) dispatch(getStreaksInfo(hasData));
    setIsOpen(!isOpen);
  };
  return (
    <div ref={bar} className={joinClasses('streaks-bar', className)}>
      <Button
        type="link"
        btnType="button"
        color="white-bg"
        iconName="fire"
        title={weeks}
        aria-label={`${t('components.streaks_bar.label_series')}: ${weeks}`}
        className={joinClasses('streaks-bar-btn', streak.is_active && 'in-progress')}
        active={isOpen}
        tabIndex={0}
        onClick={toggle}
      />
      {isOpen && <Week />}
    </div>
  );
});

/**
 * Pixels, as the first value of the dialog's `right` style. Week's layout effect may replace it
 * before the browser paints.
 */
const distanceToBar = -16;

function Week() {
  const { t } = useTranslation();
  const { data, loading } = useSelector(selectStreaks);
  const body = useRef<HTMLDivElement>(null);
  // On a phone it would stick out at the left. There it is aligned with the right edge of the window.
  useLayoutEffect(() => {
    const bar = body.current?.parentElement;
    if (!body.current || !bar) return;
    // Example: in a window 375 wide with the bar ending at 355, the gap is 20. A dialog that
    // starts at 12 is closer to the left edge than that, so `right` becomes -20px. Later renders
    // leave this value alone, because the style prop still says -16 and React writes only what has
    // changed in it.
    const gap = window.innerWidth - bar.getBoundingClientRect().right;
    if (body.current.getBoundingClientRect().left <= gap) body.current.style.right = `${-gap}px`;
  }, []);
  useDialogFocus(body, true);
  return (
    <div
      ref={body}
      className="streaks-bar-body active"
      style={{ right: distanceToBar }}
      role="dialog"
      aria-label={t('components.streaks_bar.label_series')}
      tabIndex={-1}
    >
      <div className="streaks-bar-blocks">
        {loading ? <SkeletonList count={2} className="streaks-bar-block" /> : <Blocks />}
      </div>
      <WeekBlock week={data?.weekdays_played} currentDayIndex={data?.current_weekday} loading={loading} />
      {loading ? <Skeleton type="desc" /> : <p className="streaks-bar-desc">{data?.hint}</p>}
    </div>
  );
}

/** The streak, and the freezes that save it in a week without practice. */
function Blocks() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const info = useSelector((state: WithStreaks) => selectStreaks(state).data);
  // Without data both are undefined: the line of weeks then stays empty, and the label of the
  // freezes is counted with 0. A streak of 0 weeks is still written out, as the test is for null
  // and not for a falsy value.
  const { streak_count: weeks, freezes_count: freezes } = info ?? {};
  return (
    <>
      <button
        type="button"
        className={joinClasses('streaks-bar-block', 'series', info?.streak_is_active && 'active')}
        onClick={() => dispatch(toggleStreaksModal({ open: true, type: 'streak' }))}
      >
        <Icon name="fire" />
        <strong>{weeks != null && `${weeks} ${t('general.week', { count: weeks })}`}</strong>
        <span>{t('components.streaks_bar.label_series')}</span>
      </button>
      <button
        type="button"
        className={joinClasses('streaks-bar-block', 'freezers', info?.freeze_is_active && 'active')}
        onClick={() => dispatch(toggleStreaksModal({ open: true, type: 'freeze' }))}
      >
        <Icon name="snowflake" />
        <strong>{freezes}</strong>
        <span>{t('components.streaks_bar.label_freezers', { count: freezes ?? 0 })}</span>
      </button>
    </>
  );
}
