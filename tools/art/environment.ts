import { availableParallelism } from 'node:os';

/** Settings for a process that draws: they count only when it starts. */
export const drawingEnvironment: NodeJS.ProcessEnv = {
  // Drawing runs in Node's thread pool.
  UV_THREADPOOL_SIZE: String(availableParallelism()),
  // Every filter needs large buffers. The C library keeps them for the next one instead of returning them each time.
  MALLOC_ARENA_MAX: '1',
  MALLOC_MMAP_THRESHOLD_: '33554432',
  MALLOC_TRIM_THRESHOLD_: '1073741824',
  MALLOC_TOP_PAD_: '67108864',
  // Each filter shares its work among these threads, which costs more than it brings when all cores draw anyway.
  RAYON_NUM_THREADS: '2',
};
