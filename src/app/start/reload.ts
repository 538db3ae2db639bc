/** Who plays here, where the game has had to ask him. */
let player: string | undefined;

export function rememberPlayer(account: string | undefined): void {
  player = account;
}

/** Loads the page anew, which then knows who was playing. Never comes back. */
export function reload(): Promise<never> {
  if (player) history.replaceState({ player }, '');
  location.reload();
  return new Promise(() => {});
}

/** Who was playing when the game loaded its page anew. When the player does it himself, he is asked. */
export function playerFromBefore(): string | undefined {
  const { player } = globalThis.history?.state ?? {};
  if (player) history.replaceState(null, '');
  return player;
}
