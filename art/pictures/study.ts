import { atlas, drawing } from '#art/atlas';
import { place } from '#art/kit/svg';
import { standingPerson } from '#art/people/person';

const WIDTH = 320;
const HEIGHT = 330;

/** The teacher who can be hired, down to the waist: below that stands the dialog. */
const teacher = () =>
  drawing(
    WIDTH,
    HEIGHT,
    place(WIDTH / 2, HEIGHT + 260, standingPerson('tutor', { mood: 'joy', gesture: 'greeting' }), { scale: 1.25 }),
  );

export default atlas('studyUp', { 'teacher.png': teacher });
