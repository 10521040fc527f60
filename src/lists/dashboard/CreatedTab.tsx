/*
 * Gives `MadeLists` the default export that the dashboard's lazy import needs.
 */
import { MadeLists } from '../shared/MadeLists.tsx';

export default function CreatedTab() {
  return <MadeLists />;
}
