// Every check of the project. Types, lint rules and unit tests run beside the build; the play-throughs need its result.
import { spawn } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { findBrowser } from './browser';

interface Outcome {
  name: string;
  passed: number;
  failed: number;
}

const reports = 'build/reports';
rmSync(reports, { recursive: true, force: true });
mkdirSync(reports, { recursive: true });

const begun = Date.now();
const [built, ...outcomes] = await Promise.all([
  check('build', ['--import', 'tsx', 'tools/build.ts']),
  check('types', ['node_modules/typescript/bin/tsc', '-p', '.']),
  check('lint rules', ['node_modules/@biomejs/biome/bin/biome', 'check', '.']),
  tests('unit tests', 'vitest.config.ts'),
]);
if (built.failed === 0) {
  console.log(`Playing with ${findBrowser()} ...`);
  outcomes.push(await tests('play-throughs', 'test/vitest.config.ts'));
}

const all = [built, ...outcomes];
console.log(`\nAll checks took ${Math.round((Date.now() - begun) / 1000)} s.`);
for (const { name, passed, failed } of all)
  console.log(`  ${failed ? 'FAILED' : 'ok    '} ${name} (${passed}/${passed + failed})`);
const sum = (key: 'passed' | 'failed') => all.reduce((total, outcome) => total + outcome[key], 0);
console.log(`${sum('passed')} passed, ${sum('failed')} failed`);
process.exitCode = sum('failed') > 0 ? 1 : 0;

async function check(name: string, command: string[]): Promise<Outcome> {
  const ok = (await run(name, command)) === 0;
  return { name, passed: ok ? 1 : 0, failed: ok ? 0 : 1 };
}

async function tests(name: string, config: string): Promise<Outcome> {
  const report = `${reports}/${name.replace(' ', '-')}.json`;
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${report}`];
  const code = await run(name, ['node_modules/vitest/vitest.mjs', 'run', '--config', config, ...reporters]);
  try {
    const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, 'utf8'));
    // A file that doesn't load, or an error outside every test, fails the run without a failed test.
    return { name, passed: numPassedTests, failed: code === 0 ? 0 : Math.max(numFailedTests, 1) };
  } catch {
    return { name, passed: 0, failed: 1 };
  }
}

/** Output comes in one piece when the command has ended, so that checks side by side stay readable. */
function run(name: string, command: string[]): Promise<number> {
  console.log(`Checking ${name} ...`);
  const child = spawn(process.execPath, command, { stdio: ['ignore', 'pipe', 'pipe'] });
  let output = '';
  child.stdout.on('data', (text) => (output += text));
  child.stderr.on('data', (text) => (output += text));
  return new Promise((done) =>
    child.on('close', (code) => {
      if (code !== 0 || name.includes('test') || name.includes('play'))
        console.log(`\n--- ${name}\n${output.trim()}\n`);
      done(code ?? 1);
    }),
  );
}
