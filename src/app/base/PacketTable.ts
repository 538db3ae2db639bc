import type { PushBody, PushRoute, Reply, Route } from '#protocol/routes';
import type { Packet } from './PacketManager';

/** What a controller that knows many routes does with each of them. */
export type PacketTable = { readonly [R in Route]?: (reply: Reply<R>) => void } & {
  readonly [P in PushRoute]?: (body: PushBody<P>) => void;
};

/** Hands a packet to its entry of the table. False when the table has none for it. */
export function handlePacket(table: PacketTable, ...[route, body]: Packet): boolean {
  const handle = table[route] as ((body: unknown) => void) | undefined;
  handle?.(body);
  return handle !== undefined;
}
