import { clock } from '../clock';
import type { PushMessage } from '../push/types';
import { element } from '../element.web';

export type TrayEntry = { id: string; message: PushMessage };

/** Names an entry in the page's address. Loading that address is a press on a closed app. */
export const PRESSED = 'notification';

const FOLDS_AFTER = 8000;

const STYLE = `
.tray { position: fixed; top: 72px; right: 0; z-index: 9999; color: #fff; font: 13px/18px system-ui, sans-serif }
.tray summary { margin-left: auto; width: 20px; padding: 8px 0; border-radius: 10px 0 0 10px; background: #1f2937e6;
  font-size: 11px; font-weight: 700; text-align: center; list-style: none; cursor: pointer }
.tray summary::-webkit-details-marker { display: none }
.tray nav { position: absolute; top: 0; right: 26px; width: 260px; max-height: 50vh; overflow-y: auto;
  border-radius: 14px; background: #1f2937; box-shadow: 0 8px 24px #0004 }
.tray a { display: block; padding: 10px 14px; color: #d1d5db; text-decoration: none; overflow-wrap: anywhere }
.tray a + a { border-top: 1px solid #fff2 }
.tray.news a + a { display: none }
.tray a:hover, .tray a:focus-visible { background: #fff1 }
.tray b { display: block; color: #fff }`;

/** A tab at the page's edge, there only while it holds something. A new entry unfolds by itself, alone. */
export function createTray(press: (id: string) => void) {
  const onclick = (event: MouseEvent) => {
    stayOpen(); // whoever reads it folds it himself
    const isAlone = tray.open && tray.classList.contains('news');
    if (isAlone && list.childElementCount > 1) event.preventDefault(); // it unfolds the others, too
    tray.classList.remove('news');
  };
  const tab = element('summary', { ariaLabel: 'Notification tray', onclick });
  const list = element('nav', { ariaLabel: 'Pushed notifications' });
  const tray = element('details', { className: 'tray' }, element('style', {}, STYLE), tab, list);
  let stayOpen = () => {};

  function link({ id, message: { data } }: TrayEntry) {
    const onclick = (event: MouseEvent) => {
      if (event.ctrlKey || event.metaKey) return; // a new tab starts the app afresh
      event.preventDefault();
      tray.open = false;
      press(id);
    };
    const title = element('b', {}, data?.title ?? '');
    return element('a', { href: `/?${PRESSED}=${id}`, onclick }, title, ' ', data?.body ?? '');
  }

  return {
    draw(entries: TrayEntry[]) {
      tab.textContent = String(entries.length);
      list.replaceChildren(...entries.map(link));
      if (entries.length === 0) tray.remove();
      else if (!tray.isConnected) document.body.append(tray);
    },
    unfold() {
      stayOpen();
      if (!tray.open) tray.classList.add('news');
      tray.open = true;
      stayOpen = clock.later(FOLDS_AFTER, () => (tray.open = false));
    },
  };
}
