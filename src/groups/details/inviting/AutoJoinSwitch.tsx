import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Switch } from '../../../ui/kit/display/Switch.tsx';
import { createGroupRequest } from '../../createGroup/actions.ts';
import { selectGroupPage } from '../reducer.ts';

/** Switches at once, and back if the server refuses: nobody may join unnoticed. */
export function AutoJoinSwitch() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { id: groupId, auto_join } = useSelector(selectGroupPage).groupDetails;
  const [asked, setAsked] = useState<{ isOn: boolean }>();
  const change = (isOn: boolean) => {
    const wish = { isOn };
    setAsked(wish);
    // The answer to an earlier change must not undo a later one.
    const settle = () => setAsked((newest) => (newest === wish ? undefined : newest));
    const group = { groupId, edit: true, auto_join: isOn, invitation: true };
    dispatch(createGroupRequest({ group, callback: settle, errorCallback: settle }));
  };
  return (
    <Switch checked={asked?.isOn ?? Boolean(auto_join)} title={t('modals.group_invite.auto_join')} onChange={change} />
  );
}
