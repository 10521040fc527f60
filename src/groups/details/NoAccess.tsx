import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { truncateText } from '../../core/text/titles.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { EmptyState } from '../../ui/cards/EmptyState.tsx';
import { missionIcon } from '../../ui/pictures/illustrations.ts';
import { acceptInvitation, declineInvitation, joinGroup, retractInvitation } from '../overview/actions.ts';
import { selectGroupPage } from './reducer.ts';
import { useGroupRights } from './useGroupRights.ts';

/** What somebody outside the group sees in place of its tabs: how they stand to it, and what they can do about that. */
export function NoAccess() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { id: groupId, status, creator, institute } = useSelector(selectGroupPage).groupDetails;
  const rights = useGroupRights();
  /** Until the group comes with another status, a second press does nothing. */
  const [answered, setAnswered] = useState<{ status: typeof status }>();
  if (groupId === undefined) return null;

  const act = (create: typeof joinGroup | typeof acceptInvitation) => () => {
    if (answered?.status === status) return;
    setAnswered({ status });
    const errorCallback = () => setAnswered(undefined);
    dispatch(create({ groupId, navigatedFromGroupDetails: true, errorCallback }));
  };
  const image = missionIcon;
  if (status === 'invited_by_group_owner')
    return (
      <EmptyState
        image={image}
        title={t('group_details.empty_state.invited.title', { groupOwner: truncateText(creator?.name) })}
        description={t('group_details.empty_state.invited.desc')}
        btnTitle={t('group_details.empty_state.invited.btn_title')}
        hideIcon
        handleOnClick={rights.has('acceptInvitation') && act(acceptInvitation)}
        showExtraBtn
        extraBtnTitle={t('group_details.empty_state.invited.extra_btn')}
        extraBtnIcon="icon-trash-can"
        extraBtnOnClick={act(declineInvitation)}
      />
    );
  if (status === 'requested_to_join')
    return (
      <EmptyState
        image={image}
        title={t('group_details.empty_state.requested.title')}
        description={t('group_details.empty_state.requested.desc')}
        showExtraBtn
        extraBtnTitle={t('group_details.empty_state.requested.extra_btn')}
        extraBtnIcon="icon-trash-can"
        extraBtnOnClick={act(retractInvitation)}
      />
    );
  return (
    <EmptyState
      image={image}
      title={t(`group_details.empty_state.default.${institute ? 'title_institute' : 'title'}`)}
      description={t(`group_details.empty_state.default.${institute ? 'desc_institute' : 'desc'}`, {
        instituteName: institute?.name,
      })}
      btnTitle={t('group_details.empty_state.default.btn_title')}
      hideIcon
      handleOnClick={rights.has('requestAccess') && act(joinGroup)}
    />
  );
}
