import type { Label, Node, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import { setItemIcon } from '#s/com/item/itemIcon';
import { BagM } from '#s/m/bag/BagM';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import type { CampStage } from '#s/m/newAct/rdbp/v/CampStage';
import type { StepRow } from '#s/m/newAct/rdbp/v/VoteStep';
import type { VoteSteps } from '#s/m/newAct/rdbp/v/VoteSteps';
import { RedDot } from '#s/m/redDot/RedDot';
import { TaskState } from '#s/m/task/TaskType';
import { SSBPM } from './SSBPM';
import { SSBPN } from './SSBPN';
import { SSBPRwd } from './SSBPRwd';
import { sharesOf } from './tugOfWar';

const STEPS = [0, 0.11, 0.315, 0.52, 0.735, 1];
/** A narrower half has no room for its share. */
const SHOWN_FROM = 5;

/** The popularity vote between two camps. */
export class SSBP extends BaseActivity {
  stage!: CampStage;
  half1!: Node;
  half2!: Node;
  meeting!: Node;
  percent1!: Label;
  percent2!: Label;
  steps!: VoteSteps;
  myScore!: Label;
  voteIcon!: Sprite;
  voteCount!: Label;
  btnVote!: Node;

  /** Of one half while nobody has voted. */
  private m_BarWidth = 0;

  override onLoad(): void {
    this.m_BarWidth = this.half1.width;
    for (const event of [EId.On_Act_SSBP_Info, EId.On_Act_SSBP_CAMP, EId.On_Act_SSBP_Score] as const)
      this.addE(event, this.upInfo);
    this.addE(EId.On_Bag_Item_Change, this.drawItem);
  }

  override Show(actId: number): void {
    super.Show(actId);
    const model = SSBPM.I;
    const row = model.getActConfig(actId);
    model.listenerActId(actId);
    this.stage.show(actId, model, SSBPN.I, row?.Model ?? '', row?.AniFlip);
    this.drawItem();
    this.upInfo(actId);
    SSBPN.I.sendCampPKInfo(actId);
  }

  // The buttons

  vote(): void {
    if (!SSBPM.I.getCamp()) MsgToast.Show('请选择加入阵营');
    else if (BagM.I.getNumByIId(this.itemId) > 0) SSBPN.I.sendDoVote(this.actId, this.itemId);
    else showSources(this.itemId);
  }

  canvass(): void {
    this.stage.canvass();
  }

  preview(): void {
    SSBPRwd.Show(SSBPM.I.getRwdNameList(this.actId), SSBPM.I.getRwdStrList(this.actId));
  }

  private claim({ Id, Type, Items }: StepRow, state: TaskState): void {
    if (state === TaskState.Done) SSBPN.I.sendC2SReceiveActReachReward(this.actId, Id, Type);
    else Views.RwdPev.Show(-1, Items);
  }

  // Drawing

  private get itemId(): number {
    return SSBPM.I.getActConfig(this.actId)?.ItemId ?? 0;
  }

  private upInfo(actId: number): void {
    if (actId !== this.actId) return;
    const model = SSBPM.I;
    const { AScore = 0, BScore = 0 } = model.getActData() ?? {};
    this.stage.draw();
    for (const join of [this.stage.join1, this.stage.join2]) RedDot.add1(join, { x: 65, y: 18 }, !model.getCamp());
    this.refreshPkBar(AScore, BScore);
    this.myScore.string = String(model.getMyScore());
    this.steps.show({
      rows: model.getActRewardCfg(actId),
      value: model.getMyScore(),
      claimed: model.getRewards(),
      unit: '人气',
      places: STEPS,
      onTap: (row, state) => this.claim(row, state),
    });
  }

  private refreshPkBar(a: number, b: number): void {
    const { widths, percents, meeting } = sharesOf(a, b, this.m_BarWidth);
    const labels = [this.percent1, this.percent2];
    for (const [at, half] of [this.half1, this.half2].entries()) {
      half.width = widths[at];
      half.active = widths[at] > 0;
      labels[at].string = `${percents[at]}%`;
      labels[at].node.active = a + b === 0 || percents[at] >= SHOWN_FROM;
      labels[at].node.x = meeting + (at ? widths[at] : -widths[at]) / 2;
    }
    this.meeting.x = meeting;
  }

  private drawItem(): void {
    const { itemId } = this;
    const held = BagM.I.getNumByIId(itemId);
    setItemIcon(this.voteIcon, itemId);
    this.voteCount.string = `x${held}`;
    RedDot.add1(this.btnVote, null, held > 0);
  }
}
