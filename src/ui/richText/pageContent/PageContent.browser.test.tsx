/*
 * Draws stored page content in a real browser and checks what is put into it: players, fields and
 * formulas. Several tests compare DOM nodes by identity, because a node that is replaced loses its
 * focus or stops playing even if it looks the same. The last tests read blocks back into records
 * and prepare content for the editor, without drawing.
 */
import { useState } from 'react';
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import '../../../core/translation/tables.ts';
import '../../dialogs/mediaModal.css';
import { draw } from '../../kit/base/draw.tsx';
import { readAudio, readFigure, readTable, readVideo } from './documentFormat.ts';
import { PageContent } from './PageContent.tsx';
import { mountAudioBlocks } from './players.tsx';
import { readForEditor } from './readForEditor.ts';
import { StoredContent } from './StoredContent.tsx';

/**
 * Gives the first element of the HTML, so pass one root element. It is not in the document until a
 * test puts it there.
 */
const element = (html: string) => {
  const holder = document.createElement('div');
  holder.innerHTML = html;
  return holder.firstElementChild as Element;
};
/**
 * The text inside stands for markup that was stored with the block and has to make way for the
 * player. `src` goes into JSON inside an attribute, so it may not contain quotes.
 */
const audio = (src: string) => `<div class="audio-content" data-val='{"src":"${src}"}'>an old player</div>`;

test('players stand in the blocks that name something to play, and stay as long as the content', async () => {
  const blocks = `${audio('/1.mp3')}<div class="video-content" data-val='{"videoId":2}'></div>`;
  // One block whose data is not JSON and one whose data is `null`. Neither may get a player or
  // keep the others from getting theirs.
  const broken = `<div class="audio-content" data-val="{broken">old</div><div class="video-content" data-val="null"></div>`;
  const { host, redraw } = draw(<PageContent title="Water" content={blocks + broken} />);
  await expect.poll(() => host.querySelectorAll('.audio-player, .video-block').length).toBe(2);
  // The first block now starts with the player's time, and the broken one has lost its old text.
  expect([...host.querySelectorAll('.audio-content')].map(({ textContent }) => textContent)).toEqual([
    expect.stringMatching(/^0:00/),
    '',
  ]);
  const former = host.querySelector('audio') as HTMLAudioElement;
  redraw(<PageContent title="The water cycle" content={blocks + broken} />);
  // Only the title has changed, so the same audio element must remain, or playback would stop.
  expect(host.querySelector('audio')).toBe(former);
  redraw(<PageContent title="Water" content={audio('/2.mp3')} />);
  await expect.poll(() => host.querySelector('source')?.getAttribute('src')).toBe('/2.mp3');
  expect(former.isConnected).toBe(false);
  expect(host.querySelectorAll('audio').length).toBe(1);
  redraw(<PageContent title="Water" content="" />);
  expect(host.innerHTML).toBe('<h3 class="content-title">Water</h3>');
});

/**
 * Each key typed draws the component again, with new elements for both blanks. `gone` names an id
 * that the text does not have, which must do no harm.
 */
function Question() {
  const [typed, setTyped] = useState('');
  const field = <input value={typed} onChange={({ target }) => setTyped(target.value)} />;
  return (
    <StoredContent
      html={'A cat has <span id="blank0"></span> legs, $x^2$ and <b><span id="blank1"></span></b>.'}
      elements={{ blank0: field, blank1: <i>{typed.length}</i>, gone: 'x' }}
    />
  );
}

test('a field inside a text keeps its focus and its value while the screen draws again', async () => {
  const { host } = draw(<Question />);
  await expect.poll(() => host.querySelector('#blank0 > input')).not.toBeNull();
  // Taken before typing, to compare with afterwards. If the text were written anew at a key press,
  // both nodes would be replaced and the letters after it would miss the field.
  const [field, formula] = [host.querySelector('input') as HTMLInputElement, host.querySelector('.katex')];
  field.focus();
  await userEvent.keyboard('four');
  expect([field.value, host.querySelector('b')?.textContent]).toEqual(['four', '4']);
  expect([document.activeElement, host.querySelector('.katex')]).toEqual([field, formula]);
});

// `remove` names `redraw` above its declaration. That works because it first runs at the click,
// when `redraw` has its value.
test('players asked for again play on, also when one before them is removed', () => {
  const content = element(`<div>${audio('/1.mp3')}${audio('/2.mp3')}</div>`);
  document.body.append(content);
  const remove = (block: Element) => {
    block.remove();
    redraw(mountAudioBlocks(content, remove));
  };
  const { redraw } = draw(mountAudioBlocks(content, remove));
  const [, second] = content.querySelectorAll('audio');
  redraw(mountAudioBlocks(content, remove));
  // The first such button belongs to the first player. The second player must survive as the same
  // element, although it is now the first in the content.
  content.querySelector<HTMLElement>('.remove-btn')?.click();
  expect([...content.querySelectorAll('audio')]).toEqual([second]);
  redraw(null);
  expect(content.textContent).toBe('');
  // The content was added to the body and not to the drawn host, so it has to be taken out here,
  // or it would still be on the page when later tests measure it.
  content.remove();
});

// The author's markup tries a style for the whole page, a form, a class of the application, a
// fixed position and a very wide formula. The style and the form must go, and the rest must stay
// within the content's box.
test('content stays in its place, whatever its author wrote', async () => {
  const { host } = draw(
    <PageContent
      content={String.raw`<p>Read this.</p><style>body { display: none }</style><form action="https://elsewhere.test"><b>Log in</b></form>
        <div class="media-modal">A</div><div style="position: fixed; inset: 0">B</div><p>$\rule{9999em}{1em}$</p>
        <a href="https://elsewhere.test">More</a>`}
    />,
  );
  await expect.poll(() => host.querySelector('.katex')).not.toBeNull();
  expect([host.querySelector('style, form'), host.querySelector('a')?.target]).toEqual([null, '_blank']);
  const place = host.querySelector('.wysiwyg-content')?.getBoundingClientRect() as DOMRect;
  for (const cover of host.querySelectorAll('.wysiwyg-content > div')) {
    const { top, bottom } = cover.getBoundingClientRect();
    expect([top >= place.top, bottom <= place.bottom]).toEqual([true, true]);
  }
  // The page may not become wider than the window. The typesetter's size limit of 20em is what
  // holds back the rule of 9999em.
  expect(document.documentElement.scrollWidth).toBe(innerWidth);
});

// `PageContent` turns the asterisks into markup before the content is drawn, and the formula has
// to come through that unharmed.
test('words between asterisks are bold and formulas typeset', async () => {
  const { host } = draw(<PageContent content="The **discriminant** is $b^2 - 4ac$." />);
  await expect.poll(() => host.querySelector('.katex')).not.toBeNull();
  expect(host.querySelector('strong')?.textContent).toBe('discriminant');
});

// Readers fill in what a record lacks and turn numbers into text: the video id 76 becomes `'76'`,
// an option that is not named is on, and a row that is `null` becomes an empty one. A caption is
// read as text, without its tags.
test('records are read from their elements, whatever is missing', () => {
  expect(readVideo(element(`<div data-val='{"id":"a","videoId":76}'></div>`))).toEqual({ id: 'a', videoId: '76' });
  expect(readAudio(element(`<div data-val='{"src":"/a.mp3","options":{"speed":false}}'></div>`))).toEqual({
    id: '',
    src: '/a.mp3',
    options: { replay: true, rewinding: true, speed: false },
  });
  expect(readTable(element(`<div data-val='{"id":"t","body":[["@x@",1],null]}'></div>`))).toEqual({
    id: 't',
    withHeader: false,
    body: [['@x@', '1'], []],
  });
  expect(readFigure(element('<figure><img src="/a.png"><figcaption>A <b>cell</b></figcaption></figure>'))).toEqual({
    url: '/a.png',
    text: 'A cell',
  });
});

test('the editor gets formulas that it can open, and draws tables itself', () => {
  const table = `<div class="table-block" data-val='{"body":[["@x@"]]}'><table><tbody><tr><td>$x$</td></tr></tbody></table></div>`;
  const loaded = element(`<div>${readForEditor(`<p>$x$</p>${table}<div class="table-block empty"></div>`)}</div>`);
  expect(loaded.querySelector('p > .ql-formula')?.getAttribute('data-value')).toBe('x');
  expect([...loaded.querySelectorAll('.table-block')].map(readTable)).toMatchObject([{ body: [['@x@']] }]);
  expect(loaded.querySelector('table')).toBeNull();
});
