import type { CDPSession } from 'playwright-core';

/** So many times slower than this machine is the phone on which the game has to run smoothly. */
const PHONE = 4;
/** What takes less was a frame of the driver's own. */
const LEAST_MICROSECONDS = 500;

/** Script runs in frames, and between them where a message or a file has come. */
type Script = 'FireAnimationFrame' | 'FunctionCall';

interface Traced {
  name: string;
  /** For how many microseconds the page really had the processor. */
  tdur?: number;
}

export async function playOnPhone(devtools: CDPSession): Promise<void> {
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: PHONE });
}

/**
 * Milliseconds of script on the main thread for each frame of what is played, the shortest first. It counts the time in
 * which the page really had the processor, so that it doesn't matter what else the machine does.
 */
export async function frameCosts(
  devtools: CDPSession,
  play: () => Promise<unknown>,
  script: Script[] = ['FireAnimationFrame'],
): Promise<number[]> {
  const frames: number[] = [];
  const collect = ({ value }: { value: object[] }) => {
    for (const { name, tdur = 0 } of value as Traced[])
      if (script.includes(name as Script) && tdur > LEAST_MICROSECONDS) frames.push(tdur / 1000);
  };
  devtools.on('Tracing.dataCollected', collect);
  const traceConfig = { includedCategories: ['devtools.timeline'] };
  await devtools.send('Tracing.start', { transferMode: 'ReportEvents', traceConfig });
  await play();
  const end = new Promise<unknown>((done) => devtools.once('Tracing.tracingComplete', done));
  await devtools.send('Tracing.end');
  await end;
  devtools.off('Tracing.dataCollected', collect);
  return frames.sort((a, b) => a - b);
}
