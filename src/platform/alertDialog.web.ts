import type { AlertButton } from './alertDialog';

const looks = {
  dialog:
    'border:0;border-radius:14px;padding:20px;width:270px;font:15px Roboto,Helvetica,Arial,sans-serif;text-align:center',
  title: 'margin:0 0 6px;font-size:17px',
  message: 'margin:0 0 16px;line-height:1.35;white-space:pre-line',
  button:
    'border:0;background:none;color:#006ee3;font:600 16px Roboto,Helvetica,Arial,sans-serif;min-height:44px;min-width:88px;cursor:pointer',
};

function element<Tag extends keyof HTMLElementTagNameMap>(tag: Tag, style: string, text = '') {
  const made = document.createElement(tag);
  made.style.cssText = style;
  made.textContent = text;
  return made;
}

/** React Native shows no alerts in a browser, so this function renders one that looks like the phone's. */
export function alertDialog(title: string, message = '', buttons: AlertButton[] = [{ text: 'OK' }]): void {
  const dialog = element('dialog', looks.dialog);
  dialog.setAttribute('role', 'alertdialog');
  dialog.ariaLabel = title || message;
  if (title) dialog.append(element('h2', looks.title, title));
  dialog.append(element('p', looks.message, message));
  for (const { text = 'OK', onPress } of buttons) {
    const button = element('button', looks.button, text);
    button.onclick = () => {
      dialog.close();
      onPress?.();
    };
    dialog.append(button);
  }
  dialog.onclose = () => dialog.remove();
  document.body.append(dialog);
  dialog.showModal();
}
