import { Button, type ButtonProps } from '../buttons/Button.tsx';
import { DropdownSectionItem } from '../kit/overlays/dropdown/DropdownSection.tsx';

/** One thing to do in an action menu, or one page to open. */
export const MenuEntry = (props: ButtonProps) => (
  <DropdownSectionItem>
    <Button type="link" btnType="button" tabIndex={0} {...props} />
  </DropdownSectionItem>
);
