import { anchor, box, image, label, layout, timeline } from '#engine';
import { oneByOne } from '#game/uicustom/OneByOneLabel';
import { fullScreenImage } from '#script/FullScreenImage';
import { colours, effect, letters, mask, surface } from '#ui/kit';
import { speechBox } from '#ui/skin/common/speechBox';

/** Where the boy stands. */
const FEET = 300;
const light = () => image({ y: FEET, w: 832, h: 1040, anchor: [0.5, 730 / 800], visible: false });

/** Pictures of an effect one after another, from a frame of the timeline on. */
const film = (effect: string, from: number, pictures: readonly number[], each = 1) =>
  pictures.map((picture, i) => [from + i * each, `effect/${effect}/${String(picture).padStart(2, '0')}.png`] as const);
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);

const ROOM = { w: 640, h: 600 };
/** A room as a picture in its frame. */
const room = {
  frame: surface('card', { x: -14, y: -14, w: ROOM.w + 28, h: ROOM.h + 28 }),
  picture: box({ ...ROOM, clip: 36 }),
};
const ROOM_PLACE = { x: -ROOM.w / 2, y: -420, visible: false };
/** A parent at work before the room, with his feet at x, y. */
const builder = (skin: string, x: number) => image({ skin, x, y: 640, w: 322, h: 406, anchor: [0.5, 550 / 580] });

const spoken = { size: 34, color: colours.cream, bold: true } as const;

/** The boy grows before the player's eyes, then his parents talk while the room is built anew. */
export const UpgradeUI = layout(
  'Upgrade',
  {
    bgMask: mask({ alpha: 0 }),
    black: fullScreenImage({ skin: 'preLoading/black.png' }),
    MIDDLE_CENTER: anchor({
      labContent: oneByOne({ ...spoken, y: -430, anchor: [0.5, 0.5] }),
      glow: image({ skin: 'common/light-rays.png', y: 10, w: 1100, h: 1100, alpha: 0.22, anchor: [0.5, 0.5] }),
      boxStage: box(
        { visible: false },
        {
          halo: image({ skin: 'effect/glow.png', y: 20, w: 1100, h: 1100, alpha: 0.4, anchor: [0.5, 0.5] }),
          labGrown: label({ ...spoken, y: -590, anchor: [0.5, 0.5] }),
          labStage: label({ ...letters.reward, size: 92, y: -500, anchor: [0.5, 0.5] }),
          labWords: label({ ...spoken, size: 32, y: -408, anchor: [0.5, 0.5] }),
          /** As he was until now. */
          photo: surface(
            'card',
            { x: -252, y: 176, w: 196, h: 250, rotation: -7, anchor: [0.5, 0.5] },
            {
              ground: surface('well', { x: 14, y: 14, w: 168, h: 182 }),
              imgBefore: image({ x: 98, y: 192, w: 126, h: 185, anchor: [0.5, 1290 / 1320] }),
              labBefore: label({ ...letters.name, size: 26, x: 98, y: 220, anchor: [0.5, 0.5] }),
            },
          ),
        },
      ),
      lower: light(),
      role: image({ y: FEET, anchor: [0.5, 1290 / 1320], scale: 0.5 }),
      upper1: light(),
      upper2: light(),
      cheer: effect({ effect: 'cheer', y: -120, scale: 1.6 }),
      imgContinue: box(
        { y: 420, visible: false },
        { word: label({ ...spoken, size: 30, text: '点击屏幕继续', anchor: [0.5, 0.5] }) },
      ),
      boxOldRoom: box(ROOM_PLACE, room),
      boxRoom: box(ROOM_PLACE, {
        ...room,
        dust: effect({ effect: 'build', x: 320, y: 330, scale: 1.5 }),
        father: builder('rebuilding/father_0.png', 74),
        mother: builder('rebuilding/mother_0.png', 556),
      }),
      imgCar: image({ skin: 'common/sj_icon_01.png', x: -109, y: 96, w: 180, h: 180, visible: false }),
      labReBuild: label({ ...spoken, text: '房间正在重建中', x: -130, y: 312, visible: false }),
    }),
    white: fullScreenImage({ skin: 'preLoading/white.jpg', visible: false }),
    BOTTOM_CENTER: anchor({ spContent: speechBox('') }),
  },
  {
    ani2: timeline({
      fps: 12,
      tracks: {
        'BOTTOM_CENTER > spContent': {
          alpha: [
            [0, 1],
            [10, 0],
          ],
          visible: [
            [0, true],
            [10, false],
          ],
        },
        'MIDDLE_CENTER > boxOldRoom': {
          alpha: [
            [0, 1],
            [10, 0],
          ],
          visible: [
            [0, true],
            [10, false],
          ],
        },
        'MIDDLE_CENTER > labReBuild': appearing(),
        'MIDDLE_CENTER > imgCar': appearing(),
        'MIDDLE_CENTER > boxRoom': appearing(),
      },
    }),
    ani3: timeline({
      fps: 6,
      loop: true,
      tracks: {
        'MIDDLE_CENTER > labReBuild': {
          text: [
            [0, '房间正在重建中'],
            [2, '房间正在重建中.'],
            [4, '房间正在重建中..'],
            [6, '房间正在重建中...'],
            [8, '房间正在重建中....'],
          ],
        },
        'MIDDLE_CENTER > imgCar': {
          x: [
            [0, -109],
            [6, -68],
            [12, -109],
          ],
        },
        'MIDDLE_CENTER > father': { skin: working('father', 0) },
        'MIDDLE_CENTER > mother': { skin: working('mother', 1) },
      },
    }),
    ani4: timeline({
      fps: 12,
      tracks: {
        black: {
          alpha: [
            [0, 1],
            [15, 0],
          ],
        },
        'MIDDLE_CENTER > glow': {
          alpha: [
            [0, 0.1],
            [15, 0],
          ],
        },
        'MIDDLE_CENTER > boxRoom': {
          alpha: [
            [0, 1],
            [8, 0],
          ],
          visible: [
            [0, true],
            [8, false],
          ],
        },
      },
    }),
    ani5: timeline({
      fps: 12,
      tracks: {
        'MIDDLE_CENTER > role': { scaleX: breath(), scaleY: breath() },
        'MIDDLE_CENTER > upper1': {
          skin: film('upgrade_2', 0, [0, 1, ...range(3, 18)]),
          visible: [
            [0, true],
            [18, false],
          ],
        },
        'MIDDLE_CENTER > lower': {
          skin: [...film('upgrade_3', 17, range(0, 20)), ...film('upgrade_3', 39, [21])],
          visible: [
            [0, false],
            [17, true],
            [41, false],
          ],
        },
        'MIDDLE_CENTER > upper2': {
          skin: [...film('upgrade_1', 18, range(0, 19)), ...film('upgrade_1', 39, range(20, 28), 2)],
          visible: [
            [0, false],
            [18, true],
            [57, false],
          ],
        },
        white: {
          visible: [
            [0, false],
            [41, true],
            [57, false],
          ],
          alpha: [
            [41, 0],
            [51, 1],
            [57, 0],
          ],
        },
      },
    }),
    ani6: timeline({
      fps: 12,
      tracks: {
        'MIDDLE_CENTER > role': {
          alpha: [
            [0, 1],
            [10, 0],
          ],
          visible: [
            [0, true],
            [11, false],
          ],
        },
        'MIDDLE_CENTER > boxOldRoom': {
          alpha: [
            [5, 0],
            [11, 1],
          ],
          visible: [
            [0, false],
            [5, true],
          ],
        },
        'MIDDLE_CENTER > boxStage': {
          alpha: [
            [0, 1],
            [10, 0],
          ],
          visible: [
            [0, true],
            [11, false],
          ],
        },
        'MIDDLE_CENTER > glow': {
          alpha: [
            [0, 0.22],
            [10, 0.1],
          ],
        },
      },
    }),
  },
);

/** The parents have spoken, and the builders come. */
function appearing() {
  return {
    visible: [
      [0, false],
      [15, true],
    ],
    alpha: [
      [15, 0],
      [25, 1],
    ],
  } as const;
}

/** Hammer and roller go up and down by turns. */
function working(parent: 'father' | 'mother', first: 0 | 1) {
  return [0, 2, 4, 6, 8, 10].map((frame, i) => [frame, `rebuilding/${parent}_${(i + first) % 2}.png`] as const);
}

/** The boy takes a few deep breaths while he grows. */
function breath() {
  return [
    [0, 0.5],
    [20, 0.5],
    [23, 0.4],
    [26, 0.5],
    [29, 0.3],
    [32, 0.5],
    [35, 0.3],
    [39, 0.5],
    [57, 0.5],
  ] as const;
}
