/*
 * Draws the top of a dialog: a plain or large title, the owner's own header, the cross and a row
 * of tabs, each only if its props ask for it. It also carries the id by which the dialog is named,
 * so it must agree with the `aria-labelledby` that `Modal` sets.
 */
import type { ReactNode } from 'react';
import { ButtonBase } from '../../base/ButtonBase.tsx';
import { type MenuItem, SubmenuBase } from '../tabs/SubmenuBase.tsx';

export interface ModalHeaderProps {
  title?: string | false;
  /**
   * Put on the title or, when there is none, on the custom header, so that the id is in the page
   * only once.
   */
  titleId: string;
  /** The large header: picture, subtitle, title and description, centred. */
  expandedHeader?: boolean;
  /**
   * Drawn only in the large header, as are `subtitle` and `headerDesc`.
   */
  headerImg?: string;
  subtitle?: string;
  headerDesc?: ReactNode;
  customHeader?: ReactNode;
  /** Without it nothing closes the dialog but its owner. */
  onClose?: () => void;
  menuItems?: readonly MenuItem[];
  /**
   * Compared with the `index` of the items, not with their position in the list.
   */
  activeTabIndex?: number;
  setActiveTabIndex?: (index: number) => void;
}

export function ModalHeader(props: ModalHeaderProps) {
  const { title, titleId, expandedHeader, customHeader, onClose, menuItems = [], activeTabIndex } = props;
  return (
    <div className={`vorp-modal-header ${expandedHeader ? 'expanded' : ''}`}>
      {expandedHeader ? <ExpandedTitle {...props} /> : title && <h2 id={titleId}>{title}</h2>}
      {/* In an element without a box, which can name the dialog all the same. */}
      {customHeader && (
        <div className="vorp-modal-custom-header" id={title ? undefined : titleId}>
          {customHeader}
        </div>
      )}
      {onClose && (
        <ButtonBase type="icon-link" iconName="close" className="close" btnType="button" onClick={() => onClose()} />
      )}
      {menuItems.length > 0 && (
        <SubmenuBase
          menuItems={menuItems}
          focusItemIndex={activeTabIndex}
          onChange={(index) => props.setActiveTabIndex?.(index)}
        />
      )}
    </div>
  );
}

function ExpandedTitle({ title, titleId, headerImg, subtitle, headerDesc }: ModalHeaderProps) {
  return (
    <div className="vorp-modal-header-content">
      {headerImg && <img src={headerImg} alt="" />}
      {subtitle && <p className="subtitle">{subtitle}</p>}
      {title && <h2 id={titleId}>{title}</h2>}
      {headerDesc && <div className="header-desc">{headerDesc}</div>}
    </div>
  );
}
