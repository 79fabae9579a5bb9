import type { Label, Node, RichText, Toggle } from '#engine';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { metOrNot } from '#m/uts/tints';
import { ShowItems } from '#s/com/item/itemLists';
import { Msg, type XZXSTask } from '#types/proto';
import type { PtrHead } from '../PtrHead';
import { headOf, recordOf } from '../pools';
import { meets } from '../rules';
import { SectORM } from '../SectORM';
import { SectORN } from '../SectORN';
import { prizesOf } from './OfRwIt';
import { PartnerBoard } from './PartnerBoard';

const FAINT = 120;

/** Puts partners on one task, and starts it. */
export class OfDspPn extends PartnerBoard {
  static Show(task: XZXSTask): void {
    UIMgr.I.showWinFSmall1<OfDspPn>({ prefabName: 'p/m/sect/offRwd/OfDspPn', title: '派遣伙伴' }, task);
  }

  taskName!: Label;
  taskText!: Label;
  prizes!: Node;
  fatePrizes!: Node;
  conditions!: RichText;
  fate!: RichText;
  taskData!: XZXSTask;

  private showsLent = false;
  private fateOk = false;

  override onShow([task]: [XZXSTask]): void {
    const model = SectORM.I;
    const { TaskName = '', TaskText = '' } = model.getNameCfg(task.TaskNameId) ?? {};
    this.taskData = model.currTaskData = task;
    this.taskName.string = TaskName;
    this.taskText.string = TaskText;
    ShowItems(this.prizes, prizesOf(task));
    this.fatePrizes.active = task.TaskFateId > 0;
    ShowItems(this.fatePrizes.need('items'), model.getFate(task.TaskFateId)?.Prize ?? '');
    this.begin(task.PartnerNum);
    SectORN.I.C2SOtherHelpPartner();
    this.place(task.partners.map(headOf));
  }

  override onDestroy(): void {
    SectORM.I.currTaskData = null;
    SectORM.I.tskSltPtrNum = 0;
  }

  chooseOwner({ node }: Toggle): void {
    this.showsLent = node.name === '1';
    this.showCandidates();
  }

  refTP(): void {
    if (this.heads.length >= this.taskData.PartnerNum) return;
    this.place(SectORM.I.fill(this.taskData));
    if (!this.heads.length) MsgToast.Show('没有匹配到符合条件的伙伴');
  }

  resetTP(): void {
    this.place([]);
  }

  submit(): void {
    const { TaskId, TaskFateId, PartnerNum } = this.taskData;
    if (this.heads.length < PartnerNum) return void MsgToast.Show('请添加上阵伙伴');
    const order = new Msg.XZXSStartTaskData({ TaskId, partners: this.heads.map(recordOf) });
    const start = () => SectORN.I.C2SXZXSStartTask(order, () => this.isValid && this.colse());
    if (!TaskFateId || this.fateOk) return void start();
    MsgBox.Ask('缘分条件未满足，无法获得缘分奖励，是否继续执行任务？', start);
  }

  protected override candidates(): PtrHead[] {
    return this.showsLent ? SectORM.I.getOHPByType(this.kind) : super.candidates();
  }

  protected isLocked(head: PtrHead): boolean {
    return SectORM.I.isServing(head);
  }

  protected onSlotsChanged(): void {
    const model = SectORM.I;
    const { heads, taskData } = this;
    const fate = model.getFate(taskData.TaskFateId);
    const lines = model.conditionsOf(taskData).map((each) => metOrNot(each.Desc, meets(heads.map(recordOf), each)));
    model.tskSltPtrNum = heads.length;
    this.fateOk = model.checkFate(taskData.TaskFateId, heads);
    this.conditions.string = lines.join('\n') || '无';
    this.fate.string = fate ? metOrNot(fate.Desc, this.fateOk) : '无';
    this.fatePrizes.opacity = this.fateOk ? 255 : FAINT;
  }
}
