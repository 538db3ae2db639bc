import { atlas, drawing } from '#art/atlas';
import { icon } from '#art/kit/icon';

/** The heart on a drawing: full while the player has likes to give. */
const like = (isLeft: boolean) => () => drawing(84, 84, icon(isLeft ? 'red-heart' : 'white-heart', 42, 40, 74));

export default [atlas('fans', { 'tr_icon_00.png': like(false), 'tr_icon_01.png': like(true) }, { scale: 1.5 })];
