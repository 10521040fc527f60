import { SubmenuBase, type SubmenuProps } from '../kit/overlays/tabs/SubmenuBase.tsx';
import { RouterLink } from './RouterLink.tsx';

/** A tab bar whose tabs are pages. Their links are full addresses, or relative to the current one. */
export const Submenu = ({ focusItemIndex = 0, ...rest }: Omit<SubmenuProps, 'customBtnWrap'>) => (
  <SubmenuBase
    {...rest}
    focusItemIndex={focusItemIndex}
    customBtnWrap={({ link, className, dataName, body, isActive, onClick }) => (
      <RouterLink
        to={link}
        className={className}
        data-name={dataName}
        aria-current={isActive ? 'page' : undefined}
        onClick={onClick}
      >
        {body}
      </RouterLink>
    )}
  />
);
