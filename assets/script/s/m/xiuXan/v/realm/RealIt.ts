import type { Label, Node, ProgressBar, Sprite } from '#engine';
import { Link } from '#m/mgr/Link';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Item } from '#m/uts/itemTexts';
import { setSprite } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ShopM } from '#s/m/shop/ShopM';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState } from '#s/m/task/TaskType';
import { RECHARGE_TASK, RealmTaskTag } from '../../ids';
import type { RealmTaskRecord } from '../../RealM';
import { offer } from '../showing';

/** A task that brings realm experience. */
export class RealIt extends CmpBse {
  s_TType!: Sprite;
  s_prize!: Sprite;
  l_JYNum!: Label;
  l_TTitle!: Label;
  p_Num!: ProgressBar;
  l_proNum!: Label;
  l_PNum!: Label;
  btn_LQ!: Node;
  btn_QW!: Node;
  taskData!: RealmTaskRecord['cfg_D'];

  setData({ cfg_D, sev_D }: RealmTaskRecord): void {
    const prize = String2Item(cfg_D.Prize);
    this.taskData = cfg_D;
    const isOnce = cfg_D.TaskTag === RealmTaskTag.once;
    setSprite(this.s_TType, isOnce ? 'i/m/xiuXan/realm/bg_jingjiejingyan_2' : 'i/m/xiuXan/realm/bg_jingjiejingyan_1');
    setItemIcon(this.s_prize, prize.id, true);
    this.l_JYNum.string = String(String2Item(cfg_D.PrizeExp).num);
    this.l_PNum.string = String(prize.num);
    this.l_TTitle.string = cfg_D.Name;
    if (!sev_D) return;
    const progress = sev_D.C - sev_D.IC;
    this.l_proNum.string = `${progress}/${cfg_D.TargetCount}`;
    this.p_Num.progress = Math.min(1, progress / cfg_D.TargetCount);
    this.btn_QW.active = sev_D.S === TaskState.Running;
    offer(this.btn_LQ, sev_D.S === TaskState.Done);
  }

  claim(): void {
    TaskNet.I.C2SGetTaskPrize(this.taskData.Id, this.taskData.Type);
  }

  go(): void {
    if (this.taskData.ClientFuncId === RECHARGE_TASK) ShopM.I.goToCharge();
    else Link.I.To(this.taskData.ClientFuncId);
  }
}
