import type { Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { ShowItemArray } from '#s/com/item/itemLists';
import { ActNtN } from '#s/m/actNte/ActNtN';
import type { S2CGetBindPhoneInfo } from '#types/proto';

/** A claim is answered by fresh information, or not at all. */
const CLAIM_WAIT_MS = 8000;

/** The gift for an account with a phone. It is made with the id of the offer. */
export class BindPhone extends CmpBse<number> {
  prizes!: Node;
  getBtn!: Node;
  taken!: Node;

  private isClaiming = false;

  override start(): void {
    E.I.addE(EId.On_S2CGetBindPhoneInfo, this.onInfo, this);
    this.updateUi();
  }

  updateUi(): void {
    ActNtN.I.C2SGetBindPhoneInfo(Game.I.game_id, Game.I.channel_id);
  }

  upUi(): void {
    this.updateUi();
  }

  claim(): void {
    if (this.isClaiming) return;
    this.isClaiming = true;
    this.after(CLAIM_WAIT_MS, () => {
      if (this.isClaiming) MsgToast.Show('领取失败，请稍后再试');
      this.isClaiming = false;
    });
    ActNtN.I.C2SBindPhoneReward(this.createData ?? 0);
  }

  private onInfo({ Tag, State, Reward }: S2CGetBindPhoneInfo): void {
    if (Tag) return;
    if (State) this.isClaiming = false;
    ShowItemArray(this.prizes, Reward);
    this.taken.active = State > 0;
    this.getBtn.active = !State;
  }
}
