import type { Label, Node, ProgressBar, Toggle } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { SetGrey } from '#m/uts/sprites';
import { UIUtils } from '#m/uts/UIUtils';
import { ShowItems } from '#s/com/item/itemLists';
import { GradUI } from '#s/m/grade/GradUI';
import { RedDot } from '#s/m/redDot/RedDot';
import { ShopM } from '#s/m/shop/ShopM';
import { TaskState } from '#s/m/task/TaskType';
import { TOTAL_RULES } from '../ids';
import { SCHLM } from '../SCHLM';
import { SCHLN } from '../SCHLN';

const EFFECT = 1;
const CORNER = { x: 84, y: 20 };
const DAY_CORNER = { x: 80, y: 24 };

/** The gifts for the total of all recharges: three stages of three days. */
export class SCHL extends CmpBse {
  static show(): void {
    UIMgr.I.showPrefab('p/m/newAct/schl/SCHL', GmMgr.I.topUI);
  }

  showcase!: Node;
  stages: Toggle[] = [];
  days: Toggle[] = [];
  items!: Node;
  bar!: ProgressBar;
  progress!: Label;
  payBtn!: Node;
  getBtn!: Node;
  got!: Node;
  timeLeft!: Label;

  currStage = 0;
  currDay = 1;
  private leftTime = 0;
  private shown = '';

  override start(): void {
    this.addE(EId.On_RoleAttr_Change, this.draw);
    // The link of a reward's source leads to a window below this one.
    this.addE(EId.On_ToItemSourceLink, this.colse);
    const { stage, day } = SCHLM.I.getShowDay(0);
    this.clkTab(stage, day);
  }

  chooseStage(toggle: Toggle): void {
    const { stage, day } = SCHLM.I.getShowDay(Number(toggle.node.name) + 1);
    this.clkTab(stage, day);
  }

  chooseDay(toggle: Toggle): void {
    this.clkDay(Number(toggle.node.name) + 1);
  }

  showRules(): void {
    Views.Resume.ShowId(TOTAL_RULES);
  }

  recharge(): void {
    this.colse();
    ShopM.I.goToCharge();
  }

  claim(): void {
    if (this.leftTime) MsgToast.Show(`${this.timeLeft.string}后可领取`);
    else SCHLN.I.claim(this.currStage, this.currDay);
  }

  override uptPerS(): void {
    if (this.leftTime && this.leftTime > Now()) this.timeLeft.string = toDateFormat(this.leftTime, 'd天H:i:s');
  }

  private clkTab(stage: number, day: number): void {
    this.currStage = stage;
    this.stages[stage - 1].isChecked = true;
    this.days[day - 1].isChecked = true;
    this.setAni();
    this.clkDay(day);
  }

  private clkDay(day: number): void {
    this.currDay = day;
    ShowItems(this.items, SCHLM.I.getCfg(this.currStage, day)?.ItemStr ?? '');
    this.draw();
  }

  private draw(): void {
    const { currStage: stage, currDay: day } = this;
    const needed = SCHLM.I.getCfg(stage, day)?.Recharge ?? 0;
    const paid = RoleM.I.d.Recharge;
    const state = SCHLM.I.getState(stage, day);
    const isReached = paid >= needed;
    const waits = isReached && state === TaskState.Running;
    this.bar.progress = needed && Math.min(1, paid / needed);
    this.progress.string = `累计充值 ${Math.min(paid, needed)}/${needed}元`;
    this.payBtn.active = !isReached;
    this.getBtn.active = isReached && state !== TaskState.Claimed;
    this.got.active = isReached && state === TaskState.Claimed;
    this.leftTime = waits ? SCHLM.I.getEndT(stage, day) : 0;
    if (this.timeLeft.node.parent) this.timeLeft.node.parent.active = waits;
    this.uptPerS();
    SetGrey(this.getBtn, waits);
    RedDot.add1(this.getBtn, CORNER, state === TaskState.Done);
    UIUtils.shwBtnEff(this.getBtn, this.getBtn.active && !waits);
    const isDue = (row: { Stage: number; Day: number }) => SCHLM.I.getState(row.Stage, row.Day) === TaskState.Done;
    const rows = SCHLM.I.rows();
    for (const [at, { node }] of this.stages.entries())
      RedDot.add1(
        node,
        CORNER,
        rows.some((row) => row.Stage === at + 1 && isDue(row)),
      );
    for (const [at, { node }] of this.days.entries())
      RedDot.add1(node, DAY_CORNER, isDue({ Stage: stage, Day: at + 1 }));
  }

  /** The first day's row has the stage's figure or effect. */
  private setAni(): void {
    const { ResId = '', AniType = 0, ResType = 0 } = SCHLM.I.getCfg(this.currStage, 1) ?? {};
    if (this.shown === ResId) return;
    this.shown = ResId;
    this.showcase.clearChildren();
    if (AniType === EFFECT) AiaCfg.I.showEffect(ResId, this.showcase, 'loop', (effect) => (effect.y = 100));
    else GradUI.getAvatar(this.showcase, ResType, ResId, { isOne: true });
  }
}
