import type { Label, Node, Sprite } from '#engine';
import type { Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Item } from '#m/uts/itemTexts';
import { setItemIcon } from '#s/com/item/itemIcon';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import { SignState } from '../ids';
import { LoginM } from '../LoginM';
import { DLGtRd } from './DLGtRd';
import { showPrizeInfo } from './prizes';

/** A cumulative reward of the sign-in. */
export class DLRwd extends CmpBse {
  itemNd!: Sprite;
  amiNd!: Node;
  gainNd!: Node;
  redNd!: Node;
  descLb!: Label;
  private _cfg?: Row<'Cfg_TotalSignPrize'>;

  stData(reward?: Row<'Cfg_TotalSignPrize'>): void {
    this._cfg = reward;
    this.node.active = Boolean(reward);
    if (!reward) return;
    const state = LoginM.I.gDTSStt(reward.Id);
    this.descLb.string = `${reward.SignTimes}天`;
    this.gainNd.active = state === SignState.Received;
    this.redNd.active = state === SignState.CanSign;
    this.amiNd.active = this.redNd.active;
    if (this.amiNd.active) showOnlyEffect(this.amiNd, 'e/main/city/ui_6048');
    setItemIcon(this.itemNd, String2Item(reward.Prize).id);
  }

  press(): void {
    if (this._cfg && LoginM.I.gDTSStt(this._cfg.Id) === SignState.CanSign) DLGtRd.Show(this._cfg);
    else showPrizeInfo(this._cfg?.Prize);
  }
}
