import { createHash } from 'node:crypto';
import { mkdirSync, realpathSync, rmSync, writeFileSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/**
 * Makes sure that players can be kept in this folder, and that no other server works on it: each would overwrite what
 * the other has saved. Gives the function that lets the next one in.
 *
 * The claim is a local line on which this process listens. The system closes it with the process, however that ends.
 */
export async function claimFolder(folder: string): Promise<() => Promise<void>> {
  try {
    mkdirSync(folder, { recursive: true });
    const trial = join(folder, 'trial');
    writeFileSync(trial, 'x');
    rmSync(trial);
  } catch (error) {
    throw new Error(`Nothing can be kept in the players' folder ${folder}: ${(error as Error).message}`);
  }

  const name = `players-${createHash('sha256').update(realpathSync(folder)).digest('hex').slice(0, 24)}`;
  const path = process.platform === 'win32' ? `\\\\.\\pipe\\${name}` : join(tmpdir(), name);
  const claim = () => listenAt(path);
  return claim().catch(async (error: NodeJS.ErrnoException) => {
    if (error.code !== 'EADDRINUSE') throw error;
    if (await isHeld(path)) {
      throw new Error(`Another server works on the players in ${folder}. Is the game running already?`);
    }
    // A server that was killed leaves the name of its line behind.
    rmSync(path, { force: true });
    return claim();
  });
}

function listenAt(path: string): Promise<() => Promise<void>> {
  const line = createServer((caller) => caller.destroy());
  return new Promise((done, fail) => {
    line.once('error', fail);
    line.listen(path, () => done(() => new Promise((closed) => line.close(() => closed()))));
  });
}

function isHeld(path: string): Promise<boolean> {
  return new Promise((done) => {
    const call = connect(path, () => {
      call.destroy();
      done(true);
    });
    call.once('error', ({ code }: NodeJS.ErrnoException) => done(code !== 'ECONNREFUSED'));
  });
}
