import { useState } from 'react';
import { MenuSwitch } from '../../ui/dropdowns/MenuSwitch.tsx';

interface ShareSwitchProps {
  title: string;
  isShared: boolean;
  /** Calls `settle` once the server has answered, whatever it says. */
  save: (shared: boolean, settle: () => void) => void;
}

/** Switches at once, and back if the server refuses: what is still public must not look private. */
export function ShareSwitch({ title, isShared, save }: ShareSwitchProps) {
  const [asked, setAsked] = useState<{ shared: boolean }>();
  const change = (shared: boolean) => {
    const wish = { shared };
    setAsked(wish);
    // The answer to an earlier change must not undo a later one.
    save(shared, () => setAsked((newest) => (newest === wish ? undefined : newest)));
  };
  return <MenuSwitch checked={asked?.shared ?? isShared} title={title} onChange={change} />;
}
