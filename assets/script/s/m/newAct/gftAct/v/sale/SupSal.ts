import { type Label, type Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import { payFor } from '#s/m/exChag/payFor';
import { DAILY_CLAIM_RULES, GiftState } from '../../kinds';
import { OneSalM, type SecKillInfo } from '../../OneSalM';
import { OneSalN } from '../../OneSalN';

/** The pack that gives all the day gifts for several days. */
export class SupSal extends CmpBse {
  static Show(actId: number): void {
    UIMgr.I.showPrefab('p/m/newAct/gftAct/SupSal', GmMgr.I.topUI, (node) => node.need('', SupSal).stData(actId));
  }

  title!: Label;
  oriLb!: Label;
  currLb!: Label;
  tipsLL!: Label;
  awad: Node[] = [];
  btnSal!: Node;
  btnKey!: Node;
  gainNd!: Node;

  private data: SecKillInfo | undefined;
  private actId = 0;

  stData(actId: number): void {
    this.actId = actId;
    this.addEach([EId.On_Recharge_Callback, EId.On_ActGift_Change], this.draw);
    this.addE(EId.On_OneSec_Getted, this.onClaimed);
    this.draw();
  }

  showRules(): void {
    Views.Resume.Show(Config.I.getMsgC(DAILY_CLAIM_RULES));
  }

  buy(): void {
    if (this.data?.state) payFor(this.data.gId);
  }

  claim(): void {
    if (this.data) OneSalN.I.CGiftRec(this.actId, this.data.gId);
  }

  private draw(): void {
    this.data = OneSalM.I.gSecInf(this.actId);
    if (!this.data) return;
    const { gName, pOri, pNow, state, dList, buyDay } = this.data;
    this.title.string = gName;
    this.oriLb.string = String(pOri);
    this.currLb.string = String(pNow);
    for (const [index, slot] of this.awad.entries()) {
      slot.active = index < dList.length;
      const mark = slot.need('SpriteState', Sprite);
      mark.node.active = state > GiftState.buyable && index < (buyDay || dList.length);
      if (mark.node.active) setSprite(mark, `i/com/b/img_${dList[index].s === 1 ? 'yilingqu' : 'kelingqu'}`);
    }
    this.tipsLL.string = dList.length ? `${dList[0].d}-${dList.at(-1)?.d}可持续领取` : '';
    this.btnSal.active = state <= GiftState.buyable;
    this.btnKey.active = state === GiftState.claimable;
    this.gainNd.active = state === GiftState.claimed;
  }

  private onClaimed(): void {
    const state = OneSalM.I.gAllGift(this.actId)?.state;
    if (state === GiftState.bought || state === GiftState.claimed) this.colse();
  }
}
