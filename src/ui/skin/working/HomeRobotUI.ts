import { button, image, timeline, widget } from '#engine';
import { badge, timePill } from '#ui/kit';

const swing = (frames: number) =>
  ({
    'btn > robot': {
      angle: [
        [0, -5],
        [frames / 2, 5],
        [frames, -5],
      ],
    },
  }) as const;

/** The time robot looks over the child's age; it hurries while it is hired. */
export const HomeRobotUI = widget(
  'HomeRobot',
  { w: 180, h: 104 },
  {
    btn: button(
      { w: 180, h: 104 },
      {
        robot: image({ skin: 'icon-tile/robot.png', x: 52, y: 100, w: 104, h: 104, anchor: [0.5, 1] }),
        imgSpeedUp: badge({ x: 122, y: 44, text: '加速', tone: 'mint', size: 21 }),
        labTime: timePill({ x: 132, y: 44, tone: 'mint', size: 21 }),
      },
    ),
  },
  {
    aniSlow: timeline({ fps: 15, loop: true, tracks: swing(24) }),
    aniFast: timeline({ fps: 30, loop: true, tracks: swing(24) }),
  },
);
