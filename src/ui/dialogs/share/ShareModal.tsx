/*
 * Shows the share dialog for the item in the store and reports the first way in which its link is
 * shared. Opening it dispatches `getShareLink`; a spinner stands in until the answer ends
 * `loading`, then the copy field and the buttons appear. The field, the buttons and a page-wide
 * copy listener all go through one `report` function, so that one sharing is counted once. Closing
 * only sets `open` to false; `clearShareModalState` then empties the item, which unmounts the
 * dialog.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { notifyCopied } from '../../../core/device/clipboard.ts';
import { IS_NATIVE, native } from '../../../core/device/native.ts';
import { sendEventRequest } from '../../../core/events/events.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Spinner } from '../../kit/base/Spinner.tsx';
import { Input } from '../../kit/inputs/Input.tsx';
import { Modal } from '../../kit/overlays/modal/Modal.tsx';
import { astronautIcon, pointerTestStandingIcon } from '../../pictures/illustrations.ts';
import { clearShareModalState, getShareLink, type SharedItem, toggleShareModal } from './actions.ts';
import type { ShareLink } from './records.ts';
import { selectShareModal } from './reducer.ts';
import { ShareButtons } from './ShareButtons.tsx';
import { describeShare, type ShareWay } from './shareEvents.ts';
import './shareModal.css';

/**
 * The picture for an item without a cover of its own; only songs can bring one.
 */
const imageOfType = { video: astronautIcon, song: astronautIcon, results: pointerTestStandingIcon };
const colorOfType = { video: '#6045fb', song: '#fd6dfc', results: '#fd6dfc' };

export default function ShareModal() {
  // What is left after taking out the three named values is the shared item itself, `type` and
  // `sharedObject`.
  const { open, loading, linkData, ...item } = useSelector(selectShareModal);
  // `type` is null until something is shared and again after the state is cleared, so nothing is
  // rendered then.
  return item.type && <ShareDialog isOpen={open} isLoading={loading} link={linkData} item={item} />;
}

/** Stays mounted until the dialog has faded out. */
function ShareDialog(props: { isOpen: boolean; isLoading: boolean; link: Partial<ShareLink>; item: SharedItem }) {
  const { isOpen, isLoading, link, item } = props;
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const report = useShareReport(isOpen, item, link);
  const canMail = useCanMail(isOpen);
  const { title, cover } = item.type === 'song' ? item.sharedObject : {};

  // An effect event reads the current item, while the effect below depends on `isOpen` alone: a
  // new `item` object on each render does not request the link again.
  const loadLink = useEffectEvent(() => dispatch(getShareLink(item)));
  useEffect(() => {
    if (isOpen) loadLink();
  }, [isOpen]);
  return (
    <Modal
      type="image"
      className="share-modal"
      isOpen={isOpen}
      imgModalUrl={cover || imageOfType[item.type]}
      imgBgColor={colorOfType[item.type]}
      title={t('modals.share_modal.title', { context: item.type, title })}
      showSubmit={false}
      showCancel={false}
      onClose={() => dispatch(toggleShareModal({ open: false }))}
      clearState={() => dispatch(clearShareModalState())}
    >
      <p className="share-description">{t('modals.share_modal.description', { context: item.type })}</p>
      <div className="share-ways">
        {isLoading ? (
          <Spinner />
        ) : (
          <>
            <Input
              type="copy"
              color="grey"
              disabledError
              label={link.shared_url && t('general.copy_link')}
              value={link.shared_url}
              readonly={IS_NATIVE}
              onCopy={(hasFailed, text) => {
                // Without a copied text there is neither a notice nor a report.
                if (!text) return;
                notifyCopied(hasFailed, text);
                report('Url');
              }}
            />
            <ShareButtons link={link} canMail={canMail} onShare={report} />
          </>
        )}
      </div>
    </Modal>
  );
}

/** Reports how the link was shared, the first time. */
function useShareReport(isOpen: boolean, item: SharedItem, { shared_url: url }: Partial<ShareLink>) {
  const dispatch = useDispatch();
  // A ref, because the mark has to survive renders without causing one. It lasts as long as the
  // dialog stays mounted.
  const hasReported = useRef(false);
  const report = (medium: ShareWay) => {
    // Without a link there is nothing to share: the user has copied some other text.
    if (hasReported.current || !url) return;
    hasReported.current = true;
    dispatch(sendEventRequest({ ...describeShare(item), url, medium }));
  };
  // Catches copies made by other means than the field's button, such as the keyboard. When one
  // copy triggers both this and `onCopy`, `hasReported` drops the second report.
  const reportCopy = useEffectEvent(() => report('Url'));
  useEffect(() => {
    if (!isOpen) return;
    const listener = () => reportCopy();
    document.addEventListener('copy', listener);
    return () => document.removeEventListener('copy', listener);
  }, [isOpen]);
  return report;
}

/** A phone without a mail account cannot send a mail. */
function useCanMail(isOpen: boolean) {
  // In a browser mail is offered from the start; on a native device it stays hidden until the
  // composer has confirmed an account.
  const [canMail, setCanMail] = useState(!IS_NATIVE);
  useEffect(() => {
    // Asks again at each opening, since an account may have been added or removed in between.
    if (!isOpen || !IS_NATIVE) return;
    native.emailComposer.hasAccount().then(
      ({ hasAccount }) => setCanMail(hasAccount),
      () => setCanMail(false),
    );
  }, [isOpen]);
  return canMail;
}
