import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { CmpBse } from '#m/ui/CmpBse';
import { ShowItemArray } from '#s/com/item/itemLists';
import { ActNtN } from '#s/m/actNte/ActNtN';
import type { S2CGetBindPhoneInfo } from '#types/proto';

/** The gift for an account with a phone. It is made with the id of the offer. */
export class BindPhone extends CmpBse<number> {
  prizes!: Node;
  getBtn!: Node;
  taken!: Node;

  override start(): void {
    this.addE(EId.On_S2CGetBindPhoneInfo, this.onInfo);
    this.updateUi();
  }

  updateUi(): void {
    ActNtN.I.C2SGetBindPhoneInfo(Game.I.game_id, Game.I.channel_id);
  }

  upUi(): void {
    this.updateUi();
  }

  claim(): void {
    ActNtN.I.C2SBindPhoneReward(this.createData ?? 0);
  }

  private onInfo({ Tag, State, Reward }: S2CGetBindPhoneInfo): void {
    if (Tag) return;
    ShowItemArray(this.prizes, Reward);
    this.taken.active = State > 0;
    this.getBtn.active = !State;
  }
}
