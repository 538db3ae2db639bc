import { bubbles } from './bubbles';
import { cards } from './cards';
import { cheer } from './cheer';
import { hoop } from './hoop';
import { hum } from './hum';
import { idle } from './idle';
import { keyboard } from './keyboard';
import { lift } from './lift';
import { out } from './out';
import { paint } from './paint';
import { phone } from './phone';
import { play } from './play';
import { pram } from './pram';
import { rattle } from './rattle';
import { read } from './read';
import { sleep } from './sleep';
import { sulk } from './sulk';
import { sweep } from './sweep';
import { travel } from './travel';
import { write } from './write';

/** Every motion by its label. `figures` says which age has which. */
export const motions = {
  bubbles,
  cards,
  cheer,
  hoop,
  hum,
  idle,
  keyboard,
  lift,
  out,
  paint,
  phone,
  play,
  pram,
  rattle,
  read,
  sleep,
  sulk,
  sweep,
  travel,
  write,
};
