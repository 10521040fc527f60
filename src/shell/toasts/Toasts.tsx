/*
 * Draws the notifications in the store as a column of cards. `Toasts` reads the list and mounts
 * the column only while the list has something in it. Each message closes itself by dispatching
 * its own id, so the store alone decides what is on the screen.
 */
import { memo, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { isWebAddress } from '../../core/addresses/links.ts';
import { closeNotification, selectToasts, type ToastMessage, type WithToasts } from '../../core/failures/toasts.ts';
import { CustomLink } from '../../ui/buttons/CustomLink.tsx';
import { Toast } from '../../ui/kit/display/Toast.tsx';
import { useFreePlace } from '../../ui/page/edges/useFreePlace.ts';
import './toasts.css';

/** The messages that show at present, the oldest at the top. */
export function Toasts() {
  const toasts = useSelector((state: WithToasts) => selectToasts(state).notifications);
  // An empty list gives `false`, which React renders as nothing, so `useFreePlace` runs only while
  // there is a column to place.
  return toasts.length > 0 && <Column toasts={toasts} />;
}

function Column({ toasts }: { toasts: ToastMessage[] }) {
  const box = useRef<HTMLDivElement>(null);
  useFreePlace(box, 'down');
  return (
    <div ref={box} className="notification-wrapper">
      {toasts.map((toast) => (
        <Message key={toast.id} toast={toast} />
      ))}
    </div>
  );
}

/** Rendered once, however many others come and go. */
const Message = memo(function Message({ toast }: { toast: ToastMessage }) {
  const dispatch = useDispatch();
  const close = () => dispatch(closeNotification(toast.id));
  // A click handler of the toast itself wins over the link, so the cover is left out then.
  // Following the link closes the toast as well.
  const cover = toast.link && !toast.onClick && <LinkCover {...toast} onFollow={close} />;
  return <Toast {...toast} linkTitle={toast.link?.title} customElement={cover} onClose={close} />;
});

/** Makes the whole card a link. */
const LinkCover = ({ link, title, onFollow }: ToastMessage & { onFollow: () => void }) => (
  <CustomLink
    className="notification-link-cover"
    to={link?.url}
    linkOutside={isWebAddress(link?.url)}
    onClick={onFollow}
  >
    {link?.title || title}
  </CustomLink>
);
