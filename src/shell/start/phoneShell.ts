import { IS_ANDROID, IS_IOS, IS_NATIVE, native } from '../../core/device/native.ts';
import { DEFAULT_APP_INFO, openOutside } from '../../core/device/platform.ts';
import { within } from '../../core/workers.ts';

const patienceMs = 3000;

/** Fits the page into the phone shell. The installed version is known before anything asks the server. */
export async function enterPhoneShell() {
  if (!IS_NATIVE) return;
  window.open = (url) => {
    if (url) void openOutside(String(url)).catch(() => {});
    return null;
  };
  document.documentElement.classList.add('native-shell');
  if (IS_ANDROID) document.documentElement.classList.add('native-shell-android');
  if (IS_IOS) {
    document.documentElement.classList.add('native-shell-ios');
    document.body.id = 'scrollable';
  }
  // A shell that does not answer must not keep the user from the application.
  const known = native.app.getInfo().then(({ version, build }) => Object.assign(DEFAULT_APP_INFO, { version, build }));
  await within(patienceMs, known, undefined).catch(() => {});
}
