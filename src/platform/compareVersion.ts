/** 1 when the first version is the newer one, -1 when the second is, 0 when they are the same; 2.10 is newer than 2.9. */
export function compareVersion(first: string, second: string): -1 | 0 | 1 {
  const [a, b] = [first, second].map((version) => version.split('.').map((part) => Number.parseInt(part, 10) || 0));
  for (let i = 0; i < Math.max(a.length, b.length); i++) {
    const difference = (a[i] ?? 0) - (b[i] ?? 0);
    if (difference !== 0) return difference > 0 ? 1 : -1;
  }
  return 0;
}
