import { ResultCode } from './ResultCode';

/** Did the server agree? Then everything that the route's reply promises is there. */
export function isSuccess<R extends { code: number }>(reply: R): reply is R & Required<R> {
  return reply.code === ResultCode.Success;
}
