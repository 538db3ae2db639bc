// Builds what has changed: content, art, sound and page side by side. Each step is a script that runs alone, too.
import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { loadEnv } from 'vite';
import { fingerprint, lastInputs, rememberInputs } from './build/inputs';

interface Step {
  name: string;
  command: string[];
  /** Files and folders that decide whether the step has anything to do. */
  inputs: string[];
  /** What a deployment sets decides, too. */
  settings?: string;
  /** Without it the step runs whatever the inputs say. */
  output: string;
}

const script = (file: string) => ['--import', 'tsx', file];

const steps: Step[] = [
  {
    name: 'tables and texts',
    command: script('tools/content/build.ts'),
    inputs: ['content', 'src', 'tools/content', 'art/fonts', 'art/licenses', 'art/room'],
    output: 'build/web/cn/res/config/config.zip',
  },
  {
    name: 'pictures',
    command: script('tools/art/build.ts'),
    inputs: ['art', 'tools/art', 'content', 'src'],
    output: 'build/web/res',
  },
  {
    name: 'sounds',
    command: script('tools/sound/build.ts'),
    inputs: ['art/sounds', 'tools/sound', 'content/tables', 'src/app/audio/SoundName.ts'],
    output: 'build/web/music',
  },
  {
    name: 'page',
    command: ['node_modules/vite/bin/vite.js', 'build', '--logLevel', 'warn'],
    inputs: ['src', 'index.html', 'vite.config.ts', 'package-lock.json'],
    settings: JSON.stringify(loadEnv('production', '.')),
    output: 'build/web/index.html',
  },
];

const begun = Date.now();
/** The steps that the game can't start without. */
const awaited = new Set(steps);
const results = await Promise.all(
  steps.map(async (step) => {
    const result = await runStep(step);
    if (result) goOnWithout(step);
    return result;
  }),
);
if (results.includes(false)) process.exit(1);
const built = steps.filter((_, i) => results[i] === 'built').map((step) => step.name);
if (built.length > 0) console.log(`Built ${built.join(', ')} in ${((Date.now() - begun) / 1000).toFixed(1)} s.`);
if (process.connected) process.disconnect();

/** Tells `npm start` when the game can run. */
function goOnWithout(step: Step): void {
  if (awaited.delete(step) && awaited.size === 0) process.send?.('playable');
}

async function runStep(step: Step): Promise<'built' | 'fresh' | false> {
  const { name, command, inputs, settings, output } = step;
  const current = fingerprint(inputs, settings);
  if (existsSync(output) && lastInputs(name) === current) return 'fresh';
  console.log(`Building ${name} ...`);
  const child = spawn(process.execPath, command, { stdio: ['inherit', 'inherit', 'inherit', 'ipc'] });
  // The pictures say when the game can run, and hear from it which of them it needs next.
  child.on('message', () => goOnWithout(step));
  process.on('message', (picture: string) => child.connected && child.send(picture));
  const code = await new Promise((done) => child.on('exit', done));
  if (code !== 0) {
    console.error(`Building the ${name} failed.`);
    return false;
  }
  rememberInputs(name, current);
  return 'built';
}
