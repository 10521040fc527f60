/*
 * Shows one category of achievements as cards, cut into rows to suit the device and the window's
 * width. In a category with a series, later rows without progress stay hidden until the user
 * expands it. Each card opens the achievements modal with its own id and the name of the profile's
 * user.
 */
import { useDispatch } from 'react-redux';
import { useKept } from '../../../core/addresses/kept.ts';
import { useIsMobile, useIsNarrowerThan } from '../../../core/device/platform.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import type { Achievement, AchievementCategory } from '../../../streaks/achievements/records.ts';
import { toggleAchievementsModal } from '../../../streaks/actions.ts';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Label } from '../../../ui/kit/base/Label.tsx';
import { ProgressBar } from '../../../ui/kit/display/ProgressBar.tsx';
import { cutIntoRows, isRowStarted } from './achievementRows.ts';

/** One category. Of a series, the rows that are still far away show on demand. */
export function AchievementRows({ category, username }: { category: AchievementCategory; username: string }) {
  const { t } = useTranslation();
  const { title, achievements } = category;
  const isMobile = useIsMobile();
  const isNarrow = useIsNarrowerThan(1200);
  // Eight achievements give four rows of 2 on a mobile device, two rows of 4 in a narrow window,
  // and rows of 6 and 2 in a wide one. The mobile check comes first because such a device is
  // usually narrower than 1200 as well.
  const rows = cutIntoRows(achievements, isMobile ? 2 : isNarrow ? 4 : 6);
  // A single achievement with a parent makes the whole category count as a series.
  const isSeries = achievements.some(({ parent_achievement_id }) => parent_achievement_id);
  const [isExpanded, setIsExpanded] = useKept(title, false);
  // Each row is judged by itself: if only rows 0 and 2 of a series have progress, row 1 alone
  // waits for the button. The rows serve just this choice and are joined into one list again
  // below.
  const shown = rows.filter((row, index) => index === 0 || !isSeries || isExpanded || isRowStarted(row));
  // There is no button for a single row or when all rows have progress, as nothing is hidden then.
  const isCollapsible = isSeries && rows.length > 1 && !rows.every(isRowStarted);
  return (
    <section className="achievement-category">
      <h2>{title}</h2>
      <ul>
        {shown.flat().map((achievement) => (
          <li key={achievement.id}>
            <AchievementCard achievement={achievement} username={username} />
          </li>
        ))}
      </ul>
      {isCollapsible && (
        <Button
          type="link"
          btnType="button"
          color="purple"
          tabIndex={0}
          iconName={isExpanded ? 'expand-less' : 'expand-more'}
          title={t(`public_profile.achievements.show_btn_${isExpanded ? 'less' : 'more'}`)}
          onClick={() => setIsExpanded(!isExpanded)}
        />
      )}
    </section>
  );
}

function AchievementCard({ achievement, username }: { achievement: Achievement; username: string }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // The bar is only for progress under way: 40 shows it, while 0, 100 and a missing value don't.
  const { id, title, description, image_url, highlighted, progress_percentage = 0 } = achievement;
  return (
    <button
      type="button"
      className="achievement-card"
      onClick={() => dispatch(toggleAchievementsModal({ open: true, data: { id, username, fromOverview: true } }))}
    >
      {image_url && <img src={image_url} alt="" loading="lazy" />}
      <strong>{title}</strong>
      <span className="achievement-text">{description}</span>
      {highlighted && <Label title={t('general.highlighted')} />}
      {progress_percentage > 0 && progress_percentage < 100 && (
        <ProgressBar value={progress_percentage} aria-label={title} />
      )}
    </button>
  );
}
