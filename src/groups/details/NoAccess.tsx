/*
 * Shows one of three cards to somebody without access: invited, waiting for an answer, or neither.
 * The viewer's rights choose the card and the buttons that work on it. A press dispatches the
 * matching action and is remembered with the group's status of that moment, which blocks further
 * presses until the status changes or the request fails.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { truncateText } from '../../core/text/titles.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import { missionIcon } from '../../ui/pictures/illustrations.ts';
import { acceptInvitation, declineInvitation, joinGroup, retractInvitation } from '../overview/actions.ts';
import { selectGroupPage } from './reducer.ts';
import { useGroupRights } from './useGroupRights.ts';

/**
 * Doubles as the mark of which button was pressed: the action creators are compared by identity.
 */
type Answer = typeof joinGroup | typeof acceptInvitation;

/** What somebody outside the group sees in place of its tabs: how they stand to it, and what they can do about that. */
export function NoAccess() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { id: groupId, status, creator, institute } = useSelector(selectGroupPage).groupDetails;
  const rights = useGroupRights();
  /** Under way until the group comes with another status. */
  const [answered, setAnswered] = useState<{ status: typeof status; create: Answer }>();
  // Until the group has loaded there is no id to act on. The hooks stand above this return because
  // React needs them in the same order on each drawing.
  if (groupId === undefined) return null;

  // An answer counts only while the status is the one it was given under. When the group arrives
  // with another, the comparison fails and the buttons are free again, with no need to reset
  // `answered`.
  const underWay = answered?.status === status ? answered?.create : undefined;
  const act = (create: Answer) => () => {
    // One answer at a time: while joining is under way, for instance, a press on declining does
    // nothing, though only the pressed button shows that it is loading.
    if (underWay) return;
    setAnswered({ status, create });
    // After a failure the status stays the same, so the answer has to be forgotten here or the
    // buttons would stay blocked.
    const errorCallback = () => setAnswered(undefined);
    dispatch(create({ groupId, navigatedFromGroupDetails: true, errorCallback }));
  };
  const offer = (create: Answer) => ({ handleOnClick: act(create), btnLoading: underWay === create });
  const offerBeside = (create: Answer) => ({
    showExtraBtn: true,
    extraBtnIcon: 'icon-trash-can',
    extraBtnOnClick: act(create),
    extraBtnLoading: underWay === create,
  });
  // Being invited is asked first, then having requested; the general card is for whoever has
  // neither right. Declining can be offered without accepting, in which case the main button gets
  // no handler.
  if (rights.has('declineInvitation'))
    return (
      <EmptyState
        image={missionIcon}
        title={t('group_details.empty_state.invited.title', { groupOwner: truncateText(creator?.name) })}
        description={t('group_details.empty_state.invited.desc')}
        btnTitle={t('group_details.empty_state.invited.btn_title')}
        hideIcon
        {...(rights.has('acceptInvitation') && offer(acceptInvitation))}
        extraBtnTitle={t('group_details.empty_state.invited.extra_btn')}
        {...offerBeside(declineInvitation)}
      />
    );
  if (rights.has('retractRequest'))
    return (
      <EmptyState
        image={missionIcon}
        title={t('group_details.empty_state.requested.title')}
        description={t('group_details.empty_state.requested.desc')}
        extraBtnTitle={t('group_details.empty_state.requested.extra_btn')}
        {...offerBeside(retractInvitation)}
      />
    );
  return (
    <EmptyState
      image={missionIcon}
      title={t(`group_details.empty_state.default.${institute ? 'title_institute' : 'title'}`)}
      description={t(`group_details.empty_state.default.${institute ? 'desc_institute' : 'desc'}`, {
        instituteName: institute?.name,
      })}
      btnTitle={t('group_details.empty_state.default.btn_title')}
      hideIcon
      {...(rights.has('requestAccess') && offer(joinGroup))}
    />
  );
}
