/*
 * An icon button whose defaults give way to the props passed.
 */
import { ButtonBase, type ButtonBaseProps } from '../../../ui/kit/base/ButtonBase.tsx';

export const ToolbarButton = (props: ButtonBaseProps) => <ButtonBase type="icon-link" btnType="button" {...props} />;
