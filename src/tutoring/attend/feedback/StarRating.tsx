import { useState } from 'react';
import { Icon } from '../../../ui/kit/base/Icon.tsx';

interface StarRatingProps {
  question: string;
  /** How many stars are chosen. */
  value: number;
  /** Called with the number as text. */
  onChange: (value: string) => void;
  length?: number;
}

/** A question that is answered with stars. Under the pointer they show what a click would choose. */
export function StarRating({ question, value, onChange, length = 5 }: StarRatingProps) {
  const [hovered, setHovered] = useState(0);
  const shown = hovered || value;
  const stars = Array.from({ length }, (_, index) => index + 1);
  return (
    <fieldset className="stars-wrapper">
      <legend>{question}</legend>
      <div className="stars" onPointerLeave={() => setHovered(0)}>
        {stars.map((star) => (
          <label
            key={star}
            className="star-item"
            onPointerEnter={({ pointerType }) => pointerType === 'mouse' && setHovered(star)}
          >
            <input
              type="radio"
              name="rating"
              className="star-item-input"
              aria-label={`${star}/${length}`}
              checked={star === value}
              onChange={() => onChange(String(star))}
            />
            <Icon name={star <= shown ? 'star' : 'star-outline'} />
          </label>
        ))}
      </div>
    </fieldset>
  );
}
