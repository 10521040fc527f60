/** A whole number from `min` to `max`, both included. */
export const randomInt = (min: number, max: number, random = Math.random) =>
  min + Math.floor(random() * (max - min + 1));
