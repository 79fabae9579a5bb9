import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import type { GhtGodPage } from './GhtGodPage';

/** The window of the companions' transformation. */
export class GhtGod extends WinBig {
  static Show(skinId = 0): void {
    UIMgr.I.showWindowFrameBig<GhtGod>({ prefabName: 'p/m/role/GhtGod' }, skinId);
  }

  page!: GhtGodPage;

  override init([skinId]: unknown[]): void {
    this.page.onLeave = () => this.colse();
    this.page.stData(Number(skinId));
  }

  /** The open window is asked for again. */
  override changeTab(_skinId?: number, args?: unknown[]): void {
    if (args) this.init(args);
  }
}
