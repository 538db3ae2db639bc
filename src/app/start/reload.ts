/** Loads the page anew. Never comes back. */
export function reload(): Promise<never> {
  location.reload();
  return new Promise(() => {});
}
