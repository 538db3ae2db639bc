// Builds what has changed: content, art, sound and page side by side. Each step is a script that runs alone, too.
import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { fingerprint, lastInputs, rememberInputs } from './build/inputs';

interface Step {
  name: string;
  command: string[];
  /** Files and folders that decide whether the step has anything to do. */
  inputs: string[];
  /** Without it the step runs whatever the inputs say. */
  output: string;
}

const script = (file: string) => ['--import', 'tsx', file];

const steps: Step[] = [
  {
    name: 'tables and texts',
    command: script('tools/content/build.ts'),
    inputs: ['content', 'src', 'tools/content', 'art/fonts', 'art/room'],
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
    output: 'build/web/index.html',
  },
];

const begun = Date.now();
const results = await Promise.all(steps.map(runStep));
if (results.includes(false)) process.exit(1);
const built = steps.filter((_, i) => results[i] === 'built').map((step) => step.name);
if (built.length > 0) console.log(`Built ${built.join(', ')} in ${((Date.now() - begun) / 1000).toFixed(1)} s.`);

async function runStep({ name, command, inputs, output }: Step): Promise<'built' | 'fresh' | false> {
  const current = fingerprint(inputs);
  if (existsSync(output) && lastInputs(name) === current) return 'fresh';
  console.log(`Building ${name} ...`);
  const code = await new Promise((done) =>
    spawn(process.execPath, command, { stdio: 'inherit' }).on('exit', (status) => done(status)),
  );
  if (code !== 0) {
    console.error(`Building the ${name} failed.`);
    return false;
  }
  rememberInputs(name, current);
  return 'built';
}
