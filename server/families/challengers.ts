import { GuideStep } from '#protocol/enums/GuideStep';
import { receiveChallenge } from '../state/challenges';
import { later } from '../state/later';
import { eachDay } from '../state/moments';
import { isFamily } from './isFamily';

const HOUR = 3600;
/** When families come by to compare children, and whether theirs wins. */
const CALLS = [
  { after: HOUR / 4, hasWon: false },
  { after: 2 * HOUR, hasWon: true },
  { after: 4 * HOUR, hasWon: false },
  { after: 7 * HOUR, hasWon: false },
];

const callLater = later('challengers', (context, { place, hasWon }: { place: number; hasWon: boolean }) => {
  const { player, players } = context;
  // Whoever doesn't know yet that one compares children is left in peace.
  if (!(player.record.guide_func & GuideStep.FuncGuideSocialIcon)) return;
  const distance = (exp: number) => Math.abs(exp - player.record.exp);
  const families = [...players.all()]
    .filter(({ id }) => isFamily(id))
    .sort((one, other) => distance(one.record.exp) - distance(other.record.exp));
  const family = players.byId(families[place % families.length]?.id ?? 0);
  if (family) receiveChallenge(context, family, hasWon);
});

eachDay((context) => {
  if (isFamily(context.player.id)) return;
  const first = Math.floor(context.chance() * 8);
  for (const [index, { after, hasWon }] of CALLS.entries()) callLater(context, after, { place: first + index, hasWon });
});
