import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { OwnFights } from '#s/com/fights/OwnFights';
import { RankN, RankType } from '#s/m/rank/RankN';
import { InstanceType } from '#s/m/task/TaskType';
import { ProtoId, type S2CStageDraw } from '#types/proto';
import { GKM } from './GKM';

const OWN_FIGHT = { kinds: BATTLE_TYPE.STAGE_BOSS };

/** The stage line's network module: the boss fight, the idle gain, the wheel and the ranking. */
export class GKN extends NetBse {
  static get I(): GKN {
    return single(GKN);
  }

  override init(): void {
    this.hear(ProtoId.S2CAFKGetBuyInfo_ID, (terms) => GKM.I.setBuyInfo(terms));
    this.hearDone(ProtoId.S2CGetAFKPrize_ID, () => GKM.I.setGetPrize());
    this.hear(ProtoId.S2CHistoryTaskInfo_ID, (task) => GKM.I.setMainTaskData(task));
    this.hear(ProtoId.S2CStageDraw_ID, ({ Id }) => E.I.onE(EId.On_GK_Drawn, Id));
    this.addE(EId.On_Login_Success, () => E.I.onE(EId.On_Int_GKRun));
  }

  /** Challenges the next stage's boss, unless that has just been asked. The fight comes as a battle report. */
  CSSFight(): void {
    const outcomes = { refused: this.fightRefused, quiet: true };
    this.ask(ProtoId.C2SStageFight_ID, {}, outcomes);
  }

  /** The same at the player's tap, who then wants to see it. */
  fightNow(): void {
    const outcomes = { refused: this.fightRefused };
    if (this.isAsking(ProtoId.C2SStageFight_ID)) OwnFights.I.expect(OWN_FIGHT);
    else OwnFights.I.ask(OWN_FIGHT, ProtoId.C2SStageFight_ID, {}, outcomes);
  }

  /** Asks for the terms of the quick idle gain. */
  CSAFKBInfo(): void {
    this.ask(ProtoId.C2SAFKGetBuyInfo_ID, {}, { quiet: true });
  }

  /** Uses one quick idle gain. After the last free one the next has a price. */
  CSAFKTimes(): void {
    this.ask(ProtoId.C2SAFKBuyTimes_ID);
  }

  /** Collects the idle income. */
  CSGAFKPrize(): void {
    this.ask(ProtoId.C2SGetAFKPrize_ID);
  }

  /** Claims the main task's prize. */
  CSGtHTPrize(): void {
    this.ask(ProtoId.C2SGetHistoryTaskPrize_ID);
  }

  /** Spins the wheel. A spin that gets no reply ends without prizes, which frees the button. */
  C2SStageDraw(): void {
    // By the reply the next group may have begun.
    const group = GKM.I.getStageDrawGroup();
    const outcomes = {
      done: ({ Id }: S2CStageDraw) => GKM.I.addDrawn(group, Id),
      refused: () => E.I.onE(EId.On_GK_Drawn, []),
    };
    this.ask(ProtoId.C2SStageDraw_ID, {}, outcomes);
  }

  C2SStageDrawEnd(): void {
    this.send(ProtoId.C2SStageDrawEnd_ID);
  }

  getBossRank(): void {
    RankN.I.GetFBThreeRankInfo(RankType.Attr, InstanceType.StageBoss, (ranking) => GKM.I.setRankData(ranking));
  }

  /** After a refusal no result will come, so nothing else would start the lobby's stage timer again. */
  private readonly fightRefused = (): void => {
    OwnFights.I.callOff(OWN_FIGHT);
    E.I.onE(EId.On_GK_BossFight);
  };
}
