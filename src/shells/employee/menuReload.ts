import { reaction } from 'mobx';
import { rootStore } from '@/store/RootStore';

// A screen inside the drawer asks it for a fresh menu through the flag `menuTab.isLoad`.

export const wantFreshMenu = () => rootStore.menuTabSave({ isLoad: true });

export const isMenuWanted = () => Boolean(rootStore.menuTab?.isLoad);

/** Runs `reload` while the flag is up, then lowers it. Answers a function that stops listening. */
export function onMenuWanted(reload: () => Promise<void>) {
  async function serve(isWanted: boolean) {
    if (!isWanted) return;
    await reload();
    if (isMenuWanted()) rootStore.menuTabSave({ isLoad: false });
  }
  return reaction(isMenuWanted, (isWanted) => void serve(isWanted), { fireImmediately: true });
}
