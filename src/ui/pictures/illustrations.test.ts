/*
 * Checks that the exported picture addresses have a file behind them, and that the lookup by name
 * gives nothing for names it does not list.
 */
import { existsSync } from 'node:fs';
import { expect, test } from 'vitest';
import * as illustrations from './illustrations.ts';

test('every illustration is served', () => {
  // `flat` opens the list of tutor pictures, and the filter drops the function and the
  // `OPTION_ICONS` object.
  const addresses = Object.values(illustrations)
    .flat()
    .filter((value): value is string => typeof value === 'string');
  // The path is relative, so the tests have to run from the directory that holds `public`. A
  // failure lists the addresses without a file.
  expect(addresses.filter((address) => !existsSync(`public${address}`))).toEqual([]);
});

test('finds no picture for a name that is not one of the given', () => {
  expect(illustrations.getIllustration('extra_options')).toBe('/static/extraOptions.svg');
  expect(illustrations.getIllustration('constructor')).toBeUndefined();
});
