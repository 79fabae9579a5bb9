import { Label, type Node } from '#engine';
import type { List } from '#m/cmp/List';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { ActivityNet } from '#s/m/activy/ActivityNet';
import type { ChargeReturnEntry, S2CGetChargeReturnLog } from '#types/proto';

const PATH = 'p/m/rebateTurnTable/RebateTurnTableTips';

/** From ten-thousandths. */
export const timesOf = (multi: number) => `${multi / 10_000}倍`;

/** Who has won which multiple on the rebate wheel. */
export class RebateTurnTableLog extends CmpBse {
  static show(actId: number): void {
    UIMgr.I.showPrefab(PATH, GmMgr.I.topUI, (node) => node.need('', RebateTurnTableLog).ask(actId));
  }

  static hide(): void {
    UIMgr.I.closePrefab(PATH);
  }

  Content!: List;

  private actId = 0;
  private entries: readonly ChargeReturnEntry[] = [];

  renderEntry(item: Node, index: number): void {
    const { Nick, Multi } = this.entries[index];
    item.need('nick', Label).string = Nick;
    item.need('num', Label).string = timesOf(Multi);
  }

  private ask(actId: number): void {
    if (this.actId) return;
    this.actId = actId;
    this.addE(EId.On_TurnTableLog, this.draw);
    ActivityNet.I().C2SGetChargeReturnLog(actId);
  }

  private draw({ Tag, ActId, Log }: S2CGetChargeReturnLog): void {
    if (Tag || ActId !== this.actId) {
      MsgToast.ShowWithColor('获奖记录获取失败');
      this.colse();
      return;
    }
    this.entries = Log;
    this.Content.numItems = Log.length;
  }
}
