import { fetchInTime } from '#engine';
import { fileAddress } from './versionMap';

/** Fetches a file of the build; an answer that isn't one is an error. */
export async function fetchBytes(path: string): Promise<Uint8Array> {
  const response = await answer(fileAddress(path));
  return new Uint8Array(await response.arrayBuffer());
}

export async function fetchJson<T>(address: string): Promise<T> {
  return (await answer(address)).json();
}

async function answer(address: string): Promise<Response> {
  const response = await fetchInTime(address);
  if (!response.ok) throw new Error(`${address} answered ${response.status}.`);
  return response;
}
