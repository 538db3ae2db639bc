import { addMotions } from '../figures';
import { assemble } from './assemble';
import { bake } from './bake';
import { bow } from './bow';
import { build } from './build';
import { calculate } from './calculate';
import { calligraphy } from './calligraphy';
import { climb } from './climb';
import { code } from './code';
import { craft } from './craft';
import { crawl } from './crawl';
import { cycle } from './cycle';
import { dance } from './dance';
import { dizzy } from './dizzy';
import { doze } from './doze';
import { dribble } from './dribble';
import { drink } from './drink';
import { fiddle } from './fiddle';
import { greet } from './greet';
import { grow } from './grow';
import { harmonica } from './harmonica';
import { hop } from './hop';
import { kick } from './kick';
import { listen } from './listen';
import { nextTime } from './nextTime';
import { nodOff } from './nodOff';
import { out } from './out';
import { perform } from './perform';
import { photograph } from './photograph';
import { recite } from './recite';
import { remember } from './remember';
import { row } from './row';
import { run } from './run';
import { save } from './save';
import { scribble } from './scribble';
import { sing } from './sing';
import { skate } from './skate';
import { skim } from './skim';
import { skip } from './skip';
import { spell } from './spell';
import { stargaze } from './stargaze';
import { stretches } from './stretches';
import { strike } from './strike';
import { strum } from './strum';
import { swim } from './swim';
import { taichi } from './taichi';
import { together } from './together';
import { travel } from './travel';
import { unwrap } from './unwrap';
import { wake } from './wake';
import { walk } from './walk';
import { wed } from './wed';
import { win } from './win';

/** All other motions. Nobody needs them to see him at home, so they travel with the screens that come later. */
export const laterMotions = {
  assemble,
  bake,
  bow,
  build,
  calculate,
  calligraphy,
  climb,
  code,
  craft,
  crawl,
  cycle,
  dance,
  dizzy,
  doze,
  dribble,
  drink,
  fiddle,
  greet,
  grow,
  harmonica,
  hop,
  kick,
  listen,
  nextTime,
  nodOff,
  out,
  perform,
  photograph,
  recite,
  remember,
  row,
  run,
  save,
  scribble,
  sing,
  skate,
  skim,
  skip,
  spell,
  stargaze,
  stretches,
  strike,
  strum,
  swim,
  taichi,
  together,
  travel,
  unwrap,
  wake,
  walk,
  wed,
  win,
};

addMotions(laterMotions);
