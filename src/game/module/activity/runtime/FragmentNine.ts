import type { Tables } from '#content/table';
import { FragmentNineUI } from '#ui/skin/activity/FragmentNineUI';
import type { ActivityInfo } from '../ActivityModel';
import { PIECES } from '../activityRules';

/** What is missing only shows through. */
const FAINT = 0.38;

/** The pictures of a photo's pieces, from the upper left on. */
export const piecePictures = ({ fragment }: { fragment: string }): string[] =>
  fragment.split(',').map((file) => `springPuzzle/${file}`);

/** A photo in its nine pieces: what is there in colour. */
export class FragmentNine extends FragmentNineUI.Base {
  constructor() {
    super();
    // Taps are for the whole photo.
    this.interactiveChildren = false;
  }

  init(photo: Tables['puzzle_activity'], info: ActivityInfo): void {
    const pictures = piecePictures(photo);
    this.listFragment.render = (cell, isPin, index) => {
      cell.imgFragment.skin = pictures[index] ?? '';
      cell.imgFragment.gray = !isPin;
      cell.imgFragment.alpha = isPin ? 1 : FAINT;
      cell.imgK.visible = isPin;
    };
    this.listFragment.items = Array.from({ length: PIECES }, (_, i) =>
      info.puzzleArr.some(({ puzzPos, isPin }) => puzzPos === i + 1 && isPin),
    );
  }
}
