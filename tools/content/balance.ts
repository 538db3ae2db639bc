// Plays the whole childhood by the tables and tells how it went: npx tsx tools/content/balance.ts [casual|keen|rare] [hour]
// "hour" lists every purchase of the first hour. To retune, change a curve under content/economy and run it again.
import { habits, type Player } from './simulation/habits';
import { SimulatedPlayer } from './simulation/SimulatedPlayer';

const wanted = process.argv.slice(2);
const kinds = (Object.keys(habits) as Player[]).filter((kind) => wanted.includes(kind));

for (const kind of kinds.length > 0 ? kinds : (['casual', 'keen'] as const)) {
  console.log(`\n${kind}`);
  if (wanted.includes('hour')) tellFirstHour(kind);
  else tellLife(kind);
}

function tellLife(kind: Player): void {
  const { reports, birthdays } = new SimulatedPlayer(kind).play();
  const rounded = (value: number) => Math.round(value * 10) / 10;
  console.table(
    reports.map(({ levels, ...report }) => ({
      ...Object.fromEntries(Object.entries(report).map(([name, value]) => [name, rounded(value)])),
      levels: levels.join('/'),
    })),
  );
  const sum = (key: 'days' | 'hoursOnline') => Math.round(reports.reduce((total, report) => total + report[key], 0));
  console.log(`${sum('days')} days, ${sum('hoursOnline')} hours online; levels at birthdays: ${birthdays.join(' ')}`);
}

function tellFirstHour(kind: Player): void {
  for (const { name, price, online } of new SimulatedPlayer(kind).play({ online: 3600 }).purchases)
    console.log(`${String(Math.floor(online / 60)).padStart(3)} min  ${name} for ${price}`);
}
