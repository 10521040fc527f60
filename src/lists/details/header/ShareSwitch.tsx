import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Switch } from '../../../ui/kit/display/Switch.tsx';
import { updateListRequest } from '../actions.ts';

/** Moves at once, and back when the server refuses: nobody may take a public list for a private one. */
export function ShareSwitch({ id, isShared }: { id: number; isShared: boolean }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const [asked, setAsked] = useState<boolean>();
  const settle = () => setAsked(undefined);
  return (
    <div className="share-switch">
      <Switch
        checked={asked ?? isShared}
        title={t('list_actions.visible_to_others')}
        onChange={(shared) => {
          setAsked(shared);
          dispatch(updateListRequest({ id, listData: { shared }, callback: settle, errorCallback: settle }));
        }}
      />
    </div>
  );
}
