import type { Label, Node, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { setSprite } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import { SignState } from '../ids';
import { LoginM } from '../LoginM';
import { DLRChc } from './DLRChc';
import { fillPlain, isKnownPrize, showPrizeInfo } from './prizes';

const TAGS = 'i/m/newAct/welfre/dlyLog/com/';
const isMissed = (state: SignState) => state === SignState.Retroactive || state === SignState.RetroactiveDB;

/** A day of the sign-in. */
export class LogRIt extends CmpBse {
  itemNd!: BgItem;
  dayLb!: Label;
  maskNd!: Node;
  gainNd!: Node;
  buQian!: Sprite;
  aniNd!: Node;
  private _curDay = 0;

  ldItem(index: number): void {
    this._curDay = index + 1;
    const row = LoginM.I.gDSCfg()[index];
    if (!row) return;
    const face = this.node.need('btnNd');
    face.active = isKnownPrize(row.Prize);
    if (!face.active) return;
    fillPlain(this.itemNd, row.Prize);
    const state = LoginM.I.gDSStt(this._curDay);
    const isDue = state === SignState.CanSign;
    const isDueAgain = state === SignState.CanSignAgain;
    this.dayLb.string = `第${this._curDay}天`;
    this.gainNd.active = state === SignState.Received;
    this.maskNd.active = this.gainNd.active || isDueAgain;
    face.need('SpriteAgain').active = isDueAgain;
    const tag = face.need('tag');
    tag.active = isDue || isMissed(state);
    if (tag.active) setSprite(this.buQian, TAGS + (isDue ? 'img_keqiandao' : 'img_kebuqian'));
    this.aniNd.active = isDue || isDueAgain;
    if (this.aniNd.active) showOnlyEffect(this.aniNd, 'e/iWant/ui_6801');
  }

  btnSign(): void {
    if (!isMissed(LoginM.I.gDSStt(this._curDay))) this.shTips();
    else if (RoleM.I.d.HaveSign) DLRChc.Show(this._curDay);
    else MsgToast.Show('今日签到后可进行补签');
  }

  shTips(): void {
    showPrizeInfo(LoginM.I.gDSCfg()[this._curDay - 1]?.Prize);
  }
}
