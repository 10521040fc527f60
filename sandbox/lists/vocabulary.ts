/* Real vocabulary, one pair a line. A slash parts alternatives, and what stands in brackets may be left out. */

export const travelling = `
de reis = journey / trip
de vlucht = flight
het vliegveld = airport
de vertraging = delay
het paspoort = passport
de douane = customs
de bagage = luggage
inpakken = to pack
uitstappen = to get off
de aansluiting = connection
het perron = platform
het retourtje = return (ticket)
de reiziger = traveller
de bestemming = destination
boeken = to book
de grens = border
de veerboot = ferry
verdwalen = to get lost
de plattegrond = (street) map
de bezienswaardigheid = sight
overnachten = to stay overnight
de luchtziekte = airsickness
wagenziek = carsick
goede reis! = have a good trip!`;

/**
 * Dutch stands on the left and English on the right, as the languages of list 1001 say. toWords
 * cuts a line at an equals sign between spaces, so that sign cannot be part of a text: a third
 * part would be taken for the name of a picture.
 */
export const meeting = `
zich voorstellen = to introduce yourself
de bijnaam = nickname
de achternaam = surname
verlegen = shy
vriendelijk = friendly
de gewoonte = habit
aardig vinden = to like
een afspraak maken = to make an appointment
tot straks = see you later
al lang geen contact meer hebben met iemand van vroeger = to have lost touch with somebody from the past`;

/**
 * French comes first here and Dutch second, so learntSideOf picks side 0. The sides of a line
 * cannot be swapped without changing which one is to be written.
 */
export const market = `
le marché = de markt
la pomme = de appel
la poire = de peer
la fraise = de aardbei
le fromage = de kaas
l'œuf (m) = het ei
combien = hoeveel
cher = duur
payer = betalen
le sac = de tas`;

/**
 * These 20 pairs stay under the limit of 50 words for a live battle, so a room can play all of
 * list 2. The battle test goes through them one by one.
 */
export const food = `
het ontbijt = breakfast
de lunch = lunch
het avondeten = dinner / supper
de boterham = sandwich
de aardappel = potato
de bloemkool = cauliflower
het rundvlees = beef
het varkensvlees = pork
de zalm = salmon
de kaas = cheese
de aardbei = strawberry
de peer = pear
het bestek = cutlery
de lepel = spoon
de vork = fork
het mes = knife
proeven = to taste
snijden = to cut
koken = to cook
de rekening = bill`;

/**
 * Both list 3 and list 1005 use this, so an edit changes both. Their words still have different
 * ids, as these start from the number of the list.
 */
export const family = `
die Mutter = de moeder
der Vater = de vader
die Eltern = de ouders
das Geschwister = de broer of zus
die Schwester = de zus
der Bruder = de broer
die Großmutter / die Oma = de oma
der Großvater / der Opa = de opa
die Tante = de tante
der Onkel = de oom
die Cousine = de nicht
der Cousin = de neef
die Freundschaft = de vriendschap
der Nachbar = de buurman
das Mädchen = het meisje
der Junge = de jongen
heißen = heten
sich kennenlernen = elkaar leren kennen
ähnlich = gelijkend
zuverlässig = betrouwbaar`;

/**
 * Word ids follow from the place of a line: the first word of list 4 is 40000. A pair inserted in
 * the middle shifts the ids of the pairs below it.
 */
export const atSchool = `
l'école (f) = de school
le collège = de middelbare school
l'élève (m/f) = de leerling
le professeur = de leraar / de docent
la salle de classe = het klaslokaal
le cartable = de schooltas
la trousse = het etui
le stylo = de pen
la gomme = het gum
le cahier = het schrift
les devoirs (m) = het huiswerk
la récréation = de pauze
l'emploi du temps (m) = het rooster
apprendre = leren
oublier = vergeten
être en retard = te laat zijn
réussir un examen = slagen voor een examen
ça y est ! = klaar!`;

export const beach = `
la playa = het strand
el mar = de zee
la ola = de golf
la arena = het zand
el bañador = het zwempak
la toalla = de handdoek
las gafas de sol = de zonnebril
el tren = de trein
la estación = het station
el billete = het kaartje
mañana = morgen
el niño = het kind
nadar = zwemmen
tomar el sol = zonnebaden
¿cuánto cuesta? = hoeveel kost het?`;

/**
 * Both sides are Dutch, a term and its description. learntSideOf then falls to side 1, so the
 * description counts as the side to be written.
 */
export const water = `
de delta = een riviermonding met veel vertakkingen
het stroomgebied = het gebied dat afwatert op één rivier
de uiterwaard = het land tussen de rivier en de winterdijk
het grondwater = water in de poriën van de bodem
de neerslag = regen, sneeuw en hagel
de verdamping = water dat als damp in de lucht komt
de polder = land waarvan de mens de waterstand regelt
de kwel = grondwater dat aan de oppervlakte komt`;

/**
 * The three forms of a verb are one text with commas, so each line still gives one pair. Lists 8
 * and 1003 share them.
 */
export const irregularVerbs = `
beginnen = to begin, began, begun
breken = to break, broke, broken
brengen = to bring, brought, brought
kopen = to buy, bought, bought
vangen = to catch, caught, caught
kiezen = to choose, chose, chosen
drinken = to drink, drank, drunk
vallen = to fall, fell, fallen
vergeten = to forget, forgot, forgotten
weten = to know, knew, known
verlaten = to leave, left, left
verliezen = to lose, lost, lost
schrijven = to write, wrote, written`;

/** With pictures. */
export const outdoors = `
de boom = tree = tree
de zon = sun = sun
de fiets = bicycle / bike = bicycle`;

export const unfinished = `
der Strand = het strand
das Zelt = de tent`;

/** Numbers in words, for a long list. */
export function numbersUpTo(last: number): string {
  // The lines have the same form as the texts above, so toWords can read them. The highest number
  // that fits is 1000: beyond it the functions below would go on counting in hundreds.
  return Array.from({ length: last }, (_, index) => `${inDutch(index + 1)} = ${inEnglish(index + 1)}`).join('\n');
}

/**
 * The leading space makes the first part of the split empty, so that index and number agree: 1
 * gives een, 19 gives negentien and 0 gives nothing.
 */
const dutchUnits =
  ' een twee drie vier vijf zes zeven acht negen tien elf twaalf dertien veertien vijftien zestien zeventien achttien negentien';
/**
 * Two leading spaces leave places 0 and 1 empty, so that 2 gives twintig.
 */
const dutchTens = '  twintig dertig veertig vijftig zestig zeventig tachtig negentig';
const englishUnits =
  ' one two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen sixteen seventeen eighteen nineteen';
const englishTens = '  twenty thirty forty fifty sixty seventy eighty ninety';
/**
 * Past the last word this gives an empty text, as undefined would end up as a word in the number.
 */
const word = (words: string, index: number) => words.split(' ')[index] ?? '';

function inDutch(number: number): string {
  if (number === 1000) return 'duizend';
  // Below 200 no count goes before the hundred: 100 is honderd, 200 is tweehonderd. The rest is
  // below 100, so the function calls itself at most once, and a rest of 0 is left out.
  if (number >= 100)
    return `${number < 200 ? '' : word(dutchUnits, Math.floor(number / 100))}honderd${number % 100 ? inDutch(number % 100) : ''}`;
  const unit = word(dutchUnits, number % 10);
  if (number < 20) return word(dutchUnits, number);
  // The unit comes before the ten. After an e the joint takes a diaeresis: 23 is drieëntwintig,
  // but 21 is eenentwintig. For 30 the unit is empty, and so is the joint.
  return `${unit}${unit && (unit.endsWith('e') ? 'ën' : 'en')}${word(dutchTens, Math.floor(number / 10))}`;
}

function inEnglish(number: number): string {
  if (number === 1000) return 'one thousand';
  // Unlike in Dutch, 100 keeps its count: one hundred. A rest is joined with and, so 342 is three
  // hundred and forty-two.
  if (number >= 100)
    return `${word(englishUnits, Math.floor(number / 100))} hundred${number % 100 ? ` and ${inEnglish(number % 100)}` : ''}`;
  if (number < 20) return word(englishUnits, number);
  // For 40 the unit is empty, and filtering it out prevents a hyphen at the end.
  return [word(englishTens, Math.floor(number / 10)), word(englishUnits, number % 10)].filter(Boolean).join('-');
}
