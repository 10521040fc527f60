/*
 * Chooses a scripted reply to a chat message. The conditions in answer are tried from top to
 * bottom and the first that fits wins: openings without text, then pressed buttons, then words in
 * the typed text, and at last a general reply. Most replies pass through speak, which cuts the
 * text into words and adds the buttons as one JSON piece. A pressed button comes back as the text
 * of a later message and is parsed there.
 */
import { topics } from '../content/curriculum.ts';
import { type Viewer, wordFor } from '../server/request.ts';

/**
 * What the client sends. The visitor's text is empty when the tutor should begin, and holds JSON
 * when a button was pressed.
 */
export interface Said {
  message: { visitor: string; tutor?: string };
  topic_id?: number;
  subject?: string;
  question?: { text: unknown; answer: { answer_given?: unknown[] } };
}
/**
 * The pieces are streamed in this order, and joined together they are the text in the log. So
 * spaces and line breaks have to be within the pieces.
 */
export interface Reply {
  pieces: string[];
  isError?: boolean;
  /** The tutor begins about something else. */
  isNewTalk?: boolean;
  /**
   * Passed on to the client as a header.
   */
  authCall?: 'immediate' | 'postpone';
  /** It does not come to its end. */
  end?: 'breaks' | 'stalls';
}
/**
 * A button returns as this same record, so param has to hold what the answer to it needs, such as
 * the name of the chosen subject.
 */
interface Button {
  type: string;
  action?: 'BUTTON';
  text?: string;
  param?: unknown;
}

/**
 * What the tutor says. The words "error", "formula", "human", "bye", "long", "nothing", "break" and "stall" lead to the rarer answers.
 */
export function answer(said: Said, context: Record<string, string>, viewer: Viewer): Reply {
  const say = (english: string, dutch: string) => wordFor(viewer, english, dutch);
  const button = (type: string, english: string, dutch: string, param?: unknown) =>
    buttons([{ type, action: 'BUTTON', text: say(english, dutch), param }]);
  const { visitor } = said.message;
  // An opening brace is the only mark of a pressed button; other text counts as typed.
  const pressed: Button | undefined = visitor.startsWith('{') ? JSON.parse(visitor) : undefined;
  // The topic of the message goes before that of the token. Context values are strings, and a
  // missing one becomes NaN, which is turned into undefined so that no topic is found.
  const topicId = said.topic_id ?? (Number(context.topic_id) || undefined);
  const topic = topics.find(({ id }) => id === topicId);
  // Without a topic this is an empty text, which adds nothing to the joined reply.
  const practice = topic
    ? buttons([
        {
          type: 'PRACTICE_TOPIC',
          text: say('Practise this topic', 'Oefen dit onderwerp'),
          param: { topic_id: topic.id, stream_id: null },
        },
      ])
    : '';

  // This has to come before the greeting, since a message about a question may have a topic as
  // well and would then be greeted instead.
  if (said.question && !visitor)
    return speak(
      said.question.answer.answer_given
        ? say(
            'Good that you ask! Look at what the question wants to know, and compare your answer with it word by word. Where do they part?\n\n',
            'Goed dat je het vraagt! Kijk wat de vraag wil weten, en vergelijk je antwoord er woord voor woord mee. Waar gaat het uit elkaar?\n\n',
          )
        : say(
            'Stuck? Let us take it apart together. Which word in the question matters most?\n\n',
            'Kom je er niet uit? We halen de vraag samen uit elkaar. Welk woord is het belangrijkst?\n\n',
          ),
      button('ANSWER_EXPLANATION_ACTION', 'Give me a hint', 'Geef me een hint'),
    );
  // The greeting opens a new talk, which the chat route marks with a divider in the log and in a
  // header.
  if (!visitor && topic)
    return {
      ...speak(
        say(
          `Hi! 🌱 You are working on “${topic.title}”. I can explain it, or find out what you know already.\n\n`,
          `Hoi! 🌱 Je bent bezig met ‘${topic.title}’. Ik kan het uitleggen, of kijken wat je al weet.\n\n`,
        ),
        button('CHECK_KNOWLEDGE', 'Test what I know', 'Test wat ik weet'),
      ),
      isNewTalk: true,
      authCall: 'postpone',
    };

  // Without a known topic the subject from the token's context is named.
  if (pressed?.type === 'CHECK_KNOWLEDGE')
    return {
      ...speak(
        say(
          `Here we go! In your own words: what is the main idea of “${topic?.title ?? context.subject}”?\n\nYou can also practise it with questions.\n\n`,
          `Daar gaan we! In je eigen woorden: waar gaat ‘${topic?.title ?? context.subject}’ over?\n\nJe kunt het ook met vragen oefenen.\n\n`,
        ),
        practice,
      ),
      authCall: 'immediate',
    };
  if (pressed?.type === 'SUBJECT_SWITCH')
    return speak(
      say(`${pressed.param} it is! What would you like to know?`, `${pressed.param}, prima! Wat wil je weten?`),
    );
  // Other buttons get the hint. As this ends the pressed ones, the tests below see typed text
  // only.
  if (pressed)
    return speak(
      say(
        'A hint: read the sentence once more without the word you are unsure about. What is missing then?',
        'Een hint: lees de zin nog eens zonder het woord waarover je twijfelt. Wat mis je dan?',
      ),
    );

  // The whole message must be equal to this; a sentence that contains it does not count.
  if (visitor === 'show_subject_list') {
    const subjects = [
      ['Mathematics', 'Wiskunde'],
      ['Biology', 'Biologie'],
      ['English', 'Engels'],
      ['History', 'Geschiedenis'],
    ] as const;
    // The param is the name in the viewer's language, because the reply to the pressed button
    // repeats it literally.
    const offered = subjects.map(([english, dutch]) => {
      const text = say(english, dutch);
      return { type: 'SUBJECT_SWITCH', action: 'BUTTON', text, param: text } as const;
    });
    const stay = {
      type: 'SUBJECT_SWITCH',
      action: 'BUTTON',
      text: say('Stay here', 'Blijf hier'),
      param: 'continue',
    } as const;
    return speak(
      say('Which subject shall we talk about?\n\n', 'Over welk vak zullen we praten?\n\n'),
      buttons([...offered, stay]),
    );
  }
  if (visitor === 'continue') return speak(say('Then we go on where we were.', 'Dan gaan we verder waar we waren.'));
  // The word boundaries keep "terror" from matching. From here on the order decides between words:
  // "a long error" gets this reply, not the long one.
  if (/\berror\b/i.test(visitor))
    return {
      ...speak(
        say('Sorry, I have lost my thread.\n\n', 'Sorry, ik ben de draad kwijt.\n\n'),
        button('HANDLE_ERROR_RESEND', 'Send again', 'Stuur opnieuw'),
      ),
      isError: true,
    };
  // No pieces at all: the stream closes without a byte, and the log gets an empty answer.
  if (/\bnothing\b/i.test(visitor)) return { pieces: [] };
  if (/\bhuman\b/i.test(visitor))
    return speak(
      say('Of course. Our tutors like to help.\n\n', 'Natuurlijk. Onze tutoren helpen je graag.\n\n'),
      button('ZENDESK', 'Ask a human tutor', 'Vraag een menselijke tutor'),
    );
  if (/\bbye\b/i.test(visitor))
    return speak(say('See you soon! 👋\n\n', 'Tot gauw! 👋\n\n'), button('CLOSE', 'Close the chat', 'Sluit de chat'));
  // The pieces are made here without speak. Each twelfth, from the first on, starts a new line and
  // holds a formula in one piece: 167 of the 2000.
  if (/\blong\b/i.test(visitor))
    return { pieces: Array.from({ length: 2000 }, (_, index) => `${index % 12 ? 'leaf' : '\nRoots $x^2$ and'} `) };
  if (/\bformula|formule|pythagoras\b/i.test(visitor))
    return speak(
      say(
        'In a right-angled triangle the two short sides tell you the long one:\n\n$a^2 + b^2 = c^2$\n\nWith sides of 3 and 4 that is $c = \\sqrt{3^2 + 4^2} = 5$.',
        'In een rechthoekige driehoek vind je met de twee korte zijden de lange:\n\n$a^2 + b^2 = c^2$\n\nMet zijden van 3 en 4 is dat $c = \\sqrt{3^2 + 4^2} = 5$.',
      ),
    );
  const reply = speak(
    say(
      'Good question! Plants catch sunlight with their green leaves. With that energy they turn water and carbon dioxide into sugar.\n\nThe oxygen that is left over is what you breathe. ',
      'Goede vraag! Planten vangen zonlicht op met hun groene bladeren. Met die energie maken ze van water en koolstofdioxide suiker.\n\nDe zuurstof die overblijft, adem jij in. ',
    ),
  );
  // Only this last reply can break off or stall. "Break the long one" is caught by "long" above
  // and comes to its end.
  return { ...reply, end: /\bbreak\b/i.test(visitor) ? 'breaks' : /\bstall\b/i.test(visitor) ? 'stalls' : undefined };
}

/**
 * A list even for a single button, written as one piece so that speak does not cut it at its
 * spaces.
 */
const buttons = (entries: Button[]) => JSON.stringify(entries);

/** Word by word, and buttons at once. */
const speak = (text: string, ...lists: string[]): Reply => ({ pieces: [...(text.match(/\S+\s*/g) ?? []), ...lists] });
