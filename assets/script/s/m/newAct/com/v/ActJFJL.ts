import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { inGreen } from '#m/uts/tints';
import { ActComM, ReWardType, type ScoreReward } from '#s/com/actCom/ActComM';
import { ActTaskItem } from '#s/com/v/ActTaskItem';
import { RushN } from '#s/m/xinFCB/RushN';
import type { S2CReceiveActReachReward } from '#types/proto';

/** `titleName` names the score; with an `orderTitle` the rows go by their places. "{0}" stands for the number. */
type Args = [
  actId?: number,
  value?: number,
  claimed?: readonly number[],
  titleName?: string,
  orderTitle?: string,
  type?: ReWardType,
  titleFormat?: string,
];

/** The rewards that an activity's score unlocks. */
export class ActJFJL extends WinSm<WinFS1> {
  static Show(title: string, ...args: Args): void {
    UIMgr.I.showWinFSmall1<ActJFJL>({ prefabName: 'p/m/newAct/com/ActJFJL', title }, ...args);
  }

  sv!: List;

  private args: Args = [];
  private rows: ScoreReward[] = [];

  override onShow(args: Args): void {
    if (args.length < 2) return;
    this.args = [...args];
    this.addE(EId.On_S2CReceiveActReachReward, this.onClaimed);
    this.build();
  }

  renderRow(item: Node, index: number): void {
    const [, , , , orderTitle] = this.args;
    const row = this.rows[index];
    const { actId = 0, id = 0, type = 0 } = row.rewardCallParam ?? {};
    const rewardCall = () => RushN.I.CSReCActReachR(actId, id, type);
    item.need('', ActTaskItem).setData({ ...row, ...(orderTitle && { curr: 0, target: 0 }), rewardCall });
  }

  private build(): void {
    const [actId = 0, value = 0, claimed, titleName, orderTitle, type, titleFormat] = this.args;
    const named = titleName ? `<color=#8d4a2c>${titleName}达到${inGreen('{0}')}可领取</c>` : '';
    const kind = type ?? ReWardType.Ty_Self;
    this.rows = ActComM.I.getDBReward(actId, claimed, value, kind, titleFormat || named, orderTitle);
    this.sv.numItems = this.rows.length;
  }

  private onClaimed({ ActId, RewardId }: S2CReceiveActReachReward): void {
    if (ActId !== this.args[0]) return;
    this.args[2] = RewardId;
    this.build();
  }
}
