import { Label, type Node, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { getStorageById, setStorageById } from '#m/uts/device';
import { type ItemCount, String2Items } from '#m/uts/itemTexts';
import { setSprite } from '#m/uts/sprites';
import { itemIconPath } from '#s/com/item/itemIcon';
import { loopOn } from '#s/uts/loopingSheet';
import { DOMAIN_ITEM } from '../../ids';
import { ShenYM } from '../../ShenYM';
import { ShenYN } from '../../ShenYN';
import { SYTaskM } from '../../syGuide/SYTaskM';

const LARGE_PICTURES: readonly number[] = [DOMAIN_ITEM.greatOrder, DOMAIN_ITEM.essence, DOMAIN_ITEM.smallOrder];
const PRIZE_X = [44.35, 133.05];

/** The season's main task on the domain's main screen. A tap leads to it, and claims what is done. */
export class SYTask extends CmpBse {
  label_name!: Label;
  label_progress!: Label;
  award_content!: Node;
  guide!: Node;
  complt!: Node;

  private canGet = false;

  override start(): void {
    this.addE(EId.On_SY_UpdateMainTask, this.refresh);
    this.addE(EId.On_SY_CheckMainTaskGuide, this.checkHand);
    loopOn(this.complt, 'e/guanKa/ui_8042');
    this.refresh();
    this.checkHand();
  }

  private refresh(): void {
    const tasks = SYTaskM.I;
    const row = tasks.getTask();
    const data = tasks.getTaskData();
    if (!row?.Prize || !data) return;
    this.canGet = data.I >= row.TargetCount;
    this.label_name.string = row.Name;
    this.label_progress.string = this.canGet ? '(完成)' : `(${data.I}/${row.TargetCount})`;
    this.label_progress.node.color = this.canGet ? '#52ff73' : '#FF0202';
    this.complt.active = this.canGet;
    const prizes = String2Items(row.Prize);
    for (const [at, cell] of this.award_content.children.entries()) this.drawPrize(cell, at, prizes[at]);
    if (this.canGet) this.checkHand();
  }

  private drawPrize(cell: Node, at: number, prize: ItemCount | undefined): void {
    cell.active = prize !== undefined;
    if (!prize) return;
    const icon = cell.need('icon');
    icon.scale = LARGE_PICTURES.includes(prize.id) ? 0.3 : 0.5;
    setSprite(icon.need('', Sprite), itemIconPath(prize.id), () => {
      cell.x = PRIZE_X[at] - (icon.width * icon.scale) / 2;
    });
    cell.need('value', Label).string = String(prize.num);
  }

  /** Some tasks show the hand only once, unless their prize waits. */
  private checkHand(): void {
    const tasks = SYTaskM.I;
    const key = `hand_tsak_id_${ShenYM.I.getTermId()}_${tasks.getTaskId()}`;
    const isOnce = tasks.isShowOnlyOneHand();
    const wasShown = isOnce && !this.canGet && Number(getStorageById(RoleM.I.d.UserId, key)) === 1;
    if (!wasShown) this.guide.active = true;
    if (!wasShown && isOnce) setStorageById(RoleM.I.d.UserId, key, 1);
    tasks.clearNextGuideId();
  }

  on_task_clicked(): void {
    const tasks = SYTaskM.I;
    const row = tasks.getTask();
    this.guide.active = false;
    if (!row) return;
    if (this.canGet) ShenYN.I.c_C2JSZGetMainPrize(row.Id);
    else tasks.showTaskGuide(row.ClientFuncId);
  }
}
