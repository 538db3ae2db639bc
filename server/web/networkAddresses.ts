import { networkInterfaces } from 'node:os';

/** By what other devices can call this machine. The client takes numbers of this kind for a plain websocket. */
export function networkAddresses(): string[] {
  const all = Object.values(networkInterfaces()).flatMap((addresses = []) => addresses);
  return all.filter(({ family, internal }) => family === 'IPv4' && !internal).map(({ address }) => address);
}
