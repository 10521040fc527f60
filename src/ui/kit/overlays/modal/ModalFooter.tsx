/*
 * Draws the bottom of a dialog: the owner's own content, a switch, and a row with a selection
 * link, a message and the buttons. `hasFooter` decides whether there is a footer at all, here and
 * also in `Modal`, which marks its card by the same answer. No state is kept: a click on one of
 * the buttons calls a callback from the props, without the event.
 */
import type { ReactNode } from 'react';
import { ButtonBase, type ButtonBaseProps } from '../../base/ButtonBase.tsx';
import { Switch, type SwitchProps } from '../../display/Switch.tsx';

export interface ModalFooterProps {
  showCancel?: boolean;
  cancelBtnTitle?: string;
  cancelBtnIcon?: string;
  cancelBtnLoading?: boolean;
  disabledCancel?: boolean;
  onCancelClick?: () => void;
  showSubmit?: boolean;
  submitBtnTitle?: string;
  submitBtnIcon?: string;
  submitBtnColor?: ButtonBaseProps['color'];
  submitBtnLabel?: string;
  submitLoading?: boolean;
  onSubmitClick?: () => void;
  /** Disables the submit button. */
  disabled?: boolean;
  /**
   * Makes the submit button red, whatever `submitBtnColor` says.
   */
  deleteBtn?: boolean;
  /** Stands in place of the submit button. */
  customBtnElement?: ReactNode;
  additionalBtn?: {
    type?: ButtonBaseProps['type'];
    title?: string;
    icon?: string;
    classname?: string;
    onclick?: () => void;
  };
  toggleAction?: SwitchProps;
  /**
   * Zero counts as nothing selected: the selection link is left out.
   */
  selectedItemsCount?: number;
  selectionBtnTitle?: string;
  onShowSelection?: () => void;
  footerMessage?: string;
  customFooter?: ReactNode;
}

/**
 * Cancel and submit count as shown until they are set to `false`, so a dialog that says nothing
 * about its footer has one. It goes only when both are `false`, nothing is selected and there is
 * no `customFooter`. A message, a switch or an additional button does not bring it back alone.
 */
export const hasFooter = ({ selectedItemsCount, showCancel, showSubmit, customFooter }: ModalFooterProps) =>
  Boolean(selectedItemsCount || (showCancel ?? true) || (showSubmit ?? true) || customFooter);

export function ModalFooter(props: ModalFooterProps) {
  if (!hasFooter(props)) return null;
  const { customFooter, toggleAction, selectedItemsCount, footerMessage, additionalBtn } = props;
  // With 3 items selected the row is `space-between`; with a message alone it is both
  // `space-between` and `right`; with neither it is just `right`.
  const isSplit = Boolean(selectedItemsCount || footerMessage);
  return (
    <div className="vorp-modal-footer">
      {customFooter}
      {toggleAction && <Switch {...toggleAction} />}
      <div className={`vorp-modal-footer-row ${isSplit ? 'space-between' : ''} ${selectedItemsCount ? '' : 'right'}`}>
        {Boolean(selectedItemsCount) && (
          <ButtonBase
            type="link"
            color="purple"
            className="selection-btn"
            title={props.selectionBtnTitle}
            iconName="expand-less"
            btnType="button"
            onClick={() => props.onShowSelection?.()}
          />
        )}
        {footerMessage && <span className="footer-message">{footerMessage}</span>}
        <div className="vorp-modal-footer-buttons">
          <CancelButton {...props} />
          {additionalBtn && (
            <ButtonBase
              type={additionalBtn.type}
              title={additionalBtn.title}
              iconName={additionalBtn.icon}
              className={additionalBtn.classname}
              btnType="button"
              onClick={() => additionalBtn.onclick?.()}
            />
          )}
          <SubmitButton {...props} />
        </div>
      </div>
    </div>
  );
}

function CancelButton(props: ModalFooterProps) {
  // Compared with `false`, since a missing value means shown, as in `hasFooter`.
  if (props.showCancel === false) return null;
  return (
    <ButtonBase
      color="grey"
      btnType="button"
      dataName="cancel-btn-modal"
      title={props.cancelBtnTitle}
      iconName={props.cancelBtnIcon}
      loading={props.cancelBtnLoading}
      disabled={props.disabledCancel}
      onClick={() => props.onCancelClick?.()}
    />
  );
}

function SubmitButton(props: ModalFooterProps) {
  // Comes before the custom element, so `showSubmit={false}` removes that one too.
  if (props.showSubmit === false) return null;
  if (props.customBtnElement) return props.customBtnElement;
  return (
    <ButtonBase
      type="primary"
      btnType="button"
      color={props.deleteBtn ? 'red' : props.submitBtnColor}
      title={props.submitBtnTitle}
      iconName={props.submitBtnIcon}
      label={props.submitBtnLabel}
      loading={props.submitLoading}
      disabled={props.disabled}
      onClick={() => props.onSubmitClick?.()}
    />
  );
}
