// Plays every match a thousand times, as players of three kinds would: npx tsx tools/content/battles.ts
// To retune, change the matches' rows in content/tables/event_pk.ts and run it again.
import { matchOdds } from './simulation/matchOdds';

console.table(matchOdds(1000));
