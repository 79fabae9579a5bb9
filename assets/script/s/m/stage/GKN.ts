import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { CommonNet } from '#s/com/CommonNet';
import { RankN, RankType } from '#s/m/rank/RankN';
import { InstanceType } from '#s/m/task/TaskType';
import { ProtoId } from '#types/proto';
import { GKM } from './GKM';

const ANSWER_WITHIN_MS = 8000;
const GENERAL_REFUSAL = 1;

function tellRefusal(tag: number): void {
  MsgToast.ShowWithColor(Config.I.getMsgS(tag) || Config.I.getMsgS(GENERAL_REFUSAL));
}

/** The stage line's network module: the boss fight, the idle gain, the wheel and the ranking. */
export class GKN extends NetBse {
  static get I(): GKN {
    return single(GKN);
  }

  /** Runs while a fight request waits for its answer. */
  private patience: TimerHandle | null = null;

  override init(): void {
    const bus = E.I;
    bus.addNE(ProtoId.S2CStageFight_ID, ({ Tag }) => this.fightAnswered(Tag), this);
    bus.addNE(ProtoId.S2CAFKGetBuyInfo_ID, (terms) => GKM.I.setBuyInfo(terms), this);
    bus.addNE(ProtoId.S2CAFKBuyTimes_ID, ({ Tag }) => Tag && tellRefusal(Tag), this);
    bus.addNE(ProtoId.S2CGetAFKPrize_ID, ({ Tag }) => Tag || GKM.I.setGetPrize(), this);
    bus.addNE(ProtoId.S2CHistoryTaskInfo_ID, (task) => GKM.I.setMainTaskData(task), this);
    bus.addNE(ProtoId.S2CStageDraw_ID, ({ Id }) => bus.onE(EId.On_GK_Drawn, Id), this);
    bus.addE(EId.On_Login_Success, () => bus.onE(EId.On_Int_GKRun), this);
  }

  override onDrop(): void {
    this.stopWaiting();
  }

  /** Challenges the next stage's boss, unless that has just been asked. The fight comes as a battle report. */
  CSSFight(): void {
    if (this.patience) return;
    this.patience = TaskQueue.I.setTimeout(() => this.fightAnswered(GENERAL_REFUSAL), ANSWER_WITHIN_MS);
    NetMgr.I.sendMessage(ProtoId.C2SStageFight_ID, {});
  }

  /** Asks for the terms of the quick idle gain. */
  CSAFKBInfo(): void {
    NetMgr.I.sendMessage(ProtoId.C2SAFKGetBuyInfo_ID, {});
  }

  /** Uses one quick idle gain. */
  CSAFKTimes(): void {
    NetMgr.I.sendMessage(ProtoId.C2SAFKBuyTimes_ID, {});
  }

  /** Collects the idle income. */
  CSGAFKPrize(): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetAFKPrize_ID, {});
  }

  /** Claims the main task's prize. */
  CSGtHTPrize(): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetHistoryTaskPrize_ID, {});
  }

  C2SStageDraw(): void {
    NetMgr.I.sendMessage(ProtoId.C2SStageDraw_ID, {});
  }

  C2SStageDrawEnd(): void {
    NetMgr.I.sendMessage(ProtoId.C2SStageDrawEnd_ID, {});
  }

  getBossRank(): void {
    RankN.I.GetFBThreeRankInfo(RankType.Attr, InstanceType.StageBoss, (ranking) => GKM.I.setRankData(ranking));
  }

  /** After a refusal no result will come, so nothing else would start the lobby's stage timer again. */
  private fightAnswered(tag: number): void {
    this.stopWaiting();
    if (!tag) return;
    tellRefusal(tag);
    CommonNet.I.fightNeedCloseAll = false;
    E.I.onE(EId.On_GK_BossFight);
  }

  private stopWaiting(): void {
    if (this.patience) TaskQueue.I.clearInterval(this.patience);
    this.patience = null;
  }
}
