/*
 * Shows the achievement dialog from its slice. The opener dispatches `toggleAchievementsModal`
 * with an id and a name, the effect here requests the rest, and the answer is merged into the same
 * `data`. Only then does `chooseButtons` decide on the buttons, whose names serve both as keys of
 * their texts and as keys of the handlers from `useButtons`.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { getAchievementsSuccess, getPublicProfileInfoSuccess } from '../../accounts/profile/actions.ts';
import type { WithPublicProfile } from '../../accounts/profile/selectors.ts';
import { selectPublicProfile } from '../../accounts/profile/selectors.ts';
import { navigate } from '../../core/addresses/navigation.ts';
import { formatDay } from '../../core/dates/dates.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { Modal } from '../../ui/kit/overlays/modal/Modal.tsx';
import { toggleAchievementsModal } from '../actions.ts';
import { AchievementSoundButton } from './AchievementSoundButton.tsx';
import { clearAchievementModalState, getAchievement, highlightAchievement } from './actions.ts';
import { type ButtonName, chooseButtons } from './chooseButtons.ts';
import { markHighlighted } from './markHighlighted.ts';
import { selectAchievementsModal } from './reducer.ts';
import './achievementsModal.css';

/** One achievement: what it is for, and when it was earned. Its owner can feature it on the profile. */
export default function AchievementsModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { open, loading, data } = useSelector(selectAchievementsModal);
  const { title = '', image_url = '', description, earned_at } = data ?? {};
  const { id, username } = data ?? {};
  // Runs again when the dialog opens or another id or name arrives. The answer to the request
  // changes `data` too, but as long as id and name stay the same, it starts no further request.
  useEffect(() => {
    // Also when the message about the next achievement is clicked, which lies above this dialog.
    if (open && id) dispatch(getAchievement(username, id));
  }, [dispatch, open, id, username]);
  const close = () => dispatch(toggleAchievementsModal({ open: false }));
  const act = useButtons(close);
  // No buttons until the answer is there: what the opener passes does not say whether the
  // achievement is the viewer's own or already featured, so a choice made from it could be wrong.
  const { primary, secondary } = loading || !data ? {} : chooseButtons(data);
  return (
    <Modal
      type="image"
      className={joinClasses('achievements-modal', earned_at && 'earned')}
      isOpen={open}
      imgModalUrl={image_url}
      title={title}
      showSubmit={Boolean(primary)}
      submitBtnTitle={primary && t(`modals.achievement_modal.${primary}`)}
      submitBtnIcon={primary === 'highlight_btn' ? 'star-outline' : undefined}
      onSubmitClick={() => primary && act[primary]()}
      showCancel={Boolean(secondary)}
      cancelBtnTitle={secondary && t(`modals.achievement_modal.${secondary}`)}
      onCancelClick={() => secondary && act[secondary]()}
      onClose={close}
      clearState={() => dispatch(clearAchievementModalState())}
    >
      {loading ? (
        <Skeleton type="desc" />
      ) : (
        <>
          <AchievementSoundButton key={image_url} imageUrl={image_url} />
          <p className="achievement-description">{description}</p>
          {earned_at && (
            <p className="achievement-earned">
              <Icon name="check" />
              {t('modals.achievement_modal.earned_at', { date: formatDay(earned_at, 'year') })}
            </p>
          )}
        </>
      )}
    </Modal>
  );
}

/**
 * Gives a handler for each button name. The `Record` type makes the compiler ask for one here
 * whenever `ButtonName` grows.
 */
function useButtons(close: () => void): Record<ButtonName, () => void> {
  const dispatch = useDispatch();
  const store = useStore<WithPublicProfile>();
  const { data } = useSelector(selectAchievementsModal);
  /** The profile shows the new highlight without asking again. */
  const updateProfile = () => {
    // Opened from anywhere but the profile overview, the dialog leaves the profile slice as it is.
    if (!data?.fromOverview) return;
    // Runs after the server has accepted the change, so the profile is read from the store at that
    // moment, not at the last render. `data` is still that of the click, even if the dialog shows
    // another achievement by now.
    const { achievements, userInfo } = markHighlighted(selectPublicProfile(store.getState()), data);
    dispatch(getAchievementsSuccess(achievements));
    dispatch(getPublicProfileInfoSuccess(userInfo));
  };
  return {
    // Does not close the dialog itself: the reducer does so on success, and after a failure it
    // stays open for another try.
    highlight_btn: () => data?.id && dispatch(highlightAchievement(data.id, data.title ?? '', updateProfile)),
    see_all_achievements_btn: () => {
      // The name must stay one part of the path: 'a/b' becomes 'a%2Fb'.
      navigate(`/${encodeURIComponent(data?.username ?? '')}/achievements`);
      close();
    },
    cancel_btn: close,
  };
}
