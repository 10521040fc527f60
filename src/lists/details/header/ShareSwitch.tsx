import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { updateListRequest } from '../actions.ts';
import { MenuSwitch } from '../MenuSwitch.tsx';

/** Moves at once, and back when the server refuses: nobody may take a public list for a private one. */
export function ShareSwitch({ id, isShared }: { id: number; isShared: boolean }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const [asked, setAsked] = useState<{ shared: boolean }>();
  const change = (shared: boolean) => {
    const listData = { shared };
    // The answer to an earlier change says nothing about a later one.
    const settle = () => setAsked((newest) => (newest === listData ? undefined : newest));
    setAsked(listData);
    dispatch(updateListRequest({ id, listData, callback: settle, errorCallback: settle }));
  };
  return (
    <MenuSwitch checked={asked?.shared ?? isShared} title={t('list_actions.visible_to_others')} onChange={change} />
  );
}
