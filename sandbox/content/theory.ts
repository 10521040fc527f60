/**
 * Holds short lessons as HTML strings, keyed by the name of a part, with text in the language that
 * suits the lesson. Two small helpers write the markup for figures and tables; they run while the
 * object is being built, so as constants they have to stand above it. Formulas sit between dollar
 * signs and double their backslashes, because a single one would be taken as an escape:
 * `\\frac{3}{4}` arrives as `\frac{3}{4}`, while `\f` would become a form feed. In the template
 * strings a dollar sign stays plain text unless a brace follows it directly.
 */
const picture = (name: string, text: string) =>
  `<figure class="attachment"><img src="/pictures/${name}.svg" alt="${text}"><figcaption>${text}</figcaption></figure>`;
/**
 * Cells go in as HTML, not as plain text, which is how the first row of the tenses gets its bold
 * headings. Both joins need the empty string: an array put straight into a template would leave
 * commas between cells and rows. One row of 'a' and 'b' gives one tr with two td. Rows are not
 * padded to equal length, so a blank corner has to be passed as an empty string, as the table of
 * the German cases does; without it the articles would move one column to the left.
 */
const table = (...rows: string[][]) =>
  `<table><tbody>${rows.map((row) => `<tr>${row.map((cell) => `<td>${cell}</td>`).join('')}</tr>`).join('')}</tbody></table>`;

/** What there is to know, by the part of a subject to which a topic belongs. A part without text has only videos. */
export const theory: Record<string, string> = {
  Texts:
    '<p>Nobody reads every word. <strong>Skim</strong> first: title, pictures, the first line of each paragraph. Then you know where to look.</p><p>Signal words tell what comes next:</p><ul><li><em>however, but</em>: something different</li><li><em>because, so</em>: a reason or its result</li><li><em>for instance</em>: an example</li></ul>',
  Letters:
    '<p>Who will read it? A friend gets <em>Hi Sam</em>, a company <em>Dear Sir or Madam</em>.</p><ol><li>Say why you write.</li><li>Tell what happened, in order.</li><li>Say what you would like.</li></ol><p>End a formal letter with <em>Yours faithfully</em>.</p>',
  'Words in their place':
    '<p>English likes its order: <strong>who, does, what, where, when</strong>.</p><p><em>I (who) eat (does) an apple (what) in the park (where) every day (when).</em></p>',
  Tenses: `<h2>When did it happen?</h2><p>English shows with the verb when something happens.</p>${table(
    ['<strong>Tense</strong>', '<strong>Example</strong>', '<strong>Use it for</strong>'],
    ['present simple', 'I walk', 'what happens often'],
    ['present continuous', 'I am walking', 'what happens now'],
    ['past simple', 'I walked', 'what is over'],
    ['present perfect', 'I have walked', 'what still matters'],
  )}<h2>Irregular verbs</h2><p>Many of the most common verbs have a past of their own: <em>go, went, gone</em>. Learn them by heart, ten a day.</p><p>With <em>yesterday</em>, <em>last week</em> or <em>in 2019</em> the past simple is always right.</p>`,
  'On the way':
    '<p>A polite question opens doors: <em>Could you tell me …?</em> works better than <em>Where is …?</em></p><p>Did you not understand? <em>Sorry, could you say that again?</em></p>',
  'Les verbes':
    '<p>Le passé composé a deux parties: <strong>avoir</strong> ou <strong>être</strong>, et le participe.</p><ul><li>J’<strong>ai mangé</strong> une pomme.</li><li>Je <strong>suis allé</strong> à Paris.</li></ul>',
  'Les articles': '<p>Du pain, de la soupe, des fraises. Après <em>pas</em>: pas <strong>de</strong> pain.</p>',
  Fälle: `<p>Who does it? Nominativ. Whom or what? Akkusativ. To whom? Dativ.</p>${table(
    ['', 'der', 'die', 'das'],
    ['Akkusativ', 'den', 'die', 'das'],
    ['Dativ', 'dem', 'der', 'dem'],
  )}`,
  'How plants live': `<h2>Food from light</h2><p>A plant needs <strong>light, water and carbon dioxide</strong>. In its leaves it makes glucose from them, and gives off oxygen:</p><p>$6CO_2 + 6H_2O \\rightarrow C_6H_{12}O_6 + 6O_2$</p>${picture('word-sun', 'All of it begins with the sun')}<h2>Up and down</h2><p>Roots take water from the soil. Narrow tubes in the stem bring it to the leaves. Other tubes bring the glucose down again.</p>`,
  'Blood and air':
    '<p>The heart is two pumps side by side. The right one sends blood to the lungs, where it takes up oxygen. The left one sends it through the whole body.</p><p>At rest it beats about 70 times a minute: that is more than 100,000 times a day.</p>',
  Food: '<p>From mouth to end, food travels about eight metres. Enzymes cut it into parts that are small enough to pass into the blood.</p>',
  Cells:
    '<p>All that lives is made of cells. A plant cell has a wall, and chloroplasts; an animal cell has neither.</p><p>A cell divides in two, and each half has a copy of all the DNA.</p>',
  'Greece and Rome':
    '<p>A Greek <strong>polis</strong> was a city with the land around it, and ruled itself. Rome became an empire of sixty million people, held together by roads, laws and soldiers.</p>',
  Revolutions:
    '<p>1450: books are printed. 1789: the French depose their king. From 1760 on: steam drives machines. Each time, much of what everybody took for granted was over in one generation.</p>',
  'Parts of a whole':
    '<p>A fraction, a decimal and a percentage can say the same: $\\frac{3}{4} = 0.75 = 75\\%$.</p><p>20% off means that 80% is left: $0.8 \\times 45 = 36$.</p>',
  Equations:
    '<h2>Keep the balance</h2><p>What you do on one side, do on the other: $3x + 2 = 14$, so $3x = 12$, so $x = 4$.</p><h2>With a square</h2><ul><li>Write it as a product: $(x - 2)(x - 3) = 0$</li><li>Or use the formula: $x = \\frac{-b \\pm \\sqrt{b^2 - 4ac}}{2a}$</li></ul>',
  Graphs: '<p>$y = ax + b$ is a line: $a$ tells how steep it is, $b$ where it starts. $y = x^2$ is a parabola.</p>',
  Triangles:
    '<p>In a triangle with a right angle $a^2 + b^2 = c^2$, where $c$ is the longest side. With sides of 3 and 4 that is 5.</p>',
  Circles: '<p>Around: $2\\pi r$. Inside: $\\pi r^2$.</p>',
  'Rivers and sea':
    '<p>The sun lifts water from the sea. It falls as rain, and rivers bring it back. On its way it takes sand along, and leaves it where it slows down.</p><p>A quarter of the Netherlands lies below the sea. Without dykes and pumps more than half would be wet at times.</p>',
  'Plates in motion':
    '<p>The crust of the earth lies in plates that move a few centimetres a year. Where they meet, mountains rise, the earth shakes, and volcanoes grow.</p>',
  Motion: '<p>Speed is distance by time: $v = \\frac{s}{t}$. From m/s to km/h, multiply by 3.6.</p>',
};
