import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { joinClasses } from '../../../ui/kit/base/joinClasses.ts';
import { Accordion, type AccordionHandle } from '../../../ui/kit/display/Accordion.tsx';
import { Tooltip } from '../../../ui/tooltips/Tooltip.tsx';

interface LearningPathItemProps {
  type: 'topic' | 'task';
  id?: string;
  /** It opens when it becomes active, and closes when it is active no longer. */
  active: boolean;
  finished: boolean;
  skipped?: boolean;
  /** Closed until the steps before it are done. */
  isLocked?: boolean;
  /** Only what comes after it opens another one. */
  staysOpen?: boolean;
  /** A glyph or the number of the row. */
  icon: ReactNode;
  /** Title, labels and time. */
  header: ReactNode;
  /** Drawn from its first opening on, and told when it is closed. */
  children: (isOpen: boolean) => ReactNode;
}

/** A topic or a step of a learning path. */
export function LearningPathItem(props: LearningPathItemProps) {
  const { type, active, finished, skipped, isLocked = false, staysOpen } = props;
  const { t } = useTranslation();
  const accordion = useRef<AccordionHandle>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [wasOpened, setWasOpened] = useState(false);
  useEffect(() => accordion.current?.toggleAccordion(active), [active]);
  const report = (isOpenNow: boolean) => {
    setIsOpen(isOpenNow);
    if (isOpenNow) setWasOpened(true);
  };
  return (
    <Accordion
      ref={accordion}
      className={joinClasses(
        'learning-path-item',
        type,
        active && 'active',
        finished && 'finished',
        skipped && 'skipped',
      )}
      disabled={isLocked}
      disabledAction={staysOpen}
      onChange={report}
      section={
        <Tooltip title={t('learning_path.disabled_tooltip')} position="top" disabled={!isLocked}>
          <div id={props.id} className="learning-path-row">
            <span className="learning-path-icon">{props.icon}</span>
            {props.header}
          </div>
        </Tooltip>
      }
      content={wasOpened && props.children(isOpen)}
    />
  );
}
