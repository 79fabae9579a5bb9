import { escapeRichText, type Label, type Node } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import { WorldStrFormat } from '#m/uts/texts';
import { inLime } from '#m/uts/tints';
import { ActComM } from '#s/com/actCom/ActComM';
import { ActComN } from '#s/com/actCom/ActComN';
import { ActM } from '#s/m/activy/ActM';
import { BJYSLg } from '#s/m/newAct/bjys/v/BJYSLg';
import type { UseItems } from '#s/m/newAct/bjys/v/UseItems';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { XBRK_TYPE } from '#s/m/newAct/fndBao/kinds';
import { TaskState } from '#s/m/task/TaskType';
import type { S2CCampRewardRecords } from '#types/proto';
import { CAMP_RANKS, HeatReward } from '../ids';
import type { CampStage } from './CampStage';
import { RDBPM } from './RDBPM';
import { RDBPN } from './RDBPN';
import type { StepRow } from './VoteStep';
import type { VoteSteps } from './VoteSteps';

const OWN_STEPS = [0, 0.12, 0.32, 0.52, 0.735, 1];
const ABOVE_BOXES = 54;
const SETTLING = '结算倒计时内，无法使用道具添加热度值，请下次活动参与';

/** The heat vote between two camps. */
export class RDBP extends BaseActivity {
  stage!: CampStage;
  note!: Label;
  settling!: Node;
  boxes1!: VoteSteps;
  boxes2!: VoteSteps;
  boxCount1!: Label;
  boxCount2!: Label;
  campRewards!: Node;
  steps!: VoteSteps;
  myScore!: Label;
  uses!: UseItems;

  override onLoad(): void {
    const draw = (actId: number) => actId === this.actId && this.draw();
    this.addE(EId.On_Act_RDBP_Info, draw);
    this.addE(EId.On_Act_RDBP_CAMP_SEL, draw);
    this.addE(
      EId.On_Act_RDBP_DoVote,
      (actId) => actId === this.actId && this.uses.used(this.uses.currBJItemId, '热度增加了'),
    );
    this.addE(EId.On_Act_RDBP_REWLOG, this.onShowLog);
  }

  override Show(actId: number): void {
    super.Show(actId);
    const model = RDBPM.I;
    const { AModel = '', BModel = '' } = model.getActConfig(actId) ?? {};
    model.listenerActId(actId);
    if (this.head) this.head.extraTime = model.getCloseTime(actId);
    this.note.string = ActComM.I.gActTabPageCfg(actId)?.Desc2 ?? '';
    this.stage.show(actId, model, RDBPN.I, `${AModel}|${BModel}`);
    this.uses.show(actId, {
      adds: '热度',
      runsOn: true,
      send: (itemId, isAuto, refused) => RDBPN.I.sendDoVote(actId, itemId, isAuto, refused),
      offer: ({ ItemId }) => showSources(ItemId),
      refusal: () => (RDBPM.I.isCloseTime(actId) ? SETTLING : this.uses.isAutoUse ? '自动中...' : ''),
      isOver: () => RDBPM.I.isCloseTime(actId),
    });
    this.draw();
    ActComN.I.cHideRed(actId);
    RDBPN.I.sendCampPKInfo(actId);
  }

  override uptPerS(): void {
    this.settling.active = RDBPM.I.isCloseTime(this.actId);
  }

  // The buttons

  canvass(): void {
    this.stage.canvass();
  }

  askLog(): void {
    RDBPN.I.sendCampRewardLog(this.actId);
  }

  showFirstRank(): void {
    this.showRank(0, '蓬莱阵营榜', XBRK_TYPE.DqdCamp1);
  }

  showSecondRank(): void {
    this.showRank(1, '昆仑阵营榜', XBRK_TYPE.DqdCamp2);
  }

  showFirstBox(): void {
    Views.RwdPev.Show(RDBPM.I.getActConfig(this.actId)?.ABoxId ?? 0);
  }

  showSecondBox(): void {
    Views.RwdPev.Show(RDBPM.I.getActConfig(this.actId)?.BBoxId ?? 0);
  }

  private showRank(at: number, title: string, kind: XBRK_TYPE): void {
    const board = ActM.I().getChildActIdByType(this.actId, CAMP_RANKS[at]);
    Views.ZQXBB.Show(title, board, kind, RDBPM.I.getCamp() === at + 1);
  }

  // Drawing

  private draw(): void {
    this.uptPerS();
    this.stage.draw();
    const model = RDBPM.I;
    const {
      MyCamp = 0,
      AScore = 0,
      BScore = 0,
      MyScore = 0,
      Rewards = [],
      ANum = 0,
      BNum = 0,
    } = model.getActData() ?? {};
    this.campRewards.active = MyCamp > 0;
    this.note.node.y = MyCamp ? ABOVE_BOXES : 0;
    this.boxCount1.string = `x${ANum}`;
    this.boxCount2.string = `x${BNum}`;
    this.drawBoxes(this.boxes1, HeatReward.firstCamp, AScore);
    this.drawBoxes(this.boxes2, HeatReward.secondCamp, BScore);
    this.myScore.string = String(MyScore);
    this.steps.show({
      rows: model.getRewardCfgByType(this.actId, HeatReward.own),
      value: MyScore,
      claimed: Rewards,
      unit: '热度',
      places: OWN_STEPS,
      onTap: (row, state) => this.claim(row, state),
    });
  }

  /** A box of the other camp can be looked at, but never claimed. */
  private drawBoxes(boxes: VoteSteps, camp: HeatReward, total: number): void {
    const { MyCamp = 0, ServerRewards = [] } = RDBPM.I.getActData() ?? {};
    const isOwn = MyCamp === camp;
    const rows = RDBPM.I.getRewardCfgByType(this.actId, camp);
    boxes.show({
      rows,
      value: total,
      claimed: isOwn ? ServerRewards : [],
      places: [0, ...rows.map((_, at) => (at + 1) / rows.length)],
      isOpen: isOwn,
      onTap: (row, state) => this.claim(row, state),
    });
  }

  private claim({ Id, Type, Items }: StepRow, state: TaskState): void {
    if (state === TaskState.Done) RDBPN.I.sendC2SReceiveActReachReward(this.actId, Id, Type);
    else if (state === TaskState.Claimed && Type !== HeatReward.own) MsgToast.Show('当前奖励已领取');
    else Views.RwdPev.Show(-1, Items);
  }

  private onShowLog({ ActId, Records }: S2CCampRewardRecords): void {
    if (ActId !== this.actId) return;
    const lines = Records.map(({ Camp, World, Nick, Num }) => {
      const who = escapeRichText(WorldStrFormat(World) + Nick);
      const prize = `<img src='camp_${Camp}'/><color=#ff3e40>达标奖励x${Num}</c>`;
      return `<color=#ffffff>${inLime(who)}获得${prize}</c>`;
    });
    BJYSLg.Show('结算记录', lines);
  }
}
