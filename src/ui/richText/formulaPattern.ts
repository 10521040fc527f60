/** One or two dollar signs around a source that stands on one line. */
export const dollarFormula = /\${1,2}([^$\n\r]+)\${1,2}/g;
