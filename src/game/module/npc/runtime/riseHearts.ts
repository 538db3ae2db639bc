import { type Box, clock, Image } from '#engine';

const RISE = 120;
const MS = 900;

/** Two hearts go up beside somebody who likes him a little more now. */
export function riseHearts(somebody: Box): void {
  const { parent } = somebody;
  if (!parent) return;
  for (const side of [-1, 1]) {
    const place = { x: somebody.x + side * 150, y: -330 - side * 24 };
    const heart = new Image({ skin: 'icon/two-hearts.png', ...place, w: 72, h: 72, anchor: [0.5, 0.5] });
    parent.addChild(heart);
    const onEnd = () => heart.destroy();
    void clock.tween<Image>(heart, { y: heart.y - RISE, alpha: 0 }, { ms: MS, delay: side > 0 ? 120 : 0, onEnd });
  }
}
