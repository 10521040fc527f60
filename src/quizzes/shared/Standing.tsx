import { useDispatch } from 'react-redux';
import { toggleAchievementsModal } from '../../streaks/actions.ts';
import type { QnaUser } from '../records.ts';

/** In which grade the author is, and what they are proud of; each with " · " behind it. */
export function Standing({
  user: { grade_display, highlighted_achievement: achievement, username },
}: {
  user: QnaUser;
}) {
  const dispatch = useDispatch();
  return (
    <>
      {grade_display && `${grade_display} · `}
      {achievement && (
        <>
          <button
            type="button"
            className="achievement-link"
            onClick={() => dispatch(toggleAchievementsModal({ open: true, data: { id: achievement.id, username } }))}
          >
            {achievement.title}
          </button>
          {' · '}
        </>
      )}
    </>
  );
}
