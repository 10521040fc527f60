import type { ReactNode } from 'react';
import { searchingIcon } from '../../ui/pictures/illustrations.ts';

/** A picture and a line in place of the rows. */
export const NothingToAdd = ({
  text,
  image = searchingIcon,
  children,
}: {
  text: ReactNode;
  image?: string;
  children?: ReactNode;
}) => (
  <div className="modal-empty-state">
    <img src={image} alt="" />
    <div className="title">{text}</div>
    {children}
  </div>
);
