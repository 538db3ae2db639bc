/**
 * Everything client and server say to each other, as types.
 *
 * Each handler describes its requests and pushes in a file of `routes/` and adds them here by declaration merging, so
 * `sendPackFun` on the client and `Handler` on the server know the body and the reply of every route:
 *
 *     declare module '#protocol/routes' {
 *       interface Routes {
 *         'game.roomHandler.reqBuy': { body: { build_id: number }; reply: { money: number } };
 *       }
 *     }
 *     export {};
 */

/** The requests a client sends, by route. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the files in routes/
export interface Routes {}

/** The messages the server sends unasked, by route: name and body. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the files in routes/
export interface Pushes {}

export type Route = Extract<keyof Routes, string>;
export type Body<R extends Route> = Routes[R]['body'];

/** What the server adds to the code when it answers 200. */
export type ReplyFields<R extends Route> = Routes[R]['reply'];

/** A reply as it arrives: a refusal carries the code and nothing else. */
export type Reply<R extends Route> = { code: number } & Partial<ReplyFields<R>>;

export type PushRoute = Extract<keyof Pushes, string>;
export type PushBody<P extends PushRoute> = Pushes[P];

/** A collection may travel as a list or as an object whose keys carry no meaning. */
export type Collection<Item> = Item[] | Record<string, Item>;

/** The body of a request that asks without telling anything. */
export type Nothing = Record<string, never>;
