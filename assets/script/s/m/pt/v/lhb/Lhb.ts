import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { LHBM } from '#s/m/pt/LHBM';
import { LHBN } from '#s/m/pt/LHBN';
import type { LhbInf } from './LhbInf';
import type { LhbJon } from './LhbJon';
import { LhbTsk } from './LhbTsk';

/** The window of the red-packet cash activity. */
export class Lhb extends WinBig {
  static Show(): void {
    UIMgr.I.showWindowFrameBig<Lhb>({ prefabName: 'p/m/pt/lhb/Lhb' });
  }

  joinPage!: LhbJon;
  accountPage!: LhbInf;
  closed!: Node;
  tasks!: List;
  /** The player has asked for another role. */
  private isChoosing = false;

  override init(): void {
    this.addEach([EId.On_S2CCpsRPGetCfgInfo, EId.On_S2CCpsRPPlayerData], this.draw);
    this.addE(EId.On_S2CCpsRPPlayerSwitch, this.accountInfo);
    this.changeTab(0);
    this.draw();
    LHBN.I.cfgInfo();
  }

  exAccountUI(): void {
    this.isChoosing = true;
    this.draw();
  }

  accountInfo(): void {
    this.isChoosing = false;
    this.draw();
  }

  renderTask(item: Node, index: number): void {
    const task = LHBM.I.actCfgInfo?.TaskInfo[index];
    const progress = LHBM.I.playerMap.get(LHBM.I.gCurrUid())?.Progress;
    if (task)
      item.need('', LhbTsk).setData(
        task,
        progress?.find(({ TaskId }) => TaskId === task.TaskId),
      );
  }

  /** Once it is over nobody joins, but a balance can still be spent. */
  private draw(): void {
    const model = LHBM.I;
    const showsAccount = model.gCurrUid() > 0 && !this.isChoosing;
    const wasChoosing = this.joinPage.node.active;
    this.accountPage.node.active = showsAccount;
    this.joinPage.node.active = !showsAccount && (this.isChoosing || model.actState() === 1);
    this.closed.active = Boolean(model.actCfgInfo) && !showsAccount && !this.joinPage.node.active;
    if (showsAccount) this.accountPage.uptAct(model.gCurrUid());
    else if (this.joinPage.node.active && !(wasChoosing && this.isChoosing)) this.joinPage.fill();
    this.tasks.numItems = model.actCfgInfo?.TaskInfo.length ?? 0;
  }
}
