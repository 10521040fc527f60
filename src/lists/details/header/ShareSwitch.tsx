import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { MenuSwitch } from '../../../ui/dropdowns/MenuSwitch.tsx';
import { updateListRequest } from '../actions.ts';

/** Switches at once, and back if the server refuses: a list that is still public must not look private. */
export function ShareSwitch({ id, isShared }: { id: number; isShared: boolean }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const [asked, setAsked] = useState<{ shared: boolean }>();
  const change = (shared: boolean) => {
    const listData = { shared };
    // The answer to an earlier change must not undo a later one.
    const settle = () => setAsked((newest) => (newest === listData ? undefined : newest));
    setAsked(listData);
    dispatch(updateListRequest({ id, listData, callback: settle, errorCallback: settle }));
  };
  return (
    <MenuSwitch checked={asked?.shared ?? isShared} title={t('list_actions.visible_to_others')} onChange={change} />
  );
}
