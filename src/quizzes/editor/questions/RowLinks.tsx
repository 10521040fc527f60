/*
 * The links below the rows of the question editors, one to add a row and one to remove it.
 */
import { Button } from '../../../ui/buttons/Button.tsx';

interface LinkProps {
  title: string;
  onClick: () => void;
}

export const AddLink = (props: LinkProps) => (
  <Button type="link" btnType="button" color="purple" iconName="add" className="add-row" tabIndex={0} {...props} />
);

export const RemoveLink = (props: LinkProps) => (
  <Button type="link" btnType="button" color="red" className="remove-row" tabIndex={0} {...props} />
);
