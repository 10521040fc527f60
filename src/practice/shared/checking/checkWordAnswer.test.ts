/*
 * Pins down what checkWordAnswer accepts and refuses, in two tables of answer, expected word and
 * rules. Rows of the first table have to come out right. Rows of the second have to come out
 * wrong, and also list the flags that must be true.
 */
import { expect, test } from 'vitest';
import { checkWordAnswer } from './checkWordAnswer.ts';

/**
 * A rule that is left out is off and its differences are forgiven, so this is the mildest set.
 */
const none = {};
const capitals = { capitals: true };
const punctuation = { punctuation: true };
const diacritics = { diacritics: true };
const all = { capitals: true, punctuation: true, diacritics: true };

// For "to go off", the word "(to) go (away/off)" is spelled out as 2 × 3 = 6 texts: nothing or
// "to" in front, and nothing, "away" or "off" behind. "trip, journey" matches no text as a whole,
// so it is split at the comma and both halves have to match.
test.each([
  [' Hello ', 'Hello', all],
  ['hello', 'Hello', none],
  ['hello!', 'hello', none],
  ['cafe', 'café', none],
  ['strasse', 'straße', none],
  ['aeble', 'Æble', none],
  ['it\u2019s', "it's", all],
  ["it's", 'it\u02bcs', all],
  ['cafe\u0301', 'caf\u00e9', all],
  ['to go', 'to go (away)', all],
  ['to go (away)', 'to go (away)', all],
  ['To go (away)', 'to go (away)', none],
  ['de auto', 'de (het) auto', all],
  ['de het auto', 'de (het) auto', all],
  ['to go away', 'to go (away)', all],
  ['colour', 'colo(u)r / tint', all],
  ['color', 'colo(u)r / tint', all],
  ['de \u00a0auto', 'de auto', all],
  ['it´s', "it's", all],
  ['well \u2013 so\u2026', 'well - so...', all],
  ['twenty-one', 'twenty\u2011one', all],
  ['hello you', 'hello (there), you', none],
  ['automobile', 'car / automobile', all],
  ['car', 'car / automobile', all],
  ['car / automobile', 'car / automobile', all],
  ['leave', 'to go (away) / leave', all],
  // Several answers at once, in any order and form, when each of them is right.
  ['trip/journey', 'journey / trip', all],
  ['trip, journey', 'journey / trip', all],
  ['leave, to go', 'to go (away) / leave', all],
  // Each optional part on its own.
  ['go away', '(to) go (away/off)', all],
  ['to go off', '(to) go (away/off)', all],
  ['go, leave / depart', '(to) go, leave / depart', all],
  ['to go, leave / depart', '(to) go, leave / depart', all],
  ['tree', 'tr\u00adee\u200b', all],
  ['bye !', 'hello / bye / ciao', none],
  ['salut ! / bonjour !', 'Salut ! / Bonjour !', none],
  ['?', '? / question mark', none],
  ['twenty one', 'twenty-one', none],
  ['twenty-one', 'twenty one', none],
  ['begin,began,begun', 'begin, began, begun', none],
])('%j is right for %j under %j', (answer, expected, rules) => {
  expect(checkWordAnswer(answer, expected, rules).isCorrect).toBe(true);
});

/**
 * Expected when the answer would match the last alternative with all rules off: "hello!" fails for
 * "hello" only because punctuation counts.
 */
const byRules = { isCausedByCheckOnRules: true };
/**
 * Expected when the answer and the last alternative are equally long after the rules are applied.
 * "Strasze" and "straße" both have 7 letters, since ß is read as ss. An empty expected word sets
 * it too.
 */
const asLong = { typoError: true };

test.each([
  ['hello', 'Hello', capitals, { ...byRules, ...asLong }],
  ['hello!', 'hello', punctuation, byRules],
  ['twenty one', 'twenty-one', punctuation, { ...byRules, ...asLong }],
  ['Cafe', 'café', diacritics, { ...byRules, ...asLong }],
  ['De auto', 'de (het) auto', capitals, { ...byRules, ...asLong }],
  ['to go (off)', 'to go (away)', none, {}],
  ['off', 'to go (away/off)', none, {}],
  ['trip / travel', 'journey / trip', none, {}],
  ['trip /', 'journey / trip', none, {}],
  ['de outo', 'de (het) auto', none, asLong],
  ['hallo', 'hello', none, asLong],
  ['helo', 'hello', none, {}],
  ['Strasze', 'straße', none, asLong],
  // Only the last alternative says why an answer is wrong.
  ['Car', 'car / automobile', capitals, {}],
  ['Automobile', 'car / automobile', capitals, { ...byRules, ...asLong }],
  ['', 'hello', none, {}],
  ['hello', '', none, asLong],
  ['hello', undefined, none, asLong],
  // A blank answer is never right, nor is one of which the rules leave nothing.
  ['', '', none, asLong],
  [' ', 'hello /', none, asLong],
  ['', '?', none, asLong],
  ['?', 'hello /', none, asLong],
])('%j is wrong for %j under %j', (answer, expected, rules, flags) => {
  // The flags are spread last, so a true in the row replaces the default, and a row with {}
  // expects false three times.
  expect(checkWordAnswer(answer, expected, rules)).toEqual({
    isCorrect: false,
    isCausedByCheckOnRules: false,
    typoError: false,
    ...flags,
  });
});
