/*
 * Shows confetti for as long as the parent says so. The parent owns `confettiShow`; this component
 * only asks it to set the flag back, after the last piece or at once when the system prefers
 * reduced motion.
 */
import { memo, useEffect } from 'react';
import { CONFETTI_COLORS } from '../../core/constants.ts';
import { lazyExtra } from '../../core/lazy.tsx';
import { joinClasses } from '../kit/base/joinClasses.ts';

const Particles = lazyExtra(() => import('react-confetti'));

interface ConfettiProps {
  classname?: string;
  confettiShow: boolean;
  /** Called with false when the last piece has gone. */
  setConfettiShow: (isShown: boolean) => void;
}

/** One burst of confetti over the whole window. */
export const Confetti = memo(function Confetti({ classname, confettiShow, setConfettiShow }: ConfettiProps) {
  const isUnwanted = confettiShow && matchMedia('(prefers-reduced-motion: reduce)').matches;
  // Under reduced motion no particles are drawn that could report their end, so without this
  // effect the parent's flag would stay true.
  useEffect(() => {
    if (isUnwanted) setConfettiShow(false);
  }, [isUnwanted, setConfettiShow]);
  if (!confettiShow || isUnwanted) return null;
  // The width also sets the number of pieces: 1800 px give 400, and from 900 px downwards the
  // minimum of 200 holds.
  const { innerWidth, innerHeight } = window;
  return (
    <Particles
      className={joinClasses('confetti', classname)}
      style={{ position: 'fixed', zIndex: 1100 }}
      width={innerWidth}
      height={innerHeight}
      confettiSource={{ x: 0, y: 0, w: innerWidth, h: innerHeight }}
      numberOfPieces={countPieces(innerWidth)}
      colors={CONFETTI_COLORS}
      gravity={0.04}
      friction={1}
      tweenDuration={3000}
      recycle={false}
      onConfettiComplete={() => setConfettiShow(false)}
    />
  );
});

/** A piece for every 4.5 px of the window's width. */
const countPieces = (width: number) => Math.max(200, Math.round(width / 4.5));
