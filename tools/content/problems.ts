export function problemsIn(_: unknown): string[] {
  return [];
}
