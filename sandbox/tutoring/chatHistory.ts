/*
 * Makes up an earlier chat log by repeating a few fixed questions and answers, in the language of
 * the viewer. The entries have the same form as those that the chat adds later, with ids from 1
 * upwards, so that both fit in one list.
 */
import type { AiChatLogEntry } from '../../src/tutoring/chat/records.ts';
import { type Viewer, wordFor } from '../server/request.ts';

const talks: [question: string, answer: string, dutchQuestion: string, dutchAnswer: string][] = [
  [
    'Why is the sky blue?',
    'Air scatters blue light more than red light. So from everywhere above you some blue reaches your eyes.',
    'Waarom is de lucht blauw?',
    'Lucht verstrooit blauw licht meer dan rood licht. Van overal boven je komt dus wat blauw in je ogen.',
  ],
  [
    'What is the difference between “since” and “for”?',
    '“Since” names the beginning: since Monday. “For” names how long: for three days.',
    'Wat is het verschil tussen ‘since’ en ‘for’?',
    '‘Since’ noemt het begin: since Monday. ‘For’ noemt hoe lang: for three days.',
  ],
  [
    'How do I add fractions?',
    'Make the denominators equal first: $\\frac{1}{2} + \\frac{1}{3} = \\frac{3}{6} + \\frac{2}{6} = \\frac{5}{6}$.',
    'Hoe tel ik breuken op?',
    'Maak eerst de noemers gelijk: $\\frac{1}{2} + \\frac{1}{3} = \\frac{3}{6} + \\frac{2}{6} = \\frac{5}{6}$.',
  ],
  [
    'Who won the French Revolution?',
    'Nobody for long! First the citizens, then the Jacobins, and in the end a general: Napoleon.',
    'Wie won de Franse Revolutie?',
    'Niemand voor lang! Eerst de burgers, toen de jakobijnen, en uiteindelijk een generaal: Napoleon.',
  ],
];
/**
 * More than two pages of history, so that paging back can be tried.
 */
const count = 50;
const dayMs = 86_400_000;
const minuteMs = 60_000;

/** What a pupil has asked on the days before: four questions a day. Others have only begun. */
export function formerTalks(viewer: Viewer): AiChatLogEntry[] {
  // A viewer without a user id counts as 0 and does get the talks.
  if ((viewer.userId ?? 0) > 2) return [];
  // setHours returns the time in milliseconds, here noon of today on the server's clock.
  const noon = new Date().setHours(12, 0, 0, 0);
  return Array.from({ length: count }, (_, index): AiChatLogEntry => {
    const [question, reply, dutchQuestion, dutchReply] = talks[index % talks.length] as (typeof talks)[number];
    // The first entry is 50 / 4 = 12.5, rounded up to 13 days ago, and the last 1 / 4, rounded up
    // to 1. So none falls on today.
    const daysAgo = Math.ceil((count - index) / talks.length);
    return {
      chat_log: { user: wordFor(viewer, question, dutchQuestion), assistant: wordFor(viewer, reply, dutchReply) },
      chat_log_id: index + 1,
      added_on: new Date(noon - daysAgo * dayMs + (index % talks.length) * 5 * minuteMs).toISOString(),
      session_id: `session-${viewer.userId}`,
    };
  });
}
