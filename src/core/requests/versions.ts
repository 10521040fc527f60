/** Whether version `a` is newer than `b`. Missing parts count as 0, and a pre-release is older than its release. */
export function isNewerVersion(a: string, b: string): boolean {
  const [left, right] = [parse(a), parse(b)];
  for (let index = 0; index < Math.max(left.numbers.length, right.numbers.length); index++) {
    const difference = (left.numbers[index] ?? 0) - (right.numbers[index] ?? 0);
    if (difference !== 0) return difference > 0;
  }
  return !left.preRelease && Boolean(right.preRelease);
}

function parse(version: string) {
  const [numbers = '', preRelease] = (version.trim().replace(/^v/, '').split('+')[0] ?? '').split('-');
  return { numbers: numbers.split('.').map((part) => Number.parseInt(part, 10) || 0), preRelease };
}
