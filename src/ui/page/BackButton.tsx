import { goBack } from '../../core/addresses/navigation.ts';
import { Button } from '../buttons/Button.tsx';
import './backButton.css';

/** The way back at the top of a page on phones, where the menu bar has none and breadcrumbs are short. */
export const BackButton = ({ onClick = goBack }: { onClick?: () => void }) => (
  <Button
    type="icon-link"
    btnType="button"
    className="page-back-btn hide-s hide-m hide-l"
    iconName="arrow-back"
    tabIndex={0}
    onClick={() => onClick()}
  />
);
