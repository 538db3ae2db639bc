// Starts the local game server: node --import tsx server/main.ts [--port 9006] [--players save] [--web build/web]
// [--phone] [--test-panel] [--test-door]
import { parseArgs } from 'node:util';
import { startServer } from './startServer';
import { networkAddresses } from './web/networkAddresses';

/** Whether the system of whoever starts the server is set to traditional Chinese. */
function readsTraditional(): boolean {
  return new Intl.Locale(Intl.DateTimeFormat().resolvedOptions().locale).maximize().script === 'Hant';
}

try {
  const { values } = parseArgs({
    options: {
      port: { type: 'string', default: '9006' },
      players: { type: 'string', default: 'save' },
      web: { type: 'string', default: 'build/web' },
      phone: { type: 'boolean', default: false },
      'test-panel': { type: 'boolean', default: false },
      'test-door': { type: 'boolean', default: false },
    },
  });
  const language = `lan=${readsTraditional() ? 'cht' : 'cn'}`;
  const playersQuery = `channel=banshu&${language}`;
  const addresses = values.phone ? networkAddresses() : [];

  const server = await startServer({
    port: Number(values.port),
    dataDir: values.players,
    webRoot: values.web,
    phoneQuery: addresses.length > 0 ? playersQuery : undefined,
    testPanel: values['test-panel'],
    testDoor: values['test-door'],
    drawNext: (picture) => process.connected && process.send!(picture),
  });
  console.log(`\nTo play:  ${server.url}?${playersQuery}`);
  console.log(`To test:  ${server.url}?${language}`);
  const phonePages = addresses.map((address) => `http://${address}:${server.port}/`);
  if (phonePages.length > 0) console.log(`On a phone in this network:  ${phonePages.join('  or  ')}`);
  else if (values.phone) console.log('This machine is in no network: only it can open the game.');
  if (server.testUrl) console.log(`Test door: ${server.testUrl}`);
  // Another process that started this one may wait for the line above; both ways of ending keep every player.
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    process.once(signal, () => {
      server.close().then(
        () => process.exit(0),
        () => {
          console.error('The game has ended all the same. Nothing is lost that a player has seen come true.');
          process.exit(1);
        },
      );
    });
  }
} catch (error) {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
}
