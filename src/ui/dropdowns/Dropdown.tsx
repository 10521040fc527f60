/*
 * Wraps the kit's dropdown to add translated texts and to lock the page's scrolling while it is
 * open. The caller's props are spread first, so the ones set after them win.
 */
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { DropdownBase } from '../kit/overlays/dropdown/DropdownBase.tsx';
import type { DropdownProps } from '../kit/overlays/dropdown/dropdownProps.ts';
import { lockScroll, releaseScroll } from './scrollLock.ts';
import './dropdown.css';

/** The kit's dropdown with the application's texts. Under a phone's drawer the page does not scroll. */
export function Dropdown<Option extends object, IsNested extends boolean = false>(
  props: DropdownProps<Option, IsNested>,
) {
  const { t } = useTranslation();
  // Takes the place of the caller's `onActive`, so it has to pass the call on itself.
  const reportOpen = (isOpen: boolean) => {
    if (isOpen) lockScroll();
    else releaseScroll();
    props.onActive?.(isOpen);
  };
  return (
    <DropdownBase
      {...props}
      onActive={reportOpen}
      noResultsTitle={t('modals.add_lists_modal.no_result')}
      searchPlaceholder={props.searchPlaceholder || t('search.search')}
      resetSelectedValueBtnTitle={props.resetSelectedValueBtnTitle || t('general.all')}
    />
  );
}
