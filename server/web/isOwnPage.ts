import type { IncomingMessage } from 'node:http';

export const LOOPBACK = '127.0.0.1';
const LOOPBACK_NAMES = [LOOPBACK, 'localhost', '[::1]'];

/**
 * The account alone lets a player in, so pages from elsewhere must stay out: a browser sends their address as the
 * origin, or, when they have pointed a name of their own at this machine, that name as the host. Other programs of this
 * machine send no origin.
 */
export function isOwnPage(request: IncomingMessage): boolean {
  const { host, origin } = request.headers;
  const page = `http://${host}`;
  // The network knows the page by the very number that was called, and by no name.
  if (isFromNetwork(request))
    return host?.split(':')[0] === request.socket.localAddress && (origin === undefined || origin === page);
  return isLoopback(page) && (origin === undefined || isLoopback(origin));
}

/** Whoever has called this machine by an address that others can call, too, may be anybody in its network. */
export function isFromNetwork({ socket }: IncomingMessage): boolean {
  return socket.localAddress !== LOOPBACK;
}

function isLoopback(address: string): boolean {
  return URL.canParse(address) && LOOPBACK_NAMES.includes(new URL(address).hostname);
}
