import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { tellRefusal } from '#m/ui/OpenRequests';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { OwnFights } from '#s/com/fights/OwnFights';
import type * as proto from '#types/proto';
import { ProtoId } from '#types/proto';
import { BOSS_PAGES, BossFn } from '../ids';
import { RnkCptM } from './RnkCptM';

const OWN_FIGHT = {
  kinds: BATTLE_TYPE.BDJJ_BOOS_2,
  back: () => Views.BossP.Show(BOSS_PAGES[BossFn.rankChallenge][0]),
};

/** The messages of the rank challenge. */
export class RnkCptN extends NetBse {
  static get I(): RnkCptN {
    return single(RnkCptN);
  }

  override init(): void {
    const bus = E.I;
    this.hear(ProtoId.S2CBangDanJJInfo_ID, this.takeBosses);
    this.hear(ProtoId.S2CBangDanJJTimesInfo_ID, this.takeTimes);
    this.hear(ProtoId.S2CBangDanJJStateInfo_ID, this.takeState);
    this.hear(ProtoId.S2CBangDanJJSetPartnerPos_ID, this.takeLineUp);
    this.hear(ProtoId.S2CBangDanJJRankInfo_ID, EId.On_S2CBangDanJJRankInfo);
    this.hear(ProtoId.S2CBangDanJJViewFight_ID, (fight) =>
      fight.Tag ? tellRefusal(fight.Tag) : bus.onE(EId.On_S2CBangDanJJViewFight, fight),
    );
  }

  c_C2SBangDanJJInfo(): void {
    this.send(ProtoId.C2SBangDanJJInfo_ID);
  }

  c_C2SBangDanJJFight(JJId: number): void {
    const request = { JJId };
    OwnFights.I.ask(OWN_FIGHT, ProtoId.C2SBangDanJJFight_ID, request, {
      done: () => Object.assign(RnkCptM.I, { openAgainJJID: JJId, openAgainJJIDRank: false }),
    });
  }

  replay({ JJId, Type, Report }: proto.S2CBangDanJJViewFight): void {
    const report = Report?.Report;
    if (!report) return;
    RnkCptM.I.openAgainJJID = JJId;
    RnkCptM.I.openAgainJJIDRank = true;
    RnkCptM.I.openAgainPeriod = Type;
    OwnFights.I.watch(OWN_FIGHT, [report]);
  }

  c_C2SBangDanJJSweep(JJId: number): void {
    this.ask(ProtoId.C2SBangDanJJSweep_ID, { JJId });
  }

  /** Several may be out at once: a pet is withdrawn from all line-ups together. */
  c_C2SBangDanJJSetPartnerPos(JJId: number, UnitData: proto.BangDanJJUnitData): void {
    this.send(ProtoId.C2SBangDanJJSetPartnerPos_ID, { JJId, UnitData });
  }

  c_C2SBangDanJJRankInfo(JJId: number, Type: number): void {
    this.send(ProtoId.C2SBangDanJJRankInfo_ID, { JJId, Type });
  }

  c_C2SBangDanJJViewFight(JJId: number, Type: number, PlayerId: number): void {
    this.send(ProtoId.C2SBangDanJJViewFight_ID, { JJId, Type, PlayerId });
  }

  private takeBosses({ Datas }: proto.S2CBangDanJJInfo): void {
    RnkCptM.I.datas = Datas;
    E.I.onE(EId.On_S2CBangDanJJInfo);
    E.I.onE(EId.On_S2CBangDanJJSetPartnerPos);
  }

  private takeTimes(times: proto.S2CBangDanJJTimesInfo): void {
    const { JJId, LeftTimes, PrizeTimes } = times;
    Object.assign(RnkCptM.I.getData(JJId) ?? {}, { LeftTimes, PrizeTimes });
    E.I.onE(EId.On_S2CBangDanJJTimesInfo, times);
  }

  private takeState(state: proto.S2CBangDanJJStateInfo): void {
    const { JJId, State, ETime } = state;
    Object.assign(RnkCptM.I.getData(JJId) ?? {}, { State, ETime, HaveFight: 0, MyRank: 0 });
    E.I.onE(EId.On_S2CBangDanJJStateInfo, state);
    this.c_C2SBangDanJJInfo();
  }

  private takeLineUp({ Tag, JJId, UnitData }: proto.S2CBangDanJJSetPartnerPos): void {
    const boss = RnkCptM.I.getData(JJId);
    if (Tag) tellRefusal(Tag);
    else if (boss) boss.UnitData = UnitData;
    E.I.onE(EId.On_S2CBangDanJJSetPartnerPos);
  }
}
