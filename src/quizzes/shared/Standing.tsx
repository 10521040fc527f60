import { useDispatch } from 'react-redux';
import { toggleAchievementsModal } from '../../streaks/actions.ts';
import type { QnaUser } from '../records.ts';

/** What the author is proud of, with " · " around it as given. */
export function AchievementLink({ user: { highlighted_achievement: achievement, username } }: { user: QnaUser }) {
  const dispatch = useDispatch();
  if (!achievement) return null;
  const open = () => dispatch(toggleAchievementsModal({ open: true, data: { id: achievement.id, username } }));
  return (
    <button type="button" className="achievement-link" onClick={open}>
      {achievement.title}
    </button>
  );
}
