import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { Msg, type XZXSTask } from '#types/proto';
import { BountyState } from '../../ids';
import { SectORM } from '../SectORM';
import { SectORN } from '../SectORN';
import { OfRwIt } from './OfRwIt';

/** Starts several tasks with the partners that the server proposes. */
export class OfOnKy extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<OfOnKy>({ prefabName: 'p/m/sect/offRwd/OfOnKy', title: '一键派遣' });
  }

  list!: List;
  nothing!: Node;

  private dataArr: XZXSTask[] = [];
  private readonly unticked = new Set<number>();

  override onShow(): void {
    this.addE(EId.S2CXZXSGetAllCanStartTask, this.uptDt);
    this.addE(EId.S2CPlayerXZXS, this.uptTsk);
    SectORN.I.C2SXZXSGetAllCanStartTask();
  }

  override onDestroy(): void {
    SectORM.I.tempTskPtrs.clear();
  }

  listRender(item: Node, index: number): void {
    const row = item.need('', OfRwIt);
    const task = this.dataArr[index];
    row.uptDt(task);
    row.onTicked = (isTicked) => this.sltFn(task.TaskId, isTicked);
    if (row.tick) row.tick.isChecked = !this.unticked.has(task.TaskId);
  }

  sltFn(taskId: number, isTicked: boolean): void {
    if (isTicked) this.unticked.delete(taskId);
    else this.unticked.add(taskId);
  }

  submit(): void {
    SectORN.I.C2SXZXSOneKeyStartTask(this.dataArr.filter(({ TaskId }) => !this.unticked.has(TaskId)));
  }

  private uptDt(): void {
    this.unticked.clear();
    const { tasks, tempTskPtrs } = SectORM.I;
    this.dataArr = tasks.flatMap((task) => {
      const partners = tempTskPtrs.get(task.TaskId);
      return task.TaskState === BountyState.offered && partners?.length ? new Msg.XZXSTask({ ...task, partners }) : [];
    });
    this.nothing.active = this.dataArr.length === 0;
    this.list.numItems = this.dataArr.length;
  }

  private uptTsk(): void {
    this.uptDt();
    if (!this.dataArr.length) this.colse();
  }
}
