/** A formula in one or two dollar signs, on one line. */
export const dollarFormula = /\${1,2}([^$\n\r]+)\${1,2}/g;
