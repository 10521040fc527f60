/*
 * Describes the dashboard tabs in display order, with `index` following that order.
 */
import type { Translate } from '../../core/translation/keys.ts';

export const getListsTabs = (t: Translate) =>
  (['recent', 'created', 'subjects', 'folders'] as const).map((value, index) => ({
    title: t(`lists.tabs.${value}`),
    value,
    index,
    link: value,
  }));
