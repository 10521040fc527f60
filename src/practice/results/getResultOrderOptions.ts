/*
 * Gives five translated titles in a fixed order, with the last results fourth and this result
 * fifth.
 */
import type { Translate } from '../../core/translation/keys.ts';

export function getResultOrderOptions(t: Translate): string[] {
  return [
    t('result_details_core.order_options.original'),
    t('result_details_core.order_options.alphabetical'),
    t('result_details_core.order_options.all_results'),
    t('result_details_core.order_options.last_results'),
    t('result_details_core.order_options.this_result'),
  ];
}
