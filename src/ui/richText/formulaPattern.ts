/**
 * A formula in one or two dollar signs, on one line; both ends need not be alike. Of two dollar signs after `$x`, the
 * second one can begin the next formula.
 */
export const dollarFormula = /\$\$([^$\n\r]+)\$\$|\${1,2}([^$\n\r]+)\$(?:\$(?![^$\n\r]+\$))?/g;
