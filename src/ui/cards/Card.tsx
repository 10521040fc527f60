import { memo, type ReactNode, useState } from 'react';
import { CardLink } from '../buttons/CardLink.tsx';
import { ActionCardDropdown, type CardOption } from '../dropdowns/ActionCardDropdown.tsx';
import { IconImage } from '../kit/base/IconImage.tsx';
import { joinClasses } from '../kit/base/joinClasses.ts';
import './card.css';

interface CardProps {
  /** What was chosen in its menu is under way. */
  isChanging?: boolean;
  classname?: string;
  /** The bare path of the page that the whole card leads to. */
  link?: string;
  title?: string;
  /** The grey line under the title. */
  infoContent?: ReactNode;
  /** The picture part. */
  cardContent?: ReactNode;
  iconUrl?: string;
  options?: readonly CardOption[];
  displayActions?: boolean;
  /** Of the action menu on phones. */
  drawerTitle?: string;
  /** Further elements at the end. */
  customActions?: ReactNode;
  onClick?: () => void;
}

/** The tile of a folder or a study song. */
export const Card = memo(function Card({ classname, link, title, iconUrl, options = [], ...props }: CardProps) {
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  return (
    // biome-ignore lint/a11y: what the card does by a click, its link does for the keyboard
    <div className={joinClasses('card', classname, isMenuOpen && 'active')} onClick={props.onClick}>
      {link && <CardLink to={link} title={title} />}
      {props.cardContent}
      <div className="card-info">
        {iconUrl && <IconImage url={iconUrl} />}
        <h2 className="title">{title}</h2>
        <span className="info">{props.infoContent}</span>
      </div>
      {props.displayActions && options.length > 0 && (
        <ActionCardDropdown
          options={options}
          className="card-action"
          title={props.drawerTitle}
          loading={props.isChanging}
          onActive={setIsMenuOpen}
          stopPropagation
        />
      )}
      {props.customActions}
    </div>
  );
});
