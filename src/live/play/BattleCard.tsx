import { type ReactNode, useRef } from 'react';
import { StageCard } from '../../practice/shared/stage/Stage.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { useLargestZoom } from './useLargestZoom.ts';
import './battleCard.css';

interface Props {
  /** The viewer plays. A host who does not shows the question to the whole room. */
  canAnswer: boolean;
  /** The host looks at the question once more, in a dialog. */
  isHostResult: boolean;
  question?: ReactNode;
  /** There is room for large letters. */
  isBrief?: boolean;
  children: ReactNode;
  /** Only for those who play. */
  bar: ReactNode;
}

/** The card of a question, large where a room full of people reads it. */
export function BattleCard({ canAnswer, isHostResult, question, isBrief, children, bar }: Props) {
  const card = useRef<HTMLDivElement>(null);
  useLargestZoom(card, !canAnswer && !isHostResult);
  if (isHostResult)
    return (
      <div className="battle-question host-results">
        {question}
        {children}
      </div>
    );
  return (
    <StageCard
      ref={card}
      isArriving
      className={joinClasses('battle-question', !canAnswer && 'host', isBrief && 'brief')}
      question={question}
      bar={canAnswer && bar}
    >
      {children}
    </StageCard>
  );
}
