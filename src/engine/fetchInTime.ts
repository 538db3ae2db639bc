/** Longer than any file has to wait for its turn on a slow line. */
const SILENCE_LIMIT_MS = 30_000;

/**
 * Fetches a whole file. Browsers wait for ever for a line that has died without a word, also in the middle of a file:
 * here the call fails, so that it can be made anew.
 */
export async function fetchInTime(url: string, options?: RequestInit): Promise<Response> {
  const call = new AbortController();
  // Not the game's clock, which tests and naps of the page move on by hours.
  const listen = () => setTimeout(() => call.abort(new Error('There was no answer.')), SILENCE_LIMIT_MS);
  let limit = listen();
  try {
    const response = await fetch(url, { ...options, signal: call.signal });
    const copy = response.clone().body?.getReader();
    while (copy && !(await copy.read()).done) {
      clearTimeout(limit);
      limit = listen();
    }
    return response;
  } finally {
    clearTimeout(limit);
  }
}
