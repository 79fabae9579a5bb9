import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { RedDot } from '#s/m/redDot/RedDot';
import { SKIN_TABS } from '../ids';
import type { SetPage } from './SetPage';
import type { SetSkins } from './SetSkins';

/** The settings window: the settings page, and the collections of heads, head frames and chat frames. */
// biome-ignore lint/suspicious/noShadowRestrictedNames: other features know the window by this name
export class Set extends WinBig {
  static Show(tab = 0): void {
    UIMgr.I.showWindowFrameBig<Set>({ prefabName: 'p/m/set/Set' }, tab);
  }

  SetNd!: SetPage;
  TXNd!: SetSkins;

  override init([tab]: [number?]): void {
    for (const [at, { badge }] of SKIN_TABS.entries()) RedDot.Add(badge, this.winframe.btns[at + 1], { x: 55, y: 28 });
    this.changeTab(tab);
  }

  override changeTab(tab = 0): void {
    const skins = SKIN_TABS[tab - 1];
    super.changeTab(skins ? tab : 0);
    this.SetNd.node.active = !skins;
    this.TXNd.node.active = Boolean(skins);
    if (skins) this.TXNd.show(skins.type);
    else this.SetNd.SetInfoS();
  }
}
