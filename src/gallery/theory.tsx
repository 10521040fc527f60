/*
 * Shows theory in the form in which it is stored, as HTML with formulas and embedded media, and
 * then the audio and video players by themselves. Four texts go through the same page component:
 * formulas and a table, a video with a figure, an audio fragment, and content that cannot be read.
 * Media stand in the HTML as empty elements whose `data-val` attribute carries a JSON record,
 * written by the helper below. That record sits between single quotes, so its texts must not
 * contain an apostrophe, which would end the attribute early.
 */
import { useState } from 'react';
import type { Crumb } from '../core/records.ts';
import { Button } from '../ui/buttons/Button.tsx';
import { AudioPlayer } from '../ui/media/audio/AudioPlayer.tsx';
import { VideoModal } from '../ui/media/video/VideoModal.tsx';
import { VideoPlayer } from '../ui/media/video/VideoPlayer.tsx';
import { Breadcrumbs } from '../ui/page/breadcrumbs/Breadcrumbs.tsx';
import { jetpackIcon } from '../ui/pictures/illustrations.ts';
import { PageContent } from '../ui/richText/pageContent/PageContent.tsx';
import { Specimen } from './Specimen.tsx';

/** An element of stored content with its record, as the editor writes it. */
const block = (className: string, record: object) =>
  `<div class="${className}" contenteditable="false" data-val='${JSON.stringify(record)}'></div>`;
/**
 * One address for the listening text and for three of the players; the fourth player gets a
 * different one.
 */
const sound = '/sandbox/media/at-the-station.mp3';

/**
 * `String.raw` leaves the backslashes of the formulas alone, but `${` would still start a
 * substitution, so a formula here cannot open with a brace. Smaller and greater than are written
 * as entities because this is HTML. The example adds up: D is 9 + 40 = 49 with root 7, which gives
 * 10 / 4 = 2½ and -4 / 4 = -1.
 */
const equations = String.raw`
<p>A <strong>quadratic equation</strong> has the form $ax^2 + bx + c = 0$ with $a \neq 0$. How many solutions it has depends on the **discriminant** $D = b^2 - 4ac$.</p>
<div class="table-block" contenteditable="false"><div class="table-wrap"><table class="table"><tbody>
<tr><th>Discriminant</th><th>Solutions</th><th>The graph of $y = ax^2 + bx + c$</th></tr>
<tr><td>$D &gt; 0$</td><td>two</td><td>cuts the x-axis twice</td></tr>
<tr><td>$D = 0$</td><td>one</td><td>touches the x-axis</td></tr>
<tr><td>$D &lt; 0$</td><td>none</td><td>stays on one side of it</td></tr>
</tbody></table></div></div>
<h2>The quadratic formula</h2>
<p>If $D \geq 0$, the solutions are $$x = \frac{-b \pm \sqrt{b^2 - 4ac}}{2a}$$</p>
<ol><li>Bring everything to the left, so that the right side is $0$.</li><li>Write down $a$, $b$ and $c$. Mind the signs!</li><li>Work out $D$ first, then fill in the formula.</li></ol>
<p><em>Example.</em> For $2x^2 - 3x - 5 = 0$ we have $D = (-3)^2 - 4 \cdot 2 \cdot (-5) = 49$, so $x = \frac{3 + 7}{4} = 2\frac{1}{2}$ or $x = \frac{3 - 7}{4} = -1$.</p>`;

/**
 * A plain template, as the text has no backslashes and needs the helper to fill in the video
 * record. The figure includes the editor's own leftovers, an editable caption and a remove button,
 * because stored content can hold them.
 */
const waterCycle = `
<p>All the water on earth is on a journey. It never begins and never ends: the <strong>water cycle</strong>.</p>
${block('video-content', { id: 'v1', videoId: '824804225' })}
<h2>Three steps</h2>
<ul><li><strong>Evaporation</strong>: the sun warms the sea, and water becomes vapour.</li><li><strong>Condensation</strong>: the vapour cools down and turns into the drops of a cloud.</li><li><strong>Precipitation</strong>: the drops fall as rain or snow.</li></ul>
<figure class="attachment" contenteditable="false"><img src="/pictures/illustration-geography.svg" alt="The earth"><figcaption contenteditable="true">Only 3 % of all water is fresh.</figcaption><button type="button" class="remove-btn"><span class="icon icon-trash-can"></span></button></figure>`;

/**
 * Sets the three player options to true inside the record, whereas the separate players further
 * down get theirs as props or go without.
 */
const listening = `
<p>You are going to hear a conversation at a railway station. Read the questions first.</p>
${block('audio-content', { id: 'a1', src: sound, options: { replay: true, rewinding: true, speed: true } })}
<ol><li>When is the man coming back?</li><li>From which platform does his train leave?</li></ol>`;

/**
 * Three different failures: a formula that breaks off, a record that is not valid JSON, and an
 * element with no record at all. This template is not raw, so the backslash is doubled to end up
 * as one.
 */
const broken = `<p>What cannot be read stays empty, and a formula shows its source: $\\frac{$</p>
<div class="video-content" data-val="{broken"></div><div class="audio-content">an old player</div>`;

/**
 * Runs from the outermost level to the innermost. The optional fields vary on purpose of the
 * display: the first crumb has an icon and content, the second a list of extra names, the third
 * just the required basics. The same trail is drawn a second time as a public one.
 */
const trail: Crumb[] = [
  { type: 'subject', id: 1, name: 'Mathematics', icon_url: '/pictures/math.svg', has_content: true },
  { type: 'book', id: 2, name: 'Numbers and Space', names: ['3 havo', '12th edition'] },
  { type: 'chapter', id: 3, name: 'Quadratic equations' },
];

/** Theory as it is stored, and the players that stand in it. */
export default function Theory() {
  // Shared with the video dialog, which receives the setter: the button opens it, and the dialog
  // can close itself through the same state.
  const [isVideoOpen, setIsVideoOpen] = useState(false);
  // Set when the dialog asks to share, and not reset, so the word "Shared" stays as proof that the
  // callback ran.
  const [isSharing, setIsSharing] = useState(false);
  // The four texts use their titles as React keys, since their specimens all carry the same name.
  // A new text therefore needs a title of its own.
  return (
    <>
      <Specimen name="Breadcrumbs" wide>
        <Breadcrumbs breadcrumbs={trail} />
        <Breadcrumbs breadcrumbs={trail} isPublic />
        <Breadcrumbs loading />
      </Specimen>
      {[
        ['Quadratic equations', equations],
        ['The water cycle', waterCycle],
        ['At the station', listening],
        ['Broken', broken],
      ].map(([title, content]) => (
        <Specimen key={title} name="PageContent" wide onCard>
          <div>
            <PageContent title={title} content={content} />
          </div>
        </Specimen>
      ))}
      <Specimen name="AudioPlayer: everything, nothing allowed, in the editor, without a sound" wide>
        <AudioPlayer src={sound} />
        <AudioPlayer src={sound} options={{ replay: false, rewinding: false, speed: false }} />
        <AudioPlayer src={sound} onRemove={() => {}} />
        <AudioPlayer src="/sandbox/media/none.mp3" />
      </Specimen>
      <Specimen name="VideoPlayer: with chapters, ended, in a panel" wide>
        <VideoPlayer id="824804225" />
        <VideoPlayer id="2" shareVideo={() => {}} showImmediateEndedBanner />
        <VideoPlayer
          id="4"
          endedBanner={{
            title: 'Well done!',
            img: jetpackIcon,
            bgColor: 'purple',
            btnTitle: 'Next',
            hideBtnIcon: true,
          }}
          showImmediateEndedBanner
          onRemove={() => {}}
        />
        <div style={{ maxWidth: 400 }}>
          <VideoPlayer id="1" drawer />
        </div>
      </Specimen>
      <Specimen name="VideoModal">
        <Button type="flat" title="Watch" onClick={() => setIsVideoOpen(true)} />
        <VideoModal
          id="824804225"
          open={isVideoOpen}
          setIsVideoModalOpen={setIsVideoOpen}
          shareVideo={() => setIsSharing(true)}
        />
        {isSharing && 'Shared'}
      </Specimen>
    </>
  );
}
