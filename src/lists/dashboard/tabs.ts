import type { TFunction } from 'i18next';

export const getListsTabs = (t: TFunction) =>
  (['recent', 'created', 'subjects', 'folders'] as const).map((value, index) => ({
    title: t(`lists.tabs.${value}`),
    value,
    index,
    link: value,
  }));
