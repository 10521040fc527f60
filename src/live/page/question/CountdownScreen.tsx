/*
 * Counts down on the screen before the game's first question, with a title that changes as the
 * number falls. The starting number comes from `incomingData`, and `useCountdown` lowers it
 * locally, once a second. Reaching 0 triggers nothing here: the next screen has to come from
 * outside.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { PageMain } from '../../../ui/page/PageMain.tsx';
import { floatingRectanglesIcon } from '../../../ui/pictures/illustrations.ts';
import { selectBattleRoom } from '../../room/selectors.ts';
import { LiveHeader } from '../frame/LiveHeader.tsx';
import type { ScreenProps } from '../screenProps.ts';
import './countdown.css';

/** "Ready? Set, go!" before the first question. */
export function CountdownScreen({ incomingData }: ScreenProps) {
  // Without `seconds_count` the countdown stands at 0 and shows the last title at once.
  const { seconds_count: seconds = 0, participants_count, participants } = incomingData;
  const { t } = useTranslation();
  const room = useSelector(selectBattleRoom);
  const count = useCountdown(seconds);
  // From 5 seconds, the title is "ready" at 5 and 4, "steady" at 3 and 2, and "go" at 1 and 0.
  const title = count > 3 ? 'title_ready' : count > 1 ? 'title_steady' : 'title_go';
  return (
    <PageMain className="page-wrap live-page content-center countdown-page">
      <LiveHeader
        type={room?.host ? 'host' : 'user'}
        title={room?.title}
        players={participants_count ?? participants?.length}
        battleInProgress
      />
      <div className="live-content">
        <img className="countdown-picture hide-xs" src={floatingRectanglesIcon} alt="" />
        <div className="countdown" role="status">
          <h2 className="live-big-title">{t(`live_battle.countdown_page.${title}`)}</h2>
          {/* The key lets every number grow in. */}
          <span key={count} className="countdown-number">
            {count}
          </span>
        </div>
      </div>
    </PageMain>
  );
}

function useCountdown(seconds: number) {
  const [count, setCount] = useState(seconds);
  useEffect(() => {
    // The initial state counts only for the first render, so a changed `seconds` has to be set
    // here.
    setCount(seconds);
    // The timer runs until the screen goes or `seconds` changes; without the lower limit the
    // number would turn negative.
    const timer = setInterval(() => setCount((left) => Math.max(0, left - 1)), 1000);
    return () => clearInterval(timer);
  }, [seconds]);
  return count;
}
