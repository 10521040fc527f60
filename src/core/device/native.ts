/*
 * The bridge of the phone shell, as far as the application uses it. Outside the shell no plugin is ever called.
 * A test plays the shell by setting `window.CapacitorCustomPlatform = { name, plugins }` before the page loads.
 */
interface Listening {
  remove: () => Promise<void>;
}
interface AppPlugin {
  getInfo: () => Promise<{ version: string; build: string }>;
}
interface AppLauncherPlugin {
  canOpenUrl: (options: { url: string }) => Promise<{ value: boolean }>;
  openUrl: (options: { url: string }) => Promise<{ completed: boolean }>;
}
interface BrowserPlugin {
  open: (options: { url: string }) => Promise<void>;
}
interface KeyboardPlugin {
  hide: () => Promise<void>;
  setStyle: (options: { style: 'DARK' | 'LIGHT' }) => Promise<void>;
  setAccessoryBarVisible: (options: { isVisible: boolean }) => Promise<void>;
}
interface StatusBarPlugin {
  setStyle: (options: { style: 'DARK' | 'LIGHT' }) => Promise<void>;
}
/** Colours of the status and navigation bars of Android. */
interface AndroidBarsPlugin {
  setBars: (options: { color: string; content: 'dark' | 'light' }) => Promise<void>;
}
interface InAppReviewPlugin {
  requestReview: () => Promise<void>;
}
export interface PushMessage {
  title?: string;
  body?: string;
  data?: {
    /** "notification" for those that the notifications panel lists too. */
    messageType?: string;
    notification_id?: string;
    /** A bare path of the application, or a full address outside of it. */
    landing_url?: string;
    /** Set when the user has opened the application by this message. */
    tap?: unknown;
    /** Set when the server wants to know that it was read. */
    send_read_event?: unknown;
    campaign_name?: string;
  };
}
interface PushMessagingPlugin {
  requestPermissions: () => Promise<{ receive: 'granted' | 'denied' | 'prompt' }>;
  getToken: () => Promise<{ token?: string }>;
  addListener: {
    (event: 'notificationReceived', listener: (event: { notification: PushMessage }) => void): Promise<Listening>;
    (event: 'tokenReceived', listener: (event: { token: string }) => void): Promise<Listening>;
  };
}
interface LocalNotificationsPlugin {
  /** Android sorts notifications into channels, which the user can silence one by one. */
  createChannel: (channel: {
    id: string;
    name: string;
    description: string;
    importance: 1 | 2 | 3 | 4 | 5;
    visibility: -1 | 0 | 1;
    vibration: boolean;
    smallIcon: string;
  }) => Promise<void>;
  schedule: (options: {
    notifications: {
      id: number;
      title: string;
      body: string;
      schedule: { at: Date };
      channelId: string;
      smallIcon: string;
      iconColor: string;
    }[];
  }) => Promise<unknown>;
}
interface CameraPlugin {
  getPhoto: (options: {
    source: 'CAMERA' | 'PHOTOS';
    resultType: 'uri';
    quality: number;
    allowEditing: boolean;
  }) => Promise<{ webPath?: string }>;
}
interface AppleSignInPlugin {
  authorize: (options: { clientId: string; redirectURI: string; scopes: string }) => Promise<{
    response: {
      identityToken: string;
      authorizationCode: string;
      givenName?: string | null;
      familyName?: string | null;
    };
  }>;
}
interface FacebookLoginPlugin {
  login: (options: { permissions: string[] }) => Promise<{ accessToken: { token: string } | null }>;
}
interface EmailComposerPlugin {
  hasAccount: () => Promise<{ hasAccount: boolean }>;
  open: (options: { to?: string[]; subject?: string; body?: string; isHtml?: boolean }) => Promise<void>;
}
interface PrinterPlugin {
  print: (options: { name: string; content?: string }) => Promise<void>;
}

/** The shell puts its bridge into the page before anything runs. */
const shell = globalThis as {
  CapacitorCustomPlatform?: { name: string };
  androidBridge?: unknown;
  webkit?: { messageHandlers?: { bridge?: unknown } };
};
const platform =
  shell.CapacitorCustomPlatform?.name ??
  (shell.androidBridge ? 'android' : shell.webkit?.messageHandlers?.bridge ? 'ios' : 'web');
export const IS_NATIVE = platform !== 'web';
export const IS_IOS = platform === 'ios';
export const IS_ANDROID = platform === 'android';

export const native = {
  app: plugin<AppPlugin>('App'),
  launcher: plugin<AppLauncherPlugin>('AppLauncher'),
  browser: plugin<BrowserPlugin>('Browser'),
  keyboard: plugin<KeyboardPlugin>('Keyboard'),
  statusBar: plugin<StatusBarPlugin>('StatusBar'),
  androidBars: plugin<AndroidBarsPlugin>('AndroidBars'),
  review: plugin<InAppReviewPlugin>('InAppReview'),
  push: plugin<PushMessagingPlugin>('FirebaseMessaging'),
  localNotifications: plugin<LocalNotificationsPlugin>('LocalNotifications'),
  camera: plugin<CameraPlugin>('Camera'),
  appleSignIn: plugin<AppleSignInPlugin>('SignInWithApple'),
  facebookLogin: plugin<FacebookLoginPlugin>('FacebookLogin'),
  emailComposer: plugin<EmailComposerPlugin>('EmailComposer'),
  printer: plugin<PrinterPlugin>('Printer'),
};

/** The library behind the plugins loads with the first call, since a browser never needs it. */
function plugin<T extends object>(name: string): T {
  type Methods = Record<string, (...given: unknown[]) => unknown>;
  let registered: Methods | undefined;
  const call = async (method: string, given: unknown[]) => {
    const { registerPlugin } = await import('@capacitor/core');
    registered ??= registerPlugin<Methods>(name);
    return registered[method]?.(...given);
  };
  return new Proxy({} as T, {
    get:
      (_plugin, method) =>
      (...given: unknown[]) =>
        call(String(method), given),
  });
}
