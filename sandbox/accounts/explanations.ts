/*
 * Answers requests for explanation slides from a table that maps an identifier to a function
 * building its slides. The builder receives `say`, which picks the English or the Dutch text for
 * the viewer, so the language is settled per request and not when the module loads. Serving slides
 * also records their identifier on the account of a signed-in user. That list lives in the
 * sandbox's world and starts with the names that `person()` in people.ts fills in.
 */
import type { ExplanationBlock } from '../../src/accounts/onboarding/records.ts';
import { refuse, type SandboxApp, viewerOf, wordFor } from '../server/request.ts';

/** The slides that explain something to a user, most of them once. */
export function mountExplanations(app: SandboxApp) {
  app.get('/api/v3/public/explanation_blocks/:identifier', (c) => {
    const identifier = c.req.param('identifier');
    // The identifier comes from the address. Without `hasOwn`, a name such as `toString` would
    // find a function inherited from Object and call it as if it built slides.
    const create = Object.hasOwn(explanations, identifier) ? explanations[identifier] : undefined;
    // Leaves before anything is recorded, so an unknown identifier never ends up in a user's list.
    if (!create) return refuse(404, { error: 'There is no such explanation' });
    const user = c.get('user');
    // A visitor has no account: the list is empty, nothing is stored, and the slides are served
    // all the same.
    const seen = user?.viewed_one_off_explanation_blocks ?? [];
    // Each identifier is recorded once. Emma starts with three; asking for `exercise_completed`
    // twice leaves her with four. Having seen slides does not stop them from being served again,
    // so holding them back is up to whoever reads the list.
    if (user && !seen.includes(identifier)) user.viewed_one_off_explanation_blocks = [...seen, identifier];
    const explanation_blocks = create((english, dutch) => wordFor(viewerOf(c), english, dutch));
    return c.json({ explanation_blocks });
  });
}

/**
 * Takes the bare name of the picture: `book` becomes `/static/book.svg`.
 */
const picture = (name: string) => `/static/${name}.svg`;

/**
 * Declared below its use, which works because the handler reads it only when a request comes in.
 * The `undefined` in the type makes the compiler insist on the check for a missing entry.
 */
const explanations: Record<
  string,
  ((say: (english: string, dutch: string) => string) => ExplanationBlock[]) | undefined
> = {
  // The slides are sent in the order of this array. `bullets` and `hint` belong to single slides
  // and may be left out.
  onboarding_user: (say) => [
    {
      title: say('Welcome!', 'Welkom!'),
      text: say(
        'Learn your words, practise for your tests and see how far you have come.',
        'Leer je woorden, oefen voor je toetsen en zie hoe ver je bent.',
      ),
      image_url: picture('jetpackWithoutBg'),
      background_color: '#8952da',
    },
    {
      title: say('Everything from your books', 'Alles uit je boeken'),
      text: say('Choose your subjects, and your books come with them.', 'Kies je vakken, dan komen je boeken mee.'),
      image_url: picture('book'),
      background_color: '#20b6f8',
      bullets: [
        { text: say('The word lists of each chapter', 'De woordenlijsten van elk hoofdstuk') },
        { text: say('Topics with a video', 'Onderwerpen met een video') },
        { text: say('Practice tests', 'Oefentoetsen') },
      ],
    },
    {
      title: say('A little every week', 'Elke week een beetje'),
      text: say('Practise each week and your streak grows.', 'Oefen elke week, dan groeit je streak.'),
      image_url: picture('flame'),
      background_color: '#ffd600',
      hint: { description: say('Ten minutes are enough.', 'Tien minuten is genoeg.') },
    },
  ],
  onboarding_qna: (say) => [
    {
      title: say('Ask your question', 'Stel je vraag'),
      text: say('Others know the answer, and you know theirs.', 'Anderen weten het antwoord, en jij dat van hen.'),
      image_url: picture('qnaSingle'),
      background_color: '#20b6f8',
      bullets: [
        { text: say('Look first whether it was asked before', 'Kijk eerst of de vraag al gesteld is') },
        { text: say('One question at a time', 'Eén vraag tegelijk') },
      ],
    },
  ],
  onboarding_live_battle: (say) => [
    {
      title: say('A battle with your class', 'Een battle met je klas'),
      text: say('Whoever answers first and right gets the most points.', 'Wie snel en goed antwoordt, krijgt punten.'),
      image_url: picture('twoPeople'),
      background_color: '#29b966',
      primary_button_title: say('Start', 'Begin'),
    },
  ],
  // Not among the names that `person()` marks as seen, so the accounts of the school start without
  // it.
  exercise_completed: (say) => [
    {
      title: say('Your first exercise is done', 'Je eerste oefening is klaar'),
      text: say('Here you see which words you know.', 'Hier zie je welke woorden je kent.'),
      image_url: picture('thankYou'),
      background_color: '#ffd600',
      primary_button_title: say('Close', 'Sluiten'),
    },
  ],
  onboarding_fill_in_the_blanks: (say) => [
    {
      title: say('Fill in the blanks', 'Vul de gaten in'),
      text: say('Type the missing words in the text.', 'Typ de woorden die in de tekst ontbreken.'),
      image_url: picture('typing'),
      background_color: '#8952da',
    },
  ],
  onboarding_in_your_mind: (say) => [
    {
      title: say('In your mind', 'In gedachten'),
      text: say('Think of the answer, then say whether you had it.', 'Bedenk het antwoord en zeg of je het had.'),
      image_url: picture('floating'),
      background_color: '#20b6f8',
    },
  ],
  // The one entry with an address for its first button and with a second button. The second has a
  // title but no address.
  start_tutor_chat: (say) => [
    {
      title: say('Ask Brimo', 'Vraag het Brimo'),
      text: say('Brimo explains what you do not understand yet.', 'Brimo legt uit wat je nog niet snapt.'),
      image_url: picture('brimoWaving'),
      background_color: '#8952da',
      primary_button_title: say('Choose a subject', 'Kies een vak'),
      primary_button_url: '/subjects',
      secondary_button_title: say('Not now', 'Niet nu'),
    },
  ],
};
