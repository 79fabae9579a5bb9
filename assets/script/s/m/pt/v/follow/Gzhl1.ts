import type { Label, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { ShowItemArray } from '#s/com/item/itemLists';
import { ActNtN } from '#s/m/actNte/ActNtN';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import type { S2CGetMpFocusInfo } from '#types/proto';

/** The gift for following the official account. */
export class Gzhl1 extends CmpBse<number> {
  static show(actId: number): void {
    UIMgr.I.openPanel(UI_PH.Gzhl1, GmMgr.I.topUI, { createData: actId });
  }

  prizes!: Node;
  getBtn!: Node;
  getLb!: Label;
  taken!: Node;
  private gift: S2CGetMpFocusInfo | null = null;

  override start(): void {
    this.addE(EId.On_RoleAttr_Change, (changed) => changed.MpFocusReward && this.draw());
    this.addE(EId.On_S2CGetMpFocusInfo, this.onGift);
    RedDot.Add(RId.FocusMp, this.getBtn, { x: 100, y: 26 });
    this.getLb.string = Game.I.focus ? '领取' : '前往关注';
    ActNtN.I.C2SGetMpFocusInfo(Game.I.game_id, Game.I.channel_id);
  }

  claim(): void {
    if (RoleM.I.d.MpFocusReward) return;
    if (!Game.I.focus) {
      Game.I.openMp();
      this.colse();
      return;
    }
    ActNtN.I.C2SMpFocusReward(this.createData ?? 0);
  }

  private onGift(gift: S2CGetMpFocusInfo): void {
    this.gift = gift;
    this.draw();
  }

  private draw(): void {
    if (!this.gift) {
      this.colse();
      return;
    }
    ShowItemArray(this.prizes, this.gift.ImgReward);
    this.taken.active = Boolean(RoleM.I.d.MpFocusReward);
    this.getBtn.active = !this.taken.active;
  }
}
