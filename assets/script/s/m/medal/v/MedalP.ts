import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import type { MedalPage } from '../ids';
import type { MedalUI } from './MedalUI';

/** The medal page in a window of its own. */
export class MedalP extends WinBig {
  static Show(page?: MedalPage): void {
    UIMgr.I.showWindowFrameBig({ prefabName: 'p/m/medal/MedalP' }, 0, page);
  }

  page!: MedalUI;

  override init([, page]: [tab: number, page?: MedalPage]): void {
    this.page.stData(page);
  }
}
