/* In the notation of content/questionLines.ts. */

export const capitals = `
The capital of Portugal is [Lisbon/Lisboa].
The capital of Finland is [Helsinki].
= Which city is the capital of Switzerland? | *Bern | Zürich | Geneva
~ Which country? | Sofia = Bulgaria | Riga = Latvia | Zagreb = Croatia | Oslo = Norway
= Which capitals lie on the Danube? | *Vienna | *Budapest | *Belgrade | Prague
The capital of Iceland is [Reykjavik/Reykjavík].
= Which one is not the seat of its government? | *Amsterdam | Madrid | Rome
? Which capital was divided by a wall until 1989? | Berlin
~ Which river? | London = Thames | Paris = Seine | Rome = Tiber
The capital of Slovenia is [Ljubljana].
= Which capital lies furthest to the north? | *Reykjavik | Helsinki | Tallinn
? Which two capitals are only 60 km apart? | Vienna and Bratislava`;

/**
 * The text opens with a line break, so its first line is empty and the three questions follow, one
 * to a line. They differ in form: options with an asterisk before one of them, a question with its
 * answer after the bar, and a sentence with its answer in square brackets.
 */
export const eighties = `
= What was new in 1981? | *Music on television | Music on the radio | Music on paper
? Why did so many songs of that time sound electronic? | Synthesisers and drum computers had become affordable.
A small tape player to take along was called a [walkman].`;
