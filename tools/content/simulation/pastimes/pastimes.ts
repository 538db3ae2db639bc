import { Challenges } from './Challenges';
import { CoinRain } from './CoinRain';
import { DiceBoard } from './DiceBoard';
import { FreeFlowers } from './FreeFlowers';
import { Happenings } from './Happenings';
import { HolidayPuzzle } from './HolidayPuzzle';
import { LinkMatch } from './LinkMatch';
import { MonthCard } from './MonthCard';
import type { Circumstances, Pastime } from './Pastime';
import { Picnic } from './Picnic';
import { RedPackets } from './RedPackets';
import { WeekendPhoto } from './WeekendPhoto';
import { Wheel } from './Wheel';

/** In the order in which they attract somebody: what goes away by itself first, then what an advertisement brings most for. */
const kinds = [
  Happenings,
  HolidayPuzzle,
  RedPackets,
  MonthCard,
  WeekendPhoto,
  Picnic,
  LinkMatch,
  CoinRain,
  DiceBoard,
  Wheel,
  Challenges,
  FreeFlowers,
];

export const allPastimes = (world: Circumstances): Pastime[] => kinds.map((Kind) => new Kind(world));
