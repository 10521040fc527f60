/*
 * Leads the user through streak and freeze before the results, with the button and the Enter key
 * both calling goOn. The step on screen is derived on each render from the record and from the one
 * last marked as seen, so no step counter has to be reset. With both parts the way is streak,
 * freeze, results; with one part it goes from there straight to the results. With neither, nothing
 * is drawn and an effect moves on by itself.
 */
import { memo, useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import type { ExerciseStreak } from '../../practice/records.ts';
import { useKeyPress } from '../../practice/shared/bars/answerKeys.ts';
import { BarButton } from '../../practice/shared/bars/BarButtons.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { Confetti } from '../../ui/celebration/Confetti.tsx';
import { toggleStreaksModal } from '../actions.ts';
import { StreakAnimation } from './StreakAnimation.tsx';
import { getFlameStage, getFreezeContext, getFreezeStage } from './streakStages.ts';
import { WeekBlock } from './WeekBlock.tsx';
import './streaksExerciseCard.css';

interface Props {
  data: ExerciseStreak;
  goToResultPage: () => void;
}

/** After the last answer: first the streak, then what is missing for this week's freeze, then the results. */
export const StreaksExerciseCard = memo(function StreaksExerciseCard({ data, goToResultPage }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { streak_data: streak } = data;
  // A freeze takes part only if there is a text for it. After three days without has_earned_freeze
  // the context is undefined, so `freeze` is falsy too and its step is left out.
  const freezeContext = data.freeze_data && getFreezeContext(data.freeze_data);
  const freeze = freezeContext && data.freeze_data;
  // The record whose streak has been seen. A new record begins with its streak again.
  const [seen, setSeen] = useState<ExerciseStreak>();
  // Remembers the record, not a boolean: the confetti does not start again for the same one, yet a
  // new record can have its own.
  const [celebrated, setCelebrated] = useState<ExerciseStreak>();
  // Without a streak the freeze comes first at once. With one it waits until this very object has
  // been seen; a copy with equal content would begin with the streak again.
  const isFreeze = Boolean(freeze && (!streak || seen === data));
  const type = isFreeze ? 'freeze' : streak && 'streak';
  // With both parts, the first call marks the record as seen, which turns isFreeze true; the
  // second call then finds isFreeze set and goes to the results.
  const goOn = () => (freeze && !isFreeze ? setSeen(data) : goToResultPage());
  useKeyPress('Enter', goOn);
  const isSilent = !type;
  // Navigation has to wait for an effect, since rendering must stay free of side effects. The
  // function is a dependency, so the parent should keep it the same between renders.
  useEffect(() => {
    if (isSilent) goToResultPage();
  }, [isSilent, goToResultPage]);
  if (isSilent) return null;
  return (
    <section className="exercise-streaks">
      <div className="exercise-streaks-img">
        <StreakAnimation
          type={type}
          stage={freeze && isFreeze ? getFreezeStage(freeze) : getFlameStage(streak?.streak_count)}
        />
      </div>
      <div className="exercise-streaks-text" aria-live="polite">
        {freezeContext && isFreeze ? <FreezeText context={freezeContext} /> : streak && <StreakText streak={streak} />}
      </div>
      {freeze && isFreeze && <WeekBlock week={freeze.weekdays_played} currentDayIndex={freeze.current_weekday} />}
      <div className="exercise-streaks-buttons">
        <BarButton title={t('components.streaks_card.btn_next')} onClick={goOn} />
        <Button
          type="link"
          color="purple"
          btnType="button"
          title={t('components.streaks_card.details_btn', { context: type })}
          tabIndex={0}
          onClick={() => dispatch(toggleStreaksModal({ open: true, type }))}
        />
      </div>
      <Confetti
        classname="fixed"
        confettiShow={Boolean(isFreeze && freeze?.has_earned_freeze && celebrated !== data)}
        setConfettiShow={(isShown) => !isShown && setCelebrated(data)}
      />
    </section>
  );
});

function StreakText({ streak }: { streak: NonNullable<ExerciseStreak['streak_data']> }) {
  const { t } = useTranslation();
  const context = streak.has_started_streak ? 'start' : 'continue';
  return (
    <>
      <h1 className="exercise-streaks-title">
        {t('components.streaks_card.streak_title', { context, count: streak.streak_count })}
      </h1>
      <p className="exercise-streaks-desc">{t('components.streaks_card.streak_description', { context })}</p>
    </>
  );
}

function FreezeText({ context }: { context: '1' | '2' | 'done' }) {
  const { t } = useTranslation();
  return (
    <>
      <h1 className="exercise-streaks-title">{t('components.streaks_card.freeze_title', { context })}</h1>
      <p className="exercise-streaks-desc">{t('components.streaks_card.freeze_description', { context })}</p>
    </>
  );
}
