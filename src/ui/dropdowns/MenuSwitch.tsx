import { Switch, type SwitchProps } from '../kit/display/Switch.tsx';
import './menuSwitch.css';

/** A switch among the entries of a menu. */
export const MenuSwitch = (props: SwitchProps) => (
  <div className="menu-switch">
    <Switch {...props} />
  </div>
);
