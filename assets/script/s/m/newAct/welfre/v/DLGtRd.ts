import type { Label, Node } from '#engine';
import type { Row } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import { ShowItems } from '#s/com/item/itemLists';
import { LoginN } from '../LoginN';
import { isKnownPrize } from './prizes';

/** Claims a cumulative reward of the sign-in. */
export class DLGtRd extends WinSm {
  static Show(reward: Row<'Cfg_TotalSignPrize'>): void {
    UIMgr.I.showWinFSmall1<DLGtRd>({ prefabName: 'p/m/newAct/welfre/dlyLog/DLGtRd', title: '累签奖励' }, reward);
  }

  descLb!: Label;
  itemNd!: Node;
  btnGet!: Node;
  private _cfg?: Row<'Cfg_TotalSignPrize'>;

  override onShow([reward]: [Row<'Cfg_TotalSignPrize'>?]): void {
    if (!reward || !isKnownPrize(reward.Prize)) {
      this.colse();
      return;
    }
    this._cfg = reward;
    this.descLb.string = `累计签到${reward.SignTimes}天，可领取`;
    ShowItems(this.itemNd, reward.Prize);
  }

  claim(): void {
    if (this._cfg) LoginN.I.cTTSP(this._cfg.Id);
    this.colse();
  }
}
