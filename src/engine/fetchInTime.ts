/** Longer than any file has to wait for its turn on a slow line. */
const SILENCE_LIMIT_MS = 30_000;

/** Browsers wait for ever for a line that has died without a word: here the call fails, so that it can be made anew. */
export async function fetchInTime(url: string): Promise<Response> {
  const call = new AbortController();
  // Not the game's clock, which tests and naps of the page move on by hours.
  const limit = setTimeout(() => call.abort(new Error('There was no answer.')), SILENCE_LIMIT_MS);
  try {
    return await fetch(url, { signal: call.signal });
  } finally {
    clearTimeout(limit);
  }
}
