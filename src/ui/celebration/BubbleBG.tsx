import { memo, useEffect, useRef } from 'react';
import './bubbles.css';

const bubblesPerRow = 11;
const places = Array.from({ length: bubblesPerRow }, (_, index) => index);

/** A purple background on which bubbles grow in and drift. */
export const BubbleBG = memo(function BubbleBG() {
  const background = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
    const circles = [...(background.current?.querySelectorAll('.circle') ?? [])];
    // Most lie outside of a phone's window, and whatever moves makes each frame of the page longer.
    const sight = new IntersectionObserver((entries) => {
      for (const { target, isIntersecting } of entries) {
        if (!isIntersecting) continue;
        sight.unobserve(target);
        enliven(target, circles.indexOf(target));
      }
    });
    for (const circle of circles) sight.observe(circle);
    return () => sight.disconnect();
  }, []);
  return (
    <div ref={background} className="bg" aria-hidden="true">
      {places.map((row) => (
        <div key={row} className="circle-row">
          {places.map((column) => (
            <div key={column} className="circle" />
          ))}
        </div>
      ))}
    </div>
  );
});

/**
 * The delays are fixed for each bubble, and different enough from its neighbours' that they never move together. This is not
 * in CSS: there each round of each bubble is an event, which keeps a slow phone busy all the time.
 */
function enliven(circle: Element, bubble: number) {
  circle.animate(
    { opacity: [1, 1, 1], scale: [0, 1.3, 1], offset: [0, 0.7, 1], easing: 'ease' },
    { duration: 800, delay: (34 + bubble * 211) % 501, fill: 'both' },
  );
  circle.animate(
    {
      translate: ['0 0', '10px 5px', '-15px -10px', '-10px 5px', '15px -10px', '-15px -10px', '10px 5px', '0 0'],
      offset: [0, 0.15, 0.3, 0.45, 0.6, 0.75, 0.9, 1],
    },
    { duration: 4000, delay: ((3458 + bubble * 1733) % 4001) - 2000, iterations: Number.POSITIVE_INFINITY },
  );
}
