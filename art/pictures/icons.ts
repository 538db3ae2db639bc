import { atlas, type Draws } from '#art/atlas';
import { iconPicture, standingIcon } from '#art/kit/icon';
import { namedPictures } from '#art/usage';

/**
 * Icons need no list: whoever names `icon/clipboard.png` gets the icon "clipboard", standing with its shadow,
 * `icon-tile/...` the same for the tiles of the home screen, `icon-large/...` for still larger places, and `icon-text/...` one without a shadow for lines of text.
 */
const kinds: Record<string, (name: string) => Draws> = {
  icon: (name) => () => standingIcon(name, 72),
  'icon-tile': (name) => () => standingIcon(name, 104),
  'icon-large': (name) => () => standingIcon(name, 150),
  'icon-text': (name) => () => iconPicture(name, 44),
};

export default Object.entries(kinds).flatMap(([folder, draws]) => {
  const names = [...namedPictures().keys()].filter((path) => path.startsWith(`${folder}/`)).sort();
  if (names.length === 0) return [];
  const pictures = names.map((path) => {
    const file = path.slice(folder.length + 1);
    return [file, draws(file.replace(/\.\w+$/, ''))] as const;
  });
  return atlas(folder, Object.fromEntries(pictures), { scale: 1.5 });
});
