/** The page's query as an object; of two equal keys the later one counts. */
export function pageQuery(search: string = globalThis.location?.search ?? ''): Record<string, string> {
  const query: Record<string, string> = {};
  for (const piece of search.replace(/^\?/, '').split('&')) {
    const [key, value = ''] = piece.split('=');
    if (key) query[key] = decoded(value);
  }
  return query;
}

/** A broken percent code stays as it was written. */
function decoded(value: string): string {
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
}
