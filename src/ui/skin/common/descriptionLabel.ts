import { label } from '#engine';
import { colours } from '#ui/kit';

/** What a thing is, in two lines under its picture. */
export const descriptionLabel = (y: number) =>
  label({
    size: 29,
    color: colours.ink,
    lineHeight: 42,
    align: 'center',
    valign: 'middle',
    wrap: true,
    x: 62,
    y,
    w: 516,
    h: 84,
  });
