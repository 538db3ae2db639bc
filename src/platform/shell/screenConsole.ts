const KEPT_LINES = 200;
const STYLE =
  'position:fixed;inset:auto 0 0;max-height:40%;overflow:auto;font:11px monospace;color:#fff;background:#000a';

/** Shows at the foot of the page what the console says: an app has no other place to look. A tap folds it up. */
export function openScreenConsole(): void {
  const panel = document.createElement('details');
  panel.style.cssText = STYLE;
  panel.append(Object.assign(document.createElement('summary'), { textContent: 'console' }));
  document.body.append(panel);
  for (const level of ['log', 'info', 'warn', 'error'] as const) {
    const say = console[level];
    console[level] = (...values: unknown[]) => {
      say.apply(console, values);
      panel.append(Object.assign(document.createElement('div'), { textContent: `${level}: ${values.join(' ')}` }));
      if (panel.childElementCount > KEPT_LINES) panel.children[1].remove();
    };
  }
}
