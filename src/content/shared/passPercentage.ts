/** From here on a topic counts as mastered. */
export const PASS_PERCENTAGE = 55;
