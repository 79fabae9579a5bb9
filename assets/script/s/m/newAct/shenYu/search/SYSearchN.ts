import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { type C2SSZExploreTaskEnlist, Msg, ProtoId, type Sent } from '#types/proto';
import type { SearchPartnerType } from '../SYConfig';
import { SearchTaskType } from '../SYConfig';
import { showJavaRewardToast } from '../showJavaRewardToast';
import { ExploreRewardState } from './kinds';
import { SYSearchM } from './SYSearchM';

/** The requests about the exploration, and what its server tells. */
export class SYSearchN extends NetBse {
  static get I(): SYSearchN {
    return single(SYSearchN);
  }

  override init(): void {
    const bus = E.I;
    const model = SYSearchM.I;
    this.hear(ProtoId.J2CSZExploreBaseInfo_ID, (message) => model.setBaseInfo(message));
    this.hear(ProtoId.J2CSZExploreTaskBaseInfo_ID, ({ Info }) => {
      if (!Info) return;
      if (Info.TaskType === SearchTaskType.SoulWell) model.forgetSeals();
      model.updateBaseInfo(Info);
      model.updateRed();
      bus.onE(EId.On_SYSearch_TaskRefresh, Info.TaskType);
    });
    this.hear(ProtoId.J2CSZExploreProgress_ID, (update) => model.progressed(update));
    this.hear(ProtoId.J2CSZExploreTaskInfo_ID, ({ TaskType, Block, Lineup, Seals }) => {
      if (TaskType === SearchTaskType.SoulWell) model.setSoulWellTaskInfo(Block, Seals ?? new Msg.ExploreSeals());
      else model.updateBattleTaskInfo(Lineup ?? new Msg.ExploreLineup({ Block }));
    });
    this.hear(ProtoId.J2CSZExploreBattleBossRank_ID, ({ Block, Ranks }) => model.setBossRanking(Block, Ranks));
    this.hear(ProtoId.J2CSZExploreSealPartners_ID, (list) => model.updateSoulWellBattlePartners(list.Partners));
    this.relay(ProtoId.J2CSZExploreExp_ID, EId.On_SYSearch_UpdateLevelReward, ({ ExploreExp }) => {
      model.updateExp(ExploreExp);
      model.updateRed();
    });
    this.hear(ProtoId.S2CSZPartnerPower_ID, ({ PartnerType, Powers }) =>
      model.setPartnersFight(PartnerType, Object.fromEntries(Powers.map(({ PartnerId, Power }) => [PartnerId, Power]))),
    );
    this.hearOutcomes();
  }

  private hearOutcomes(): void {
    const bus = E.I;
    const model = SYSearchM.I;
    this.relay(ProtoId.J2CSZReceiveExploreLevelReward_ID, EId.On_SYSearch_UpdateLevelReward, ({ Level, Prize }) => {
      model.levelClaimed(Level);
      model.updateRed();
      showJavaRewardToast(Prize);
    });
    this.hearDone(ProtoId.J2CSZReceiveExploreTaskReward_ID, ({ TaskType, TaskNum, Prize }) => {
      model.setRewardStatus(TaskType, ExploreRewardState.Received, TaskNum);
      showJavaRewardToast(Prize);
    });
    this.hearDone(ProtoId.S2CSZExploreTaskEnlist_ID, ({ Prize }) => showJavaRewardToast(Prize, true));
    this.hearDone(ProtoId.J2CSZExploreCollect_ID, ({ Block, EndTime }) =>
      bus.onE(EId.On_SYSearch_GoToCollect, Block, EndTime),
    );
    this.hear(ProtoId.J2CSZExploreCollected_ID, ({ Block, CollectCDEndTime, RewardStatus, Prize }) => {
      model.updateLastCollectTime(CollectCDEndTime);
      model.delCollectMapInfo(Block);
      model.setRewardStatus(SearchTaskType.Collect, RewardStatus);
      showJavaRewardToast(Prize, true);
    });
  }

  /** The line-up of a boss, or the seals of a soul well. */
  c_C2JSZExploreTaskInfo(TaskType: SearchTaskType, Block: number): void {
    this.send(ProtoId.C2JSZExploreTaskInfo_ID, { TaskType, Block });
  }

  c_C2JSZExploreBattleBossRank(Block: number): void {
    this.send(ProtoId.C2JSZExploreBattleBossRank_ID, { Block });
  }

  c_C2JSZReceiveExploreLevelReward(Level: number): boolean {
    return this.ask(ProtoId.C2JSZReceiveExploreLevelReward_ID, { Level });
  }

  c_C2JSZReceiveExploreTaskReward(TaskType: SearchTaskType): boolean {
    return this.ask(ProtoId.C2JSZReceiveExploreTaskReward_ID, { TaskType });
  }

  /** Gives a partner a place in a line-up or at a soul well, or empties the place. */
  c_C2SSZExploreTaskEnlist(request: Sent<C2SSZExploreTaskEnlist>, refused?: () => void): boolean {
    return this.ask(ProtoId.C2SSZExploreTaskEnlist_ID, request, { refused });
  }

  /** The own figure runs there; after a while the find is the player's. */
  c_C2JSZExploreCollect(Block: number): boolean {
    return this.ask(ProtoId.C2JSZExploreCollect_ID, { Block });
  }

  c_C2SSZPartnerPower(PartnerType: SearchPartnerType, PartnerIds: readonly string[]): void {
    this.send(ProtoId.C2SSZPartnerPower_ID, { PartnerType, PartnerIds: [...PartnerIds] });
  }
}
