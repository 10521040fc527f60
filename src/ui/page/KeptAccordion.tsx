import { useKept } from '../../core/addresses/kept.ts';
import { isHeadlessChrome } from '../../core/device/platform.ts';
import { Accordion, type AccordionProps } from '../kit/display/Accordion.tsx';

/** A part of a page that is still open when somebody comes back. Search engines read what stands in it. */
export function KeptAccordion({ name, ...rest }: AccordionProps & { name: string }) {
  const [isOpen, setIsOpen] = useKept(name, isHeadlessChrome());
  return <Accordion {...rest} isOpenAtFirst={isOpen && !rest.disabled} onChange={setIsOpen} />;
}
