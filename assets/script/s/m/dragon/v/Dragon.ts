import { BtlCfg } from '#m/cfg/BtlCfg';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { type Page, PagedWindow } from '#s/com/v/PagedWindow';
import { RId } from '#s/m/redDot/RId';
import { DragonM } from '../DragonM';
import { DragonTab } from '../ids';

/** The dragon's window: cultivation, stars and souls. */
export class Dragon extends PagedWindow {
  static Show(tab = DragonTab.cultivation): void {
    UIMgr.I.showWindowFrameBig<Dragon>({ prefabName: 'p/m/dragon/Dragon' }, tab);
  }

  currIndex = -1;

  /** The soul tab stays empty until a dragon has been summoned. */
  protected get pages(): readonly Page[] {
    const souls = DragonM.I.isCanOpenDrgGMn(false) ? 'p/m/dragon/DrgGMn' : undefined;
    return [
      { prefabName: 'p/m/dragon/DrgnPY', badge: RId.SLPY, isBuiltAnew: true },
      { prefabName: 'p/m/dragon/DrgSta', badge: RId.SLSX_Main, isBuiltAnew: true },
      { prefabName: souls, badge: RId.SLLH, isBuiltAnew: true },
    ];
  }

  override init(opening: [tab?: number]): void {
    // The event also comes with the first fight after a preview that ended long ago.
    const giveWay = () => BtlCfg.I.fightType === BATTLE_TYPE.SL_FIGHT_PREVIEW && this.colse();
    this.addE(EId.On_DestroyDrgnPYPan, giveWay);
    super.init(opening);
  }

  override changeTab(wanted = 0): void {
    const index = wanted in this.pages ? wanted : DragonTab.cultivation;
    if (index === this.currIndex) return;
    this.currIndex = index;
    super.changeTab(index);
  }
}
