import type { IncomingMessage } from 'node:http';

const LOOPBACK_NAMES = ['127.0.0.1', 'localhost', '[::1]'];

/**
 * The account alone lets a player in, so pages from elsewhere must stay out: a browser sends their address as the
 * origin, or, when they have pointed a name of their own at this machine, that name as the host. Other programs of this
 * machine send no origin.
 */
export function isOwnPage({ headers }: IncomingMessage): boolean {
  return isLoopback(`http://${headers.host}`) && (headers.origin === undefined || isLoopback(headers.origin));
}

function isLoopback(address: string): boolean {
  return URL.canParse(address) && LOOPBACK_NAMES.includes(new URL(address).hostname);
}
