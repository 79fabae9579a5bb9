import type { Node } from '#engine';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { DragonM } from '../DragonM';
import { DragonTab } from '../ids';

const PAGES = [
  { prefabName: 'p/m/dragon/DrgnPY', badge: RId.SLPY },
  { prefabName: 'p/m/dragon/DrgSta', badge: RId.SLSX_Main },
  { prefabName: 'p/m/dragon/DrgGMn', badge: RId.SLLH },
];

/** The dragon's window: cultivation, stars and souls. */
export class Dragon extends WinBig {
  static Show(tab = DragonTab.cultivation): void {
    UIMgr.I.showWindowFrameBig<Dragon>({ prefabName: 'p/m/dragon/Dragon' }, tab);
  }

  tab!: Node;
  currIndex = -1;

  override init([tab]: [tab?: number]): void {
    for (const [index, { badge }] of PAGES.entries()) RedDot.Add(badge, this.winframe.btns[index]);
    // The event also comes with the first fight after a preview that ended long ago.
    const giveWay = () => BtlCfg.I.fightType === BATTLE_TYPE.SL_FIGHT_PREVIEW && this.colse();
    this.addE(EId.On_DestroyDrgnPYPan, giveWay);
    this.changeTab(tab);
  }

  override changeTab(wanted = 0): void {
    const index = wanted in PAGES ? wanted : DragonTab.cultivation;
    if (index === this.currIndex) return;
    this.currIndex = index;
    super.changeTab(index);
    this.tab.clearChildren();
    if (index === DragonTab.souls && !DragonM.I.isCanOpenDrgGMn(false)) return;
    const callFunc = (page: Node) => {
      for (const child of [...this.tab.children]) if ((child === page) !== (this.currIndex === index)) child.destroy();
    };
    UIMgr.I.createUi({ prefabName: PAGES[index].prefabName, parent: this.tab, callFunc });
  }
}
