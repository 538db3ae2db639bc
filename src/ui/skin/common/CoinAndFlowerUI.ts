/*
 * Builds the coin and flower counters, either stacked or in a row, from the same parts. Only the
 * place of the flower counter differs between the two widgets, and both use the same landing
 * animation.
 */
import { image, timeline, widget } from '#engine';
import { bigNumber } from '#game/uicustom/BigNumber';
import { colours, surface } from '#ui/kit';

const WIDTH = 160;
const HEIGHT = 48;
/**
 * From one counter's top to the next: 48 high plus a gap of 5.
 */
const STEP = 53;

const counter = (x: number, y: number) => surface('counter', { x, y, w: WIDTH, h: HEIGHT });
/**
 * Wider than the plate's start: centred at 20 and 54 wide, it juts out 7 on the left.
 */
const icon = (skin: string, x: number, y: number) =>
  image({ skin, x: x + 20, y: y + HEIGHT / 2, w: 54, h: 54, anchor: [0.5, 0.5] });
/**
 * Centred at 99 and 98 wide, so it runs from 50 to 148, just clear of the icon.
 */
const number = (x: number, y: number) =>
  bigNumber({
    value: 0,
    size: 25,
    color: colours.ink,
    align: 'right',
    valign: 'middle',
    x: x + 99,
    y: y + HEIGHT / 2,
    w: 98,
    h: HEIGHT,
    anchor: [0.5, 0.5],
  });

/** The flower number is squashed as if the flower had landed on it. */
const landing = timeline({
  fps: 20,
  tracks: {
    fontFlower: {
      scaleX: [
        [0, 1],
        [5, 1.2],
        [10, 0.9],
        [15, 1],
      ],
      scaleY: [
        [0, 1],
        [5, 0.8],
        [10, 1.1],
        [15, 1],
      ],
    },
  },
});

/**
 * The landing animation finds its target by the name fontFlower, so the key must stay.
 */
const counters = (flowerX: number, flowerY: number) => ({
  bgMoney: counter(0, 0),
  imgMoney: icon('home/zjm_icon_06.png', 0, 0),
  fontMoney: number(0, 0),
  bgFlower: counter(flowerX, flowerY),
  imgFlower: icon('home/zjm_icon_07.png', flowerX, flowerY),
  fontFlower: number(flowerX, flowerY),
});

/** Coins and flowers below each other. */
export const CoinAndFlowerUI = widget('CoinAndFlower', { w: WIDTH, h: STEP + HEIGHT }, counters(0, STEP), {
  ani1: landing,
});

/** The same in one row. */
export const HomeCoinAndFlowerUI = widget(
  'HomeCoinAndFlower',
  { w: WIDTH * 2 + 24, h: HEIGHT },
  counters(WIDTH + 24, 0),
  { ani1: landing },
);
