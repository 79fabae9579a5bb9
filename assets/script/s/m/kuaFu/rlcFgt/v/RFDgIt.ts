import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { ConvertNum } from '#m/uts/numbers';
import { WorldStrFormat } from '#m/uts/texts';
import { RHead } from '#s/com/RHead';
import { EntrustN } from '#s/m/com/entrust/EntrustN';
import { EntrustKind, EntrustState } from '#s/m/com/entrust/ids';
import type { EntrustEntry } from '#types/proto';

/** A commission that the player has given or taken. */
export class RFDgIt extends CmpBse {
  head!: Node;
  text!: Label;
  state!: Label;
  endBtn!: Node;

  private entrustId = 0;
  private userId = 0;

  setDt({ user, EntrustType, EntrustState: state }: EntrustEntry, entrustId: number): void {
    if (!user) return;
    const name = WorldStrFormat(user.World) + user.Nick;
    const isGiven = EntrustType === EntrustKind.given;
    this.entrustId = entrustId;
    this.userId = user.UserId;
    RHead.showOther(this.head, user.ShowHead, user.ShowHeadFrame);
    this.text.string = isGiven
      ? `${ConvertNum(user.Fv)}战力的${name}已接取您遗迹争夺玩法的委托`
      : `您已接取${name}参与遗迹争夺玩法的委托`;
    this.endBtn.active = isGiven && state === EntrustState.running;
    this.state.node.active = !this.endBtn.active;
    this.state.string = isGiven ? '委托中' : '委托进行中…';
  }

  askToEnd(): void {
    const { entrustId, userId } = this;
    MsgBox.Ask('是否确认终止委托？', () => EntrustN.I.wt_cancel(entrustId, userId), { cross: true });
  }
}
