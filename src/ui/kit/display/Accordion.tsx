import { type ReactNode, type Ref, useId, useImperativeHandle, useState } from 'react';
import { joinClasses } from '../base/joinClasses.ts';
import { useTheme } from '../base/ThemeProvider.tsx';
import './Accordion.css';

export interface AccordionHandle {
  /** Opens or closes the body; with `reports` false the owner, who knows, is not told. */
  toggleAccordion: (isOpen: boolean, reports?: boolean) => void;
  getExpandState: () => boolean;
}

export interface AccordionProps {
  ref?: Ref<AccordionHandle>;
  /** What stands in the header. */
  section: ReactNode;
  content: ReactNode;
  isOpenAtFirst?: boolean;
  bordered?: boolean;
  /** The body stays closed. */
  disabled?: boolean;
  /** A click on the header leaves the body as it is: the owner opens and closes it. */
  disabledAction?: boolean;
  /** Called on every click on the header. */
  onClick?: () => void;
  onChange?: (isOpen: boolean) => void;
  className?: string;
  headerClassName?: string;
  bodyClassName?: string;
}

export function Accordion(props: AccordionProps) {
  const { ref, section, content, disabled, disabledAction, onClick, onChange } = props;
  const { theme } = useTheme();
  const [isOpen, setIsOpen] = useState(Boolean(props.isOpenAtFirst));
  const id = useId();

  const toggleAccordion = (next: boolean, reports = true) => {
    if (next === isOpen) return;
    setIsOpen(next);
    if (reports) onChange?.(next);
  };
  useImperativeHandle(ref, () => ({ toggleAccordion, getExpandState: () => isOpen }));

  return (
    <div className={joinClasses('vorp-accordion', props.bordered && 'bordered', props.className, theme)}>
      {/* biome-ignore lint/a11y: the button in it does the same; the row is there for larger targets */}
      <div
        className={joinClasses('vorp-accordion-btn', isOpen && 'active', disabled && 'disabled', props.headerClassName)}
        onClick={() => {
          onClick?.();
          if (!disabled && !disabledAction) toggleAccordion(!isOpen);
        }}
      >
        <div id={`${id}section`} className="vorp-accordion-section">
          {section}
        </div>
        {!disabled && (
          <button
            type="button"
            className="vorp-accordion-chevron"
            aria-expanded={isOpen}
            aria-controls={`${id}body`}
            aria-labelledby={`${id}section`}
          >
            <i aria-hidden="true" className="icon icon-expand-more" />
          </button>
        )}
      </div>
      <div id={`${id}body`} className={joinClasses('vorp-accordion-body', isOpen && 'active', props.bodyClassName)}>
        <div className="vorp-accordion-content">{content}</div>
      </div>
    </div>
  );
}
