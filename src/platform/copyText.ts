/**
 * Copies a text. Safari refuses whatever comes later than the tap itself, such as a link that waited for the server's
 * answer: the next tap copies it. Rejects when the browser refuses that, too.
 */
export const copyText = (text: string): Promise<void> =>
  copyNow(text).catch(async () => {
    await nextTap();
    await copyNow(text);
  });

/** Phones take the end of a touch for a tap, computers a click. */
const nextTap = () =>
  new Promise((resolve) => {
    for (const event of ['touchend', 'click']) addEventListener(event, resolve, { once: true });
  });

async function copyNow(text: string): Promise<void> {
  if (navigator.clipboard) return navigator.clipboard.writeText(text);
  // A page that came unencrypted from another machine has only the old way: to copy what is selected.
  const field = document.createElement('textarea');
  field.value = text;
  // Else a phone would open its keyboard.
  field.readOnly = true;
  Object.assign(field.style, {
    position: 'fixed',
    top: '0',
    opacity: '0',
    userSelect: 'text',
    webkitUserSelect: 'text',
  });
  document.body.append(field);
  field.focus({ preventScroll: true });
  field.setSelectionRange(0, text.length);
  const isCopied = document.execCommand('copy');
  field.remove();
  if (!isCopied) throw new Error('The browser copies nothing now.');
}
