/** Hosts show these to the player's friends, and know only older formats. */
const CARDS = 'share/';

/** The file that a picture is built into, by the name that it has always had. */
export function builtPicture(name: string): string {
  return name.replace(/\.(png|jpg)$/, name.startsWith(CARDS) ? '.jpg' : '.webp');
}
