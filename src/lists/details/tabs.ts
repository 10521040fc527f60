/*
 * Builds the tabs for a list and for printing it, and the names of the print orders, in the
 * language of the `t` passed in.
 */
import type { Translate } from '../../core/translation/keys.ts';

/** `value` is the last segment of the tab's address. */
export const getListDetailsTabs = (t: Translate) => [
  { title: t('list_details.tabs.words'), value: '', index: 0 },
  { title: t('list_details.tabs.results'), value: 'results', index: 1 },
  { title: t('list_details.tabs.study_songs'), value: 'study-songs', index: 2 },
];

export const getPrintListTabs = (t: Translate) => [
  { title: t('list_details.print_list_tabs.table'), value: 'print-table', index: 0 },
  { title: t('list_details.print_list_tabs.tickets'), value: 'print-cards', index: 1 },
];

/**
 * Plain texts with no code beside them: only their place, or the translated text itself, tells the
 * two apart.
 */
export const getPrintOrderOptions = (t: Translate) => [
  t('list_details.print_lists_order_options.original'),
  t('list_details.print_lists_order_options.alphabetically'),
];
