import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { showJavaRewardToast } from '../showJavaRewardToast';
import { SYActM } from './SYActM';

/** The requests about the season's own activities. */
export class SYActN extends NetBse {
  static get I(): SYActN {
    return single(SYActN);
  }

  override init(): void {
    const model = SYActM.I;
    this.hear(ProtoId.J2CSZActInfos_ID, ({ T }) => model.setActInfos(T));
    this.hear(ProtoId.J2CSZActTasks_ID, ({ ActId, Tasks }) => model.setActData(ActId, Tasks));
    this.hearDone(ProtoId.J2CSZGetActTaskPrize_ID, ({ Prize }) => showJavaRewardToast(Prize));
    this.hear(ProtoId.J2CSZActWishRankInfo_ID, (ranking) => model.setWishData(ranking));
    this.hear(ProtoId.J2CSZPassCheckInfo_ID, (pass) => model.setPassInfo(pass));
    this.hear(ProtoId.J2CSZPassCheckTask_ID, ({ T }) => model.updatePassCheckTask(T));
    this.hearDone(ProtoId.J2CSZGetActRankPrize_ID, (reply) => {
      model.updateWishRank(reply);
      showJavaRewardToast(reply.Prize);
    });
    this.hearDone(ProtoId.J2CSZGetPassCheckPrize_ID, (reply) => {
      model.setPassRewards(reply);
      showJavaRewardToast(reply.Prize);
    });
    this.hearDone(ProtoId.J2CSZGetPassTaskPrize_ID, ({ TaskId, Prize }) => {
      model.passTaskClaimed(TaskId);
      showJavaRewardToast(Prize);
    });
  }

  c_C2JSZActWishRankInfo(ActId: number): void {
    this.send(ProtoId.C2JSZActWishRankInfo_ID, { ActId });
  }

  c_C2JSZPassCheckInfo(): void {
    this.send(ProtoId.C2JSZPassCheckInfo_ID);
  }

  c_C2JSZGetActTaskPrize(TaskId: number): boolean {
    return this.ask(ProtoId.C2JSZGetActTaskPrize_ID, { TaskId });
  }

  c_C2JSZGetActRankPrize(ActId: number): boolean {
    return this.ask(ProtoId.C2JSZGetActRankPrize_ID, { ActId });
  }

  c_C2JSZGetPassCheckPrize(): boolean {
    return this.ask(ProtoId.C2JSZGetPassCheckPrize_ID);
  }

  /** The experience of a task of the pass, and its goods. */
  c_C2JSZGetPassTaskPrize(TaskId: number): boolean {
    return this.ask(ProtoId.C2JSZGetPassTaskPrize_ID, { TaskId });
  }

  c_C2JSZPassCheckBuyLevel(Count: number, done: () => void): boolean {
    return this.ask(ProtoId.C2JSZPassCheckBuyLevel_ID, { Count }, { done });
  }
}
