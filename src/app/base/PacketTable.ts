import { ResultCode } from '#protocol/ResultCode';
import type { PushBody, PushRoute, Reply, ReplyFields, Route } from '#protocol/routes';
import type { Packet } from './PacketManager';

type PushTable = { readonly [P in PushRoute]?: (body: PushBody<P>) => void };

/** What a module does with each reply that grants its request, and with each push. */
export type ReplyTable = { readonly [R in Route]?: (reply: ReplyFields<R>) => void } & PushTable;

/** What it does when a request is refused. */
export type RefusalTable = { readonly [R in Route]?: (refusal: { code: number }) => void };

/** For whoever judges the code of each reply himself. */
export type PacketTable = { readonly [R in Route]?: (reply: Reply<R>) => void } & PushTable;

/** Hands a packet to its entry of the table. False when the table has none for it. */
export function handlePacket(table: PacketTable | ReplyTable, ...[route, body]: Packet): boolean {
  // A name such as "constructor" belongs to every object and is no entry.
  const handle = Object.hasOwn(table, route) ? (table[route] as (body: unknown) => void) : undefined;
  handle?.(body);
  return handle !== undefined;
}

/** The code of a refused request. Pushes have no code: nobody has asked for them. */
export function refusalOf(...[route, body]: Packet): { route: Route; code: number } | undefined {
  if (!route.includes('.')) return undefined;
  const { code } = body as { code: number };
  return code === ResultCode.Success ? undefined : { route: route as Route, code };
}
