import { randomBytes } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { json } from 'node:stream/consumers';
import type { TestActions } from './TestActions';

/** Lets another process call `TestActions`: POST <door>/<action> with the list of arguments, answered with the result. */
export class TestDoor {
  /** The key is a part of the address, so only those who were told it find the door. */
  readonly path = `test/${randomBytes(16).toString('hex')}/`;

  constructor(private readonly actions: TestActions) {}

  owns(path: string): boolean {
    return path.startsWith(`/${this.path}`);
  }

  async answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const name = request.url?.slice(this.path.length + 1) ?? '';
    let status = 200;
    let result: unknown;
    try {
      const action = this.find(name);
      const given = await json(request);
      result = await action.apply(this.actions, Array.isArray(given) ? given : []);
    } catch (error) {
      status = 400;
      result = { error: error instanceof Error ? error.message : String(error) };
    }
    response.writeHead(status, { 'Content-Type': 'application/json' }).end(JSON.stringify(result ?? null));
  }

  private find(name: string): (...given: unknown[]) => unknown {
    const isAction = name !== 'constructor' && Object.hasOwn(Object.getPrototypeOf(this.actions), name);
    if (!isAction) throw new Error(`The test door has no ${name}.`);
    return this.actions[name as keyof TestActions] as (...given: unknown[]) => unknown;
  }
}
