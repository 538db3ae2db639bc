import { fetchInTime } from '#engine';

/** Fetches a file; an answer that isn't one is an error. */
export async function fetchBytes(address: string): Promise<Uint8Array> {
  return new Uint8Array(await (await answer(address)).arrayBuffer());
}

export async function fetchJson<T>(address: string): Promise<T> {
  return (await answer(address)).json();
}

async function answer(address: string): Promise<Response> {
  const response = await fetchInTime(address);
  if (!response.ok) throw new Error(`${address} answered ${response.status}.`);
  return response;
}
