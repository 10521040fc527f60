import { getSupportLink } from '../../../core/addresses/links.ts';
import { SUPPORT_WIDGET_EVENTS, SUPPORT_WIDGET_LAUNCHER, SUPPORT_WIDGET_SETTINGS } from '../../../core/constants.ts';
import { apiRequest } from '../../../core/requests/api.ts';

/* The support widget of another service, in which human tutors chat. Nothing else calls it. */

export interface Department {
  id: number;
  /** A school subject, in Dutch. */
  name: string;
  status: 'online' | 'offline';
}
type Handler = (value?: unknown) => void;
type Command = 'show' | 'hide' | 'open' | 'close' | 'chat:end' | 'logout';
interface Widget {
  (target: 'webWidget', command: Command): void;
  (target: 'webWidget:get', what: 'chat:departments'): Department[] | undefined;
  (target: 'webWidget:on', event: string, handler: Handler): void;
}
interface LiveChat {
  setLanguage: (code: string) => void;
  setOnConnected: (handler: () => void) => void;
  departments: { setVisitorDepartment: (name: string) => void };
}
interface WidgetPage {
  zE?: Widget;
  $zopim?: { livechat?: LiveChat };
  zESettings?: object;
}
const page = globalThis as WidgetPage;

/** Without the widget nothing happens. */
export const tellWidget = (...commands: Command[]) => {
  for (const command of commands) page.zE?.('webWidget', command);
};

export const readDepartments = () => page.zE?.('webWidget:get', 'chat:departments') ?? [];

export const chooseDepartment = (name: string) => page.$zopim?.livechat?.departments.setVisitorDepartment(name);

interface Listener {
  onClose: () => void;
  onStart: (isTutorOnline: boolean) => void;
  onRating: (rating: string) => void;
}
/** Hears the widget from now on: it keeps every handler that it is given, so it is given them once. */
let listener: Listener | undefined;

/** Adds the widget to the page, where it stays. The first time this waits until its script is there. */
export async function loadWidget(heard: Listener) {
  listener = heard;
  const id = getSupportLink('zendesk_snippet_id');
  if (document.getElementById(id)) return;
  page.zESettings = { webWidget: settings };
  const script = document.createElement('script');
  Object.assign(script, { id, async: true, src: getSupportLink('zendesk_snippet_url') });
  await new Promise((resolve, reject) => {
    script.onload = resolve;
    script.onerror = reject;
    document.body.append(script);
  }).catch((failure) => {
    script.remove();
    throw failure;
  });
  listenToWidget();
}

const settings = {
  authenticate: {
    chat: {
      connectOnPageLoad: true,
      /** Proves to the widget who chats. Without an answer it gets nothing. */
      jwtFn: (callback: (token: string) => void) => {
        apiRequest<{ jwt: string }>('users/chat_access_token').then(
          ({ data }) => callback(data.jwt),
          () => {},
        );
      },
    },
  },
  zIndex: 90,
  color: { theme: SUPPORT_WIDGET_SETTINGS.color },
  chat: { suppress: false },
  launcher: SUPPORT_WIDGET_SETTINGS.launcher,
  contactForm: { suppress: false, attachments: false, fields: false },
  helpCenter: { suppress: true },
  talk: { suppress: true },
  answerBot: { suppress: true },
};

function listenToWidget() {
  tellWidget('hide');
  const on = (event: string, handler: Handler) => page.zE?.('webWidget:on', event, handler);
  on('chat:status', (status) => status === 'offline' && tellWidget('chat:end'));
  on('open', () => tellWidget('show'));
  on('close', () => {
    tellWidget('hide');
    listener?.onClose();
  });
  on('chat:start', () => listener?.onStart(true));
  on('userEvent', (event) => {
    const { action } = event as { action: string };
    const { OFFLINE_MESSAGE_SENT, GOOD_RATING, BAD_RATING } = SUPPORT_WIDGET_EVENTS;
    if (action === OFFLINE_MESSAGE_SENT) listener?.onStart(false);
    if (action === GOOD_RATING || action === BAD_RATING) listener?.onRating(action);
  });
}

/** Calls back once the widget has set itself up, which shows by a change of its own launcher. */
export function whenWidgetIsReady(callback: () => void) {
  const observer = new MutationObserver((changes) => {
    if (!changes.some(({ target }) => (target as Element).id === SUPPORT_WIDGET_LAUNCHER)) return;
    observer.disconnect();
    callback();
  });
  observer.observe(document.body, { attributes: true, childList: true, subtree: true });
  return () => observer.disconnect();
}

/** Calls back once tutors can be asked for, in Dutch. */
export function connectToTutors(callback: () => void) {
  page.$zopim?.livechat?.setLanguage('nl');
  page.$zopim?.livechat?.setOnConnected(callback);
}
