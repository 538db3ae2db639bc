import { table } from '../table';

declare module '#content/table' {
  interface Tables {
    config: ConfigRow;
  }
}

/** One tuning value, or two that belong together. Everything asks for its row by number. */
export interface ConfigRow {
  id: number;
  data1: number;
  data2: number;
  /** A text, its lines separated by "|". */
  string1: string;
}

const row = (id: number, data1: number, data2 = 0, string1 = ''): ConfigRow => ({ id, data1, data2, string1 });
const lines = (id: number, ...spoken: string[]): ConfigRow => row(id, 0, 0, spoken.join('|'));

export default table('config', [
  // battles
  row(2, 10), // challenges a day
  row(3, 3), // free changes of hand in a battle
  lines(10, '先说好，打完一起去吃面。', '我家的可是睡饱了才来的。', '鞋带系好了，开始吧！', '别客气，我也不客气！'), // player, before
  lines(11, '久等了，出门又回去拿了趟水壶。', '我们练了一上午，还有一下午。', '听说你很厉害，我来看看。'), // opponent, before
  lines(12, '赢啦！他已经想好晚饭点什么了。', '承让承让，下次换你！', '回家路上，他一定要走前面。'), // winner
  lines(13, '没关系，明天还来！', '他说今天是热身，我信了。', '输是输了，笑得可没输。'), // loser
  row(27, 2), // free automatic battles a day
  row(94, 7, 2), // with 7 challenges left the next one costs 2 flowers
  row(95, 4, 2), // the same with 4 left
  row(96, -1, 10), // the third step is never reached
  row(99, 0, 2), // flowers for a further change of hand
  row(137, 10, 20), // flowers for the reward of a challenge, rewards a day

  // teacher and study
  row(4, 15, 100), // a teacher's minutes, percent added to the study speed
  row(8, 60), // percent taken off the study speed by a slow-down
  row(108, 0, 20), // chance of the flower offer, flowers for a teacher
  row(128, 300), // a study item up to so many seconds of income can be had for an advert
  row(109, 0), // growth day from which gifts are sold

  // energy and mood
  row(28, 0.167), // energy a second at rest
  row(29, 20), // energy a second in quick recovery
  row(83, 0.0056), // energy a second awake
  row(104, 100, 12), // chance of the flower offer, flowers for a quick recovery
  row(124, 144), // seconds outside for one point of mood
  row(125, 50), // percent of the study speed left in a bad mood
  row(126, 50, 50), // percent of energy saved in a good mood, added in a bad one
  row(127, 30), // percent of studies that fail in a bad mood

  // garbage
  row(7, 20, 60), // most pieces on the floor, seconds between two looks for a new one
  row(14, 10), // growth day of the first piece
  row(38, 30), // minutes of automatic cleaning
  row(97, 0, 15), // flowers for automatic cleaning
  row(98, 0, 24), // flowers for everything in the bin

  // marks in percent of the best title: pass, good, excellent, full
  row(15, 20),
  row(16, 40),
  row(17, 80),
  row(18, 100),
  row(20, 731), // growth day from which a new start is allowed

  // growth
  row(63, 150, 600), // percent and seconds of one speed-up
  row(70, 1), // free speed-ups a day
  row(103, 100, 10), // chance of the flower offer, flowers for the first speed-up
  row(133, 1, 5), // speed-ups before the price climbs, flowers it climbs by

  // outings
  row(105, 100, 8), // chance of the flower offer, flowers for a shorter outing
  row(130, 5, 4), // shortenings before the price climbs, flowers it climbs by
  row(110, 900, 600), // seconds after an outing or a study before a reminder sounds
  row(111, 30, 3), // chance in percent of the teacher's reminder, times a day

  // money
  row(106, 3, 10), // offline income: factor and its price in flowers
  row(122, 30), // growth days between two days of month money
  row(129, 10, 300), // loans a day, seconds of income in each
  row(131, 200), // flowers for a new name
  row(132, 20), // flowers to cheer for a notice

  // where a function is shown for the first time: main tasks by their order, growth days
  row(40, 11), // outing, main task
  row(41, 20), // outfits, main task
  row(136, 23), // lucky wheel, main task
  row(138, 15), // friends and challenges, main task
  row(116, 35), // sign-in, growth day
  row(117, 20, 70), // first and second talk about the roads of life, growth days
  row(118, 120), // third talk, growth day

  // outfits
  row(119, 50, 50), // growth day of the first special offer, its chance in percent
  row(120, 3600, 3600), // seconds an offer stands, seconds until the next
  row(121, 1), // offers a day

  // cat
  row(42, 1, 17), // minutes between two gains of closeness, closeness gained
  row(61, 5, 10), // seconds between two wishes, seconds each is shown
  row(62, 2, 4), // seconds between two moods, seconds each is shown

  // daily tasks, sharing, friends
  row(5, 5, 20), // tasks a day, flowers for all of them
  row(33, 10), // rewarded shares a day
  row(134, 5, 20), // friend coins in a gift, friend coins from gifts a day
  row(65, 3), // drawing contest now running
  row(66, 20200917, 20201017), // its first and last day

  // mini-games
  row(45, 0, 3), // link matches a day
  row(46, 0, 3), // coin rains a day
  row(47, 30), // seconds of a coin rain
  row(48, 2.5, 15), // seconds of income in a small and in a big coin
  row(54, 5, 5), // dice rolls for an advert, adverts a day
  row(71, 60, 30), // seconds of a link match, seconds for the full reward
  row(91, 2), // coin rains left at which the next one asks for an advert
  row(92, 1),
  row(93, -1),
  row(100, 2, 1), // the same for link matches
  row(101, 10), // turns of the wheel a day
  row(102, 7, 4), // turns left at which the next one asks for an advert

  // partners: action points
  row(55, 20, 15), // in the morning, most restored in a day
  row(56, 1, 5), // restored for flowers, for an advert
  row(57, 0), // spent on getting to know somebody
  row(58, 2), // on a present
  row(59, 2), // on a talk
  row(60, 2, 5), // on studying, a film or a dinner together; favour for studying together

  // cram school
  row(135, 20, 50), // seconds awake between two yawns, chance in percent to fall asleep
  row(140, 24, 1200), // most course points, seconds for one
  row(141, 8, 60), // course points for a course, seconds of training for a second of speed
  row(142, 16, 0.028), // speed points spent and won back in a second

  // red packets
  row(143, 20210210, 20210217), // first and last day of the cash red packets
  row(144, 50, 365), // growth days between two visits, between two rounds in the family group

  // offers in the shop: what triggers them, seconds they stand
  row(147, 6, 7200), // first pack, at this main task of a stage
  row(148, 3, 7200), // outfit pieces, after so many outfits tried on
  row(149, 1, 7200), // action cards, after so many lost battles
  row(150, 4, 7200), // advert cards, after so many adverts
]);
