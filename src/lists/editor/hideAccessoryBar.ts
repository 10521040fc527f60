import { IS_IOS, native } from '../../core/device/native.ts';

/** The bar above an iPhone's keyboard leads from field to field, and would cover an open menu. */
export const hideAccessoryBar = (isMenuOpen: boolean) =>
  void (IS_IOS && native.keyboard.setAccessoryBarVisible({ isVisible: !isMenuOpen }));
