// Plays every match a thousand times, and as many challenges at each age, as players of three kinds would:
// npx tsx tools/content/battles.ts
// To retune, change the matches' rows in content/tables/event_pk.ts or the families in server/families/growth.ts.
import { challengeOdds } from './simulation/challengeOdds';
import { matchOdds } from './simulation/matchOdds';

console.table(matchOdds(1000));
console.table(await challengeOdds(1000));
