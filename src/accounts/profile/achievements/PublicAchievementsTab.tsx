/*
 * Loads a user's achievements and shows them by category, with a hint above them on the viewer's
 * own profile. The request goes out on mount and for each new username. Unlike the tabs for lists
 * and folders, this one clears nothing when it is left.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { BRAND_NAME } from '../../../core/settings.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Skeleton } from '../../../ui/kit/base/Skeleton.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { getAchievements } from '../actions.ts';
import { selectPublicProfile } from '../selectors.ts';
import { AchievementRows } from './AchievementRows.tsx';
import './publicAchievements.css';

export function PublicAchievementsTab({ username }: { username: string }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // The store keeps the former achievements until new ones arrive, so the skeleton has to go by
  // the loading flag and not by an empty array.
  const { loadingAchievements, achievements, userInfo } = useSelector(selectPublicProfile);
  useEffect(() => {
    dispatch(getAchievements(username));
  }, [username, dispatch]);
  return (
    <>
      <HelmetWrapper titleContent={`${userInfo.first_name} | ${BRAND_NAME}`} />
      {loadingAchievements ? (
        <Skeleton className="achievements-skeleton" />
      ) : (
        <>
          {userInfo.is_own_profile && (
            <p className="achievements-hint">{t('public_profile.achievements.description')}</p>
          )}
          {achievements.map((category) => (
            <AchievementRows key={category.title} category={category} username={username} />
          ))}
        </>
      )}
    </>
  );
}
