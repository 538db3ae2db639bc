import { atlas } from '#art/atlas';
import { standingIcon } from '#art/kit/icon';

/** Faces of buttons that lead to other games of a host. */
export default [
  atlas('ttgame', {
    's1.png': standingIcon('joystick', 84),
    's2.png': standingIcon('puzzle-piece', 84),
    's3.png': standingIcon('soccer-ball', 84),
    's4.png': standingIcon('fish', 84),
    's5.png': standingIcon('game-die', 84),
  }),
  atlas('oppogame', { 'moregame.png': standingIcon('joystick', 84) }),
];
