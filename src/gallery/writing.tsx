/*
 * Shows the text editor in several configurations, with the HTML it stores and that HTML as
 * readers see it below each one. The sample texts are put together once, when the module loads,
 * and each entry of `fields` becomes one `Field`, which passes its settings on to the editor.
 * Edits come back through `onChange` into the state of that one `Field`, so the samples do not
 * affect each other. Pictures, dialogs and toasts that the editor may call for go through the one
 * store, which is why the overlays and toasts are rendered inside the same `Provider`.
 */
import { type ComponentProps, useState } from 'react';
import { Provider } from 'react-redux';
import { overlays } from '../overlays.ts';
import { QuizAnswers } from '../quizzes/richText/answers/QuizAnswers.tsx';
import { WYSIWYG } from '../quizzes/richText/WYSIWYG.tsx';
import { Overlays } from '../shell/Overlays.tsx';
import { Toasts } from '../shell/toasts/Toasts.tsx';
import { store } from '../store.ts';
import { StoredContent } from '../ui/richText/pageContent/StoredContent.tsx';
import { Specimen } from './Specimen.tsx';

/**
 * `String.raw` keeps the backslashes of the formulas: in an ordinary template, `\f` in `\frac`
 * would become a form feed. The last formula leaves its brace open on purpose of showing how a
 * formula that cannot be read is displayed.
 */
const theory = String.raw`<p>The roots of <strong>ax² + bx + c = 0</strong> are $x = \frac{-b \pm \sqrt{b^2 - 4ac}}{2a}$, as long as <em>the discriminant</em> is not <u>negative</u>.</p><h2>Steps</h2><ol><li>Work out $b^2 - 4ac$.</li><li>Fill in the formula.</li></ol><ul><li>Mind the signs!</li></ul><p>Broken: $\frac{$</p>`;

/**
 * The result stands in an attribute between double quotes, so the quotes of the JSON must be
 * written as entities: `{"id":"roots"}` becomes `{&quot;id&quot;:&quot;roots&quot;}`. The HTML
 * parser turns them back when the attribute is read.
 */
const record = (data: object) => JSON.stringify(data).replaceAll('"', '&quot;');
const table = {
  id: 'roots',
  withHeader: true,
  body: [
    ['Discriminant', 'Solutions'],
    ['@D > 0@', 'two'],
    ['@D = 0@', 'one'],
  ],
};
const withMedia = `${theory}<div class="table-block" id="roots" data-val="${record(table)}"></div><p>A picture:</p><figure class="attachment"><img src="/pictures/illustration-math.svg" alt="A parabola"><figcaption>A parabola</figcaption></figure>`;
const blank = {
  id: 7,
  answer: 'Paris',
  answer_variations: [],
  case_sensitive: true,
  punctuation_sensitive: false,
  hint: 'P…',
};
const withBlanks = `<p>The capital of France is <span class="inline-answer" data-val="${record(blank)}"></span>.</p>`;

/**
 * Each key serves as heading, React key and `idKey` of the editor, so it has to differ from the
 * others.
 */
const fields: Record<string, ComponentProps<typeof WYSIWYG>> = {
  'Everything that quizzes offer': { content: withMedia, placeholder: 'Describe your question' },
  'With blanks': { content: withBlanks, answerOption: true, placeholder: 'Describe your question and add answers' },
  'With videos and sounds, which no page offers yet': {
    content: `<p>Listen first.</p><div class="audio-content" id="station" data-val="${record({ id: 'station', src: '/sandbox/media/at-the-station.mp3', options: { speed: false } })}"></div>`,
    allowAddAudio: true,
    allowAddVideo: true,
  },
  'Text only': { onlyTextMode: true, placeholder: 'Describe the answer' },
  'One line with formulas, at most 120 characters': {
    onlyFormulas: true,
    preventNextLineByEnter: true,
    maxCharactersLength: 120,
    placeholder: 'Term',
  },
  'Without a toolbar': { disabledToolbar: true, placeholder: 'Option 1' },
};

/** The field for texts, with what it stores and what readers see. */
export default function Writing() {
  return (
    <Provider store={store}>
      {Object.entries(fields).map(([name, props]) => (
        <Field key={name} name={name} {...props} />
      ))}
      <Specimen name="QuizAnswers" wide onCard>
        <QuizAnswers setAnswers={() => {}} answerData={{ answer: 'Paris', case_sensitive: true }} />
      </Specimen>
      <Overlays overlays={overlays} />
      <Toasts />
    </Provider>
  );
}

/**
 * `name` is taken out here because the editor gets it as `idKey`; what remains are purely the
 * editor's own props.
 */
function Field({ name, ...props }: ComponentProps<typeof WYSIWYG> & { name: string }) {
  // The editor keeps getting the original `content`, while `stored` follows its changes. Until the
  // first change the panel shows the sample itself, or nothing where a sample has no content.
  const [stored, setStored] = useState(props.content ?? '');
  return (
    <Specimen name={name} wide onCard>
      <WYSIWYG {...props} idKey={name} onChange={setStored} />
      <details>
        <summary>Stored, and as readers see it</summary>
        <code>{stored}</code>
        <StoredContent html={stored} />
      </details>
    </Specimen>
  );
}
