import { DEVICE_INFO, IS_NATIVE } from '../../../core/device/platform.ts';
import { GetAppBanner } from '../../../ui/cards/GetAppBanner.tsx';

/** Who visits with a phone's browser can have the application instead. */
export const InstallBanner = () => !IS_NATIVE && DEVICE_INFO.touch && <GetAppBanner doNotHide />;
