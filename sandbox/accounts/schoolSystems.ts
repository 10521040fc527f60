/*
 * Holds the fixed choices for where somebody learns: countries, the education types of a country
 * with their levels and classes, and schools. A country's number is its place in the list of
 * names, and that number picks the Dutch, the Belgian or the general plan. The compact plan is
 * then grown into nested records whose ids come from positions in the plan. The order of these
 * arrays is therefore part of the data: moving an entry changes ids that are written out
 * elsewhere.
 */
import type { Country, EducationType } from '../../src/accounts/records.ts';

const names = [
  ['nl', 'Nederland'],
  ['be', 'België'],
  ['de', 'Deutschland'],
  ['fr', 'France'],
  ['gb', 'United Kingdom'],
  ['es', 'España'],
  ['it', 'Italia'],
  ['at', 'Österreich'],
  ['pl', 'Polska'],
  ['pt', 'Portugal'],
  ['ch', 'Schweiz'],
  ['tr', 'Türkiye'],
] as const;
export const countries: Country[] = names.map(([code, name], index) => ({
  id: index + 1,
  name,
  code,
  default: code === 'nl',
}));

/** Types with their levels, and each level with its classes. */
type Plan = [type: string, canHaveSchool: boolean, levels: [level: string, classes: (string | number)[]][]][];
/**
 * Both ends are included: years(5, 8) gives 5, 6, 7 and 8.
 */
const years = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, index) => first + index);

const dutch: Plan = [
  ['Basisonderwijs', true, [['Basisschool', years(5, 8).map((year) => `Groep ${year}`)]]],
  [
    'Voortgezet onderwijs',
    true,
    [
      ['Praktijkonderwijs', years(1, 5)],
      ['Vmbo-b', years(1, 4)],
      ['Vmbo-k', years(1, 4)],
      ['Vmbo-t / mavo', years(1, 4)],
      ['Havo', years(1, 5)],
      ['Vwo / gymnasium', years(1, 6)],
      ['Schakelklas', ['Schakeljaar']],
    ],
  ],
  [
    'Mbo',
    true,
    [
      ['Niveau 2', years(1, 2)],
      ['Niveau 3', years(1, 3)],
      ['Niveau 4', years(1, 4)],
    ],
  ],
  ['Hbo of universiteit', true, []],
  ['Ik leer voor mezelf', false, []],
];
const belgian: Plan = [
  ['Lager onderwijs', true, [['Lagere school', years(4, 6).map((year) => `${year}e leerjaar`)]]],
  [
    'Secundair onderwijs',
    true,
    [
      ['Eerste graad A-stroom', years(1, 2)],
      ['Doorstroom (aso)', years(3, 6)],
      ['Doorstroom/arbeidsmarkt (tso)', years(3, 6)],
      ['Arbeidsmarkt (bso)', years(3, 7)],
    ],
  ],
];
const general: Plan = [
  ['School', true, [['Secondary school', years(5, 12).map((year) => `Year ${year}`)]]],
  ['University', true, []],
];

/**
 * Ids count from 1, hence the minus one. Countries after the second get the general plan.
 */
export const typesOf = (countryId: number): EducationType[] =>
  grow([dutch, belgian][countryId - 1] ?? general, countryId);

const grow = (plan: Plan, countryId: number): EducationType[] =>
  plan.map(([title, can_have_school, levels], typeIndex) => {
    // Each level down adds one digit: country 1 with type index 1 gives 11, level index 5 gives
    // 115 and class index 2 gives 1152. Ids stay unique only while no list in a plan has more than
    // ten entries.
    const id = countryId * 10 + typeIndex;
    const options = levels.map(([level, classes], levelIndex) => {
      const school_track_id = id * 10 + levelIndex;
      const toClass = (name: string | number, index: number) => ({
        grade_id: school_track_id * 10 + index,
        title: String(name),
      });
      return { school_track_id, title: level, options: classes.map(toClass) };
    });
    return { id, title, can_have_school, options };
  });

const towns = ['Utrecht', 'Amersfoort', 'Zwolle', 'Nijmegen', 'Breda', 'Haarlem', 'Groningen', 'Leiden'];
const kinds = ['Lyceum', 'College', 'Montessorischool', 'Gymnasium', 'Vakschool'];
/**
 * Ids run on from town to town: Zwolle (2) with Gymnasium (3) gives 2 * 5 + 3 + 1 = 14.
 */
export const schools = towns.flatMap((city, townIndex) =>
  kinds.map((kind, index) => ({ id: townIndex * kinds.length + index + 1, name: `${kind} ${city}`, city })),
);
