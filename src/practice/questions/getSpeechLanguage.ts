import type { AskedWord } from '../run/parts.ts';

/** The speech language of the answer or of the question. */
export function getSpeechLanguage({ languages, currentItem }: AskedWord, isAnswer = false): string | undefined {
  const spoken = isAnswer ? currentItem.answer_locale : currentItem.question_locale;
  return languages.find(({ locale }) => locale === spoken)?.code;
}
