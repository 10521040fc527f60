/*
 * Serves a script that puts a chat box in the page and answers the calls of a support widget, and
 * a token for the user who asks. The page must have set zESettings before the script runs, because
 * the script ends by calling jwtFn there. Its zE and $zopim globals share the handlers, a subject
 * and a connection flag: the department set for the visitor becomes the title at the next open.
 * The connection comes after 400 milliseconds; until then the list of departments is empty, and a
 * connection handler set later is not called.
 */
import { type SandboxApp, userOf } from '../server/request.ts';

/** The support widget of another service, with its own launcher and a small window in which a tutor answers. */
const widget = `{
  const departments = ['Wiskunde', 'Biologie', 'Engels', 'Natuurkunde', 'Scheikunde'].map((name, index) => ({
    id: index + 1,
    name,
    status: index < 3 ? 'online' : 'offline',
  }));
  const handlers = {};
  const fire = (event, value) => (handlers[event] ?? []).forEach((handler) => handler(value));
  let isConnected = false;
  let subject = '';

  const add = (parent, name, text, onclick) =>
    parent.appendChild(Object.assign(document.createElement(name), { textContent: text, onclick }));
  const box = document.createElement('section');
  box.ariaLabel = 'Human tutor';
  box.style = 'position: fixed; right: 24px; bottom: 80px; z-index: 90; display: none; gap: 8px; padding: 16px;' +
    'border-radius: 16px; background: white; color: black; box-shadow: 0 4px 24px rgb(0 0 0 / 30%)';
  const title = add(box, 'strong', '');
  const answer = add(box, 'p', '');
  add(box, 'button', 'Start chat', () => {
    answer.textContent = 'Hi, this is Jasper. What can I do for you?';
    fire('chat:start');
  });
  add(box, 'button', '👍', () => fire('userEvent', { category: 'Zendesk Web Widget', action: 'Chat Rating Good' }));
  add(box, 'button', 'Close', () => zE('webWidget', 'close'));

  const commands = {
    show: () => (launcher.hidden = false),
    hide: () => { launcher.hidden = true; box.style.display = 'none'; },
    open: () => { title.textContent = subject; box.style.display = 'grid'; fire('open'); },
    close: () => { if (box.style.display === 'grid') { box.style.display = 'none'; fire('close'); } },
    logout: () => (answer.textContent = ''),
    'chat:end': () => (answer.textContent = ''),
  };
  globalThis.zE = (target, name, handler) => {
    if (target === 'webWidget:get') return isConnected ? departments : [];
    if (target === 'webWidget:on') (handlers[name] ??= []).push(handler);
    else commands[name]?.();
  };
  let hearConnection = () => {};
  globalThis.$zopim = {
    livechat: {
      setLanguage: () => {},
      setOnConnected: (handler) => (hearConnection = handler),
      departments: { setVisitorDepartment: (name) => (subject = name) },
    },
  };

  const launcher = Object.assign(document.createElement('button'), { id: 'launcher', hidden: true });
  document.body.append(box, launcher);
  setTimeout(() => launcher.setAttribute('data-ready', ''), 100);
  setTimeout(() => { isConnected = true; hearConnection(); }, 400);
  zESettings.webWidget.authenticate.chat.jwtFn((token) => (launcher.dataset.visitor = token));
}`;

export function mountSupportChat(app: SandboxApp) {
  // The script is one block in braces, which keeps its constants out of the page's global scope.
  // Its close event fires only when the box was open, and hiding the box closes it without that
  // event.
  app.get('/sandbox/support-chat.js', (c) => c.body(widget, 200, { 'Content-Type': 'text/javascript' }));
  // The token follows from the id alone, visitor-7 for user 7, so a user gets the same one at
  // every request.
  app.get('/api/v3/users/chat_access_token', (c) => c.json({ jwt: `visitor-${userOf(c).id}` }));
}
