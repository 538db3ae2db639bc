import { label, widget } from '#engine';
import { colours, surface, valueIn } from '#ui/kit';

const caption = (text: string, y: number) => label({ text, size: 22, color: colours.ink2, x: 22, y });
const value = (y: number) => label({ ...valueIn('mint', 22), x: 226, y });

/** What comes in by itself: coins, and the attribute points left in cleaning and in the cat. */
export const ConsoleInfoUI = widget(
  'ConsoleInfo',
  { w: 560, h: 140 },
  {
    ground: surface('cardSmall', { w: 560, h: 140 }),
    dicCoin: caption('当前金币每秒产出：', 20),
    labWorkCoin: value(20),
    dicGarbage: caption('垃圾剩余属性产出：', 56),
    labGarbage: value(56),
    dicCat: caption('猫剩余属性产出：', 92),
    labCat: value(92),
  },
);
