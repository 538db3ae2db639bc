// Every check of the project. Types, lint rules and unit tests run beside the build; the play-throughs need its result.
import { spawn } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';
import { relative } from 'node:path';
import { findBrowser } from './browser';

interface Outcome {
  name: string;
  passed: number;
  failed: number;
  /** What failed, a line each: the last lines of a long output are the ones that are read. */
  faults: string[];
}

/** As the test runner writes it: what passed at a second try still names what went wrong at the first. */
interface Report {
  numPassedTests: number;
  numFailedTests: number;
  testResults: {
    name: string;
    message: string;
    assertionResults: { fullName: string; status: string; failureMessages: string[] }[];
  }[];
}

const reports = 'build/reports';
rmSync(reports, { recursive: true, force: true });
mkdirSync(reports, { recursive: true });

const begun = Date.now();
const [built, ...outcomes] = await Promise.all([
  check('build', ['--import', 'tsx', 'tools/build.ts']),
  check('types', ['node_modules/typescript/bin/tsc', '-p', '.']),
  check('lint rules', ['node_modules/@biomejs/biome/bin/biome', 'check', '--error-on-warnings', '.']),
  tests('unit tests', 'vitest.config.ts'),
]);
if (built.failed === 0) outcomes.push(await playThroughs());

const all = [built, ...outcomes];
console.log(`\nAll checks took ${Math.round((Date.now() - begun) / 1000)} s.`);
for (const { name, passed, failed, faults } of all) {
  console.log(`  ${failed ? 'FAILED' : 'ok    '} ${name} (${passed}/${passed + failed})`);
  for (const fault of faults) console.log(`         ${fault}`);
}
const sum = (key: 'passed' | 'failed') => all.reduce((total, outcome) => total + outcome[key], 0);
console.log(`${sum('passed')} passed, ${sum('failed')} failed`);
process.exitCode = sum('failed') > 0 ? 1 : 0;

async function playThroughs(): Promise<Outcome> {
  const name = 'play-throughs';
  try {
    console.log(`Playing with ${findBrowser()} ...`);
  } catch (error) {
    return { name, passed: 0, failed: 1, faults: [(error as Error).message] };
  }
  // One stumble of a browser on a busy machine stops nobody's work, but is told below.
  return tests(name, 'test/vitest.config.ts', '--retry=1');
}

async function check(name: string, command: string[]): Promise<Outcome> {
  const ok = (await run(name, command)) === 0;
  return { name, passed: ok ? 1 : 0, failed: ok ? 0 : 1, faults: [] };
}

async function tests(name: string, config: string, ...options: string[]): Promise<Outcome> {
  const file = `${reports}/${name.replace(' ', '-')}.json`;
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${file}`];
  const code = await run(name, ['node_modules/vitest/vitest.mjs', 'run', '--config', config, ...reporters, ...options]);
  try {
    const report: Report = JSON.parse(readFileSync(file, 'utf8'));
    // A file that doesn't load, or an error outside every test, fails the run without a failed test.
    const failed = code === 0 ? 0 : Math.max(report.numFailedTests, 1);
    return { name, passed: report.numPassedTests, failed, faults: faultsIn(report) };
  } catch {
    return { name, passed: 0, failed: 1, faults: [] };
  }
}

function faultsIn({ testResults }: Report): string[] {
  return testResults.flatMap(({ name, message, assertionResults }) => {
    const place = relative('.', name);
    const faults = assertionResults
      .filter(({ failureMessages }) => failureMessages.length)
      .map(({ fullName, status, failureMessages: [reason] }) => {
        const again = status === 'passed' ? ' (passed at the second try)' : '';
        return `${place}: ${fullName}${again}: ${firstLine(reason)}`;
      });
    return message ? [`${place}: ${firstLine(message)}`, ...faults] : faults;
  });
}

function firstLine(text: string): string {
  // So the test runner's report calls a test that took longer than it may.
  return text.split('\n', 1)[0].replace('STACK_TRACE_ERROR', 'Out of time').slice(0, 300);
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
