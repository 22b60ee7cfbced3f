/*
 * Shows a modal dialog with one button for each account and answers the account pressed. A press
 * only notes the choice and closes the dialog; the close event then removes it from the page and
 * settles the promise. Escape and the Cancel button take the same path, with no choice noted.
 */
import { element } from '../element.web';

export type Account = { name: string; email: string; idToken: string };

const TITLE = 'Choose an account';

const STYLE = `
.accounts { width: 310px; padding: 24px 0 12px; border: 0; border-radius: 24px; color: #1f2937;
  font: 14px/20px system-ui, sans-serif; box-shadow: 0 12px 40px #0004 }
.accounts::backdrop { background: #0007 }
.accounts h2 { margin: 0; font-size: 20px; font-weight: 500; text-align: center }
.accounts p { margin: 6px 0 14px; color: #667085; text-align: center }
.accounts button { display: flex; align-items: center; gap: 14px; width: 100%; padding: 10px 24px; border: 0;
  background: none; color: inherit; font: inherit; text-align: left; cursor: pointer; outline-offset: -2px }
.accounts button:hover { background: #f2f4f7 }
.accounts button:last-child { justify-content: center; color: #1a73e8; font-weight: 500 }
.accounts i { flex: 0 0 36px; border-radius: 50%; background: #1a73e8; color: #fff; font-style: normal;
  line-height: 36px; text-align: center }
.accounts small { display: block; color: #667085; overflow-wrap: anywhere }`;

/** Answers nothing when the user backs out. */
export function chooseAccount(accounts: Account[]) {
  return new Promise<Account | undefined>((answer) => {
    let chosen: Account | undefined;

    function row(account: Account) {
      const onclick = () => {
        chosen = account;
        // `dialog` is declared further down, which works because this runs only on a press, after
        // the dialog is built.
        dialog.close();
      };
      // The initial is decoration, so screen readers skip it and read the name and address.
      const initial = element('i', { ariaHidden: 'true' }, account.name.charAt(0));
      const words = element('span', {}, account.name, element('small', {}, account.email));
      return element('button', { onclick }, initial, words);
    }

    function onclose() {
      dialog.remove();
      answer(chosen);
    }

    const dialog = element(
      'dialog',
      { className: 'accounts', ariaLabel: TITLE, onclose },
      element('style', {}, STYLE),
      element('h2', {}, TITLE),
      element('p', {}, 'Sample accounts of the sandbox'),
      ...accounts.map(row),
      element('button', { onclick: () => dialog.close() }, 'Cancel'),
    );
    // `showModal` throws on a dialog that is not in the document, so it is appended first.
    document.body.append(dialog);
    dialog.showModal();
  });
}
