import { type Label, type Node, type RichText, Sprite, type Toggle } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { TimeLimitS, toDateFormat } from '#m/uts/durations';
import { setSprite } from '#m/uts/sprites';
import { metOrNot } from '#m/uts/tints';
import { ShowItems } from '#s/com/item/itemLists';
import type { XZXSTask } from '#types/proto';
import { BountyState } from '../../ids';
import { headOf } from '../pools';
import { SectORM } from '../SectORM';
import { SectORN } from '../SectORN';
import type { HeadBox } from './HeadBox';

export const prizesOf = ({ TaskPrize }: XZXSTask) =>
  TaskPrize.map(({ ItemId, ItemNum }) => `${ItemId}:${ItemNum}`).join('|');

export function showStars(row: Node, lit: number): void {
  for (const [at, star] of row.children.entries())
    setSprite(star.need('', Sprite), at < lit ? 'i/com/kit/star-on' : 'i/com/kit/star-off');
}

/** One bounty task: in the window with its button, and in the one-key dialog with its tick. */
export class OfRwIt extends CmpBse {
  title!: Label;
  stars!: Node;
  fate!: RichText;
  prizes!: Node;
  team: HeadBox[] = [];
  time!: Label;
  btnSend: Node | null = null;
  btnClaim: Node | null = null;
  underWay: Node | null = null;
  tick: Toggle | null = null;
  onTicked: ((isTicked: boolean) => void) | null = null;

  private task: XZXSTask | null = null;

  uptDt(task: XZXSTask): void {
    const model = SectORM.I;
    const { TaskState, TaskFateId, partners } = task;
    const fate = model.getFate(TaskFateId);
    const isFated = model.checkFate(TaskFateId, partners.map(headOf));
    this.task = task;
    this.title.string = model.getNameCfg(task.TaskNameId)?.TaskName ?? '';
    showStars(this.stars, task.Star);
    this.fate.string = fate ? `缘分：${partners.length ? metOrNot(fate.Desc, isFated) : fate.Desc}` : '';
    ShowItems(this.prizes, fate && isFated ? `${prizesOf(task)}|${fate.Prize}` : prizesOf(task));
    for (const [at, box] of this.team.entries()) {
      box.node.active = at < partners.length;
      if (partners[at]) box.uptDt(partners[at], true);
    }
    if (this.btnSend) this.btnSend.active = TaskState === BountyState.offered;
    if (this.underWay) this.underWay.active = TaskState === BountyState.running;
    if (this.btnClaim) this.btnClaim.active = TaskState === BountyState.done;
    this.uptPerS();
  }

  override uptPerS(): void {
    if (!this.task) return;
    const { TaskState, TaskTimestamp, TaskDuration } = this.task;
    this.time.string =
      [`耗时${TimeLimitS(TaskDuration)}`, toDateFormat(TaskTimestamp, 'H:i:s'), '已完成'][TaskState] ?? '';
  }

  dispatch(): void {
    if (this.task) Views.OfDspPn.Show(this.task);
  }

  claim(): void {
    if (this.task) SectORN.I.claim(this.task.TaskId);
  }

  onTick({ isChecked }: Toggle): void {
    this.onTicked?.(isChecked);
  }
}
