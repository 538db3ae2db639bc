/** Bodies that hold nothing but what a player typed in confidence, or what proves a payment. */
const PRIVATE_ROUTES = ['game.userHandler.checkPlay', 'chat.chatHandler.checkString', 'game.shopHandler.payOrder'];
/** Whoever reads an account, a code or a token in a log could use it; names belong to people. */
const PRIVATE_KEYS = /account|openid|name|face|token|key$|receipt|order/i;

/** Writes a message to the console as a group of its own, without what is nobody else's business. */
export function logPacket(title: string, route: string, lines: Record<string, unknown>): void {
  const group = console.group ?? console.log;
  const endGroup = console.groupEnd ?? (() => console.log('----'));
  group.call(console, title);
  for (const [label, value] of Object.entries(lines)) console.log(`${label}:`, withoutSecrets(route, value));
  endGroup.call(console);
}

function withoutSecrets(route: string, value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (PRIVATE_ROUTES.includes(route)) return '(private)';
  return JSON.parse(JSON.stringify(value, (key, inner) => (inner && PRIVATE_KEYS.test(key) ? '(private)' : inner)));
}
