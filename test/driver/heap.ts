import type { CDPSession } from 'playwright-core';

/** The parts of a heap snapshot that are needed here: a row of numbers for each thing in memory, one after the other. */
interface Snapshot {
  snapshot: { meta: { node_fields: string[]; node_types: [string[], ...unknown[]] } };
  nodes: number[];
}

const OWN = ['object', 'closure'];

export async function heapBytes(devtools: CDPSession): Promise<number> {
  await collectGarbage(devtools);
  return (await devtools.send('Runtime.getHeapUsage')).usedSize;
}

/**
 * What the game itself has made and still holds. Compiled code and the tables behind large collections go up and down
 * by half a megabyte, and would hide what a screen leaves behind.
 */
export async function ownBytes(devtools: CDPSession): Promise<number> {
  await collectGarbage(devtools);
  const chunks: string[] = [];
  const keep = ({ chunk }: { chunk: string }) => chunks.push(chunk);
  devtools.on('HeapProfiler.addHeapSnapshotChunk', keep);
  await devtools.send('HeapProfiler.takeHeapSnapshot', { reportProgress: false });
  devtools.off('HeapProfiler.addHeapSnapshotChunk', keep);

  const { snapshot, nodes }: Snapshot = JSON.parse(chunks.join(''));
  const { node_fields: fields, node_types: types } = snapshot.meta;
  const type = fields.indexOf('type');
  const size = fields.indexOf('self_size');
  const own = new Set(OWN.map((name) => types[0].indexOf(name)));
  let bytes = 0;
  for (let row = 0; row < nodes.length; row += fields.length) {
    if (own.has(nodes[row + type])) bytes += nodes[row + size];
  }
  return bytes;
}

async function collectGarbage(devtools: CDPSession): Promise<void> {
  for (let i = 0; i < 3; i++) await devtools.send('HeapProfiler.collectGarbage');
}
