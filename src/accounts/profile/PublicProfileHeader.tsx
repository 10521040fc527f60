/*
 * Shows the top of a profile page: the avatar, the name and one line about the user's standing.
 * The profile comes from the store, but the page decides when it counts as loading and passes that
 * in; skeletons then take the place of data that may still belong to the profile shown before. The
 * line about the standing depends on the viewer's rights as well as on the profile, and may open
 * the achievements modal.
 */
import { useDispatch, useSelector } from 'react-redux';
import { BRAND_NAME } from '../../core/settings.ts';
import { truncateText } from '../../core/text/titles.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { selectUser } from '../../core/user/selectors.ts';
import { toggleAchievementsModal } from '../../streaks/actions.ts';
import { CustomLink } from '../../ui/buttons/CustomLink.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { Avatar } from '../../ui/kit/display/Avatar.tsx';
import { BackButton } from '../../ui/page/BackButton.tsx';
import { selectPublicProfile } from './selectors.ts';

/** From here on, large letters would fill a phone's window. */
const longNameLength = 30;

export function PublicProfileHeader({ isLoading, username }: { isLoading: boolean; username: string }) {
  // The class for long names goes by the full first name, before it is truncated: 30 characters
  // set it, 29 don't.
  const { userInfo } = useSelector(selectPublicProfile);
  // The profile starts out as an empty object, so the image may be missing; the fallback then
  // yields three undefined values instead of an exception.
  const { image_url, profile_letter, profile_color } = userInfo.profile_image ?? {};
  return (
    <header className="profile-header">
      <BackButton />
      {isLoading ? (
        <>
          <Skeleton type="circle" className="profile-avatar-skeleton" />
          <div className="profile-texts">
            <Skeleton type="title" />
            <Skeleton type="desc" />
          </div>
        </>
      ) : (
        <>
          <Avatar size="medium" image={image_url} letter={profile_letter} backgroundColor={profile_color} />
          <div className="profile-texts">
            <h1 className={joinClasses((userInfo.first_name ?? '').length >= longNameLength && 'long')}>
              {truncateText(userInfo.first_name)}
            </h1>
            <p>
              <Standing username={username} />
            </p>
          </div>
        </>
      )}
    </header>
  );
}

/** One line: a tutor is one, others have a grade, and what they are proud of or their rank in the community. */
function Standing({ username }: { username: string }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // This is the viewer's right, not that of the profile's user: without access to the community,
  // the viewer sees neither the rank nor its link.
  const { can_access_qna } = useSelector(selectUser);
  const { userInfo } = useSelector(selectPublicProfile);
  const { tutor, formatted_grade, highlighted_achievement, qna_rank_and_points_display } = userInfo;
  // For a tutor the line ends here; grade, achievement and rank are left out.
  if (tutor) return t('public_profile.tutor_title', { brandName: BRAND_NAME });
  // The rank shows only if no achievement is highlighted. The dot stands only between two parts:
  // the grade "7" and the rank "#5" give "7 · #5", the rank alone gives "#5".
  const rank = can_access_qna && qna_rank_and_points_display;
  return (
    <>
      {formatted_grade}
      {formatted_grade && (highlighted_achievement || rank) && ' · '}
      {highlighted_achievement ? (
        <button
          type="button"
          className="profile-link"
          onClick={() =>
            dispatch(
              toggleAchievementsModal({
                open: true,
                data: { id: highlighted_achievement.id, username, fromOverview: true },
              }),
            )
          }
        >
          {highlighted_achievement.title}
        </button>
      ) : (
        rank && (
          <CustomLink to="/questions/how-it-works" className="profile-link">
            {rank}
          </CustomLink>
        )
      )}
    </>
  );
}
