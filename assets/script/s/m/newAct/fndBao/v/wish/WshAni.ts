import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from '#m/ui/UIMgr';
import { gSkinR } from '#m/uts/pictures';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { TimedAward } from '#s/com/v/TimedAward';
import type { WishPrize } from '#types/proto';
import { showWish } from './wishes';

/** A wish that has come true. */
export class WshAni extends TimedAward {
  static show(wish: WishPrize): void {
    UIMgr.I.showPrefab('p/m/newAct/wishDw/com/WshAni', GmMgr.I.topUI, (node) => node.need('', WshAni).setData(wish));
  }

  protected override closeHint = '点击任意区域关闭';

  setData(wish: WishPrize): void {
    showWish(this.nAni, wish);
    const { Name = '', Quality = 0 } = Config.I.GetCfgItem(wish.ItemId) ?? {};
    showRainBowStr(Name, this.tName, Quality);
    setSprite(this.iQua, gSkinR(Quality));
  }

  /** From the whole time down. */
  protected override secondsShown(left: number): number {
    return Math.ceil(left);
  }
}
