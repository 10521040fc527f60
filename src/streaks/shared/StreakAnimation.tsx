import type { AnimationItem } from 'lottie-web';
import { useEffect, useRef } from 'react';

export type StreakCardType = 'streak' | 'freeze';

interface Stage {
  load: () => Promise<{ default: object }>;
  /** Where every pass but the first begins, counted from the first frame. */
  loopFrame?: number;
}
const stages: Record<StreakCardType, readonly Stage[]> = {
  streak: [
    { load: () => import('./animations/flame_1.json') },
    { load: () => import('./animations/flame_2.json') },
    { load: () => import('./animations/flame_3.json') },
  ],
  freeze: [
    { load: () => import('./animations/freeze_1.json') },
    { load: () => import('./animations/freeze_2.json'), loopFrame: 80 },
    { load: () => import('./animations/freeze_3.json'), loopFrame: 85 },
  ],
};

interface Props {
  type: StreakCardType;
  /** 1 to 3. For any other number, what is shown stays. */
  stage?: number;
}

/** The flame, or the bird in its ice, as far as the learner has come. */
export function StreakAnimation({ type, stage = 1 }: Props) {
  const box = useRef<HTMLDivElement>(null);
  const shown = useRef<AnimationItem>(undefined);
  useEffect(() => {
    // All stages of the card load together: the next one may be wanted at once.
    const files = stages[type].map(({ load }) => load());
    void Promise.allSettled(files);
    let isReplaced = false;
    Promise.all([loadPlayer(), files[stage - 1]]).then(
      ([player, file]) => {
        if (!file || isReplaced || !box.current) return;
        shown.current?.destroy();
        shown.current = play(player, box.current, file.default, stages[type][stage - 1]?.loopFrame);
      },
      // The card says everything without its picture, too.
      () => {},
    );
    return () => {
      isReplaced = true;
    };
  }, [type, stage]);
  useEffect(() => () => shown.current?.destroy(), []);
  return <div ref={box} className="lottie-animation" aria-hidden="true" />;
}

const loadPlayer = async () => (await import('lottie-web/build/player/lottie_light')).default;

function play(
  player: Awaited<ReturnType<typeof loadPlayer>>,
  container: Element,
  animationData: object,
  loopFrame = 0,
) {
  const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;
  const animation = player.loadAnimation({
    container,
    renderer: 'svg',
    loop: false,
    autoplay: !isStill,
    // The player writes into its data, which the next card needs again.
    animationData: structuredClone(animationData),
  });
  if (isStill) animation.goToAndStop(animation.totalFrames - 1, true);
  animation.addEventListener('complete', () => animation.goToAndPlay(loopFrame, true));
  return animation;
}
