// Plays whole childhoods on a real server and tells how they went: npx tsx tools/content/balance.ts [casual|keen|rare|greedy|curious|supporting] [hour]
// "hour" lists every purchase of the first hour. To retune, change a curve under content/economy and run it again.
import { habits, type Player } from './simulation/habits';
import { playChildhood } from './simulation/playChildhood';
import type { SimulatedPlayer } from './simulation/SimulatedPlayer';

/** A cot, two levels of work and a toy. */
const GUIDED_PURCHASES = 4;

const wanted = process.argv.slice(2);
const kinds = (Object.keys(habits) as Player[]).filter((kind) => wanted.includes(kind));

for (const kind of kinds.length > 0 ? kinds : (['casual', 'keen'] as const)) {
  console.log(`\n${kind.toUpperCase()}`);
  if (wanted.includes('hour')) tellFirstHour(await playChildhood(kind, 3));
  else tellLife(await playChildhood(kind));
}

function tellLife({ firstMinutes, days, purchases, reports, complaints }: SimulatedPlayer): void {
  const guided = purchases.slice(0, GUIDED_PURCHASES).map(({ name, price }) => `${name} for ${price}`);
  console.log(`Bought in the guide: ${guided.join(', ')}`);
  console.log('The first hour');
  console.table(firstMinutes);
  console.log('The first week, at the end of each day');
  console.table(days.slice(0, 7));
  console.log('The eight stages; waits in minutes, income in coins of the first stage');
  console.table(
    reports.map(({ longest, levels, ...report }) => {
      const waits = Object.entries(longest).map(([wait, minutes]) => [`wait: ${wait}`, minutes]);
      const numbers = Object.entries({ ...report, ...Object.fromEntries(waits) });
      return {
        ...Object.fromEntries(numbers.map(([name, value]) => [name, Math.round(Number(value) * 10) / 10])),
        levels: levels.join('/'),
      };
    }),
  );
  const hours = reports.reduce((sum, report) => sum + report.hoursOnline, 0);
  console.log(`${days.length} days, ${Math.round(hours)} hours online.`);
  for (const { stage, growthDay, grievance, details } of complaints)
    console.log(`COMPLAINT in stage ${stage} on day ${growthDay}: ${grievance}. ${details}`);
  if (complaints.length > 0) process.exitCode = 1;
}

function tellFirstHour({ purchases }: SimulatedPlayer): void {
  for (const { name, price, secondsOnline } of purchases.filter((purchase) => purchase.secondsOnline < 3600))
    console.log(`${String(Math.floor(secondsOnline / 60)).padStart(3)} min  ${name} for ${price}`);
}
