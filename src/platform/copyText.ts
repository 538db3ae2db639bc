/** Copies a text while a tap is heard. Rejects when the browser refuses. */
export async function copyText(text: string): Promise<void> {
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
