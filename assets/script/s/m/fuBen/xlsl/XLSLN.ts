import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { comeBack } from '#m/ui/comeBack';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { OwnFights } from '#s/com/fights/OwnFights';
import { SetM } from '#s/m/set/SetM';
import { SetN } from '#s/m/set/SetN';
import { type C2SJunglePlace, ProtoId, type S2CJungleFight, type S2CJungleTeam, type Sent } from '#types/proto';
import { DungeonFn } from '../ids';
import { showPrizes } from '../showPrizes';
import { XLSLM } from './XLSLM';

/** The messages of the forest trial. */
export class XLSLN extends NetBse {
  static get I(): XLSLN {
    return single(XLSLN);
  }

  /** Of the fight that is playing. */
  private outcome: S2CJungleFight | null = null;

  override init(): void {
    this.relay(ProtoId.S2CJungleData_ID, EId.On_XL_Data, (data) => (XLSLM.I.XLData = data));
    this.hear(ProtoId.S2CJungleTeam_ID, this.takeTeam);
    this.hearDone(ProtoId.S2CJungleFight_ID, (reply) => {
      this.outcome = reply;
    });
    this.hearDone(ProtoId.S2CJungleRefreshBuff_ID, EId.On_XL_UptBuff);
    this.hearDone(ProtoId.S2CJunglePickBuff_ID, EId.On_XL_SltBuff);
    this.hearDone(ProtoId.S2CJungleBuy_ID, EId.On_XL_HadBuy);
    this.addE(EId.On_FightResult_Close, (report?) => {
      if (report?.T === BATTLE_TYPE.XLSL_FB) this.afterFight();
    });
  }

  xlData(): void {
    this.send(ProtoId.C2SJungleData_ID);
  }

  getBatArr(CpId = 0): void {
    this.send(ProtoId.C2SJungleTeam_ID, { CpId });
  }

  fight(CpId: number): void {
    const own = { kinds: BATTLE_TYPE.XLSL_FB };
    const request = { CpId, Hosted: SetM.I.AutoHelperState };
    OwnFights.I.ask(own, ProtoId.C2SJungleFight_ID, request, {
      refused() {
        // A partner's or a team's fight may have come first: behind that it goes on.
        XLSLM.I.autoFgt &&= RoleM.I.isFighting;
        E.I.onE(EId.On_XL_Data);
        SetN.I.s_helpNext();
      },
    });
  }

  cure(): void {
    this.ask(ProtoId.C2SJungleCure_ID);
  }

  refreshBuff(CpId: number): void {
    this.ask(ProtoId.C2SJungleRefreshBuff_ID, { CpId });
  }

  sltBuff(CpId: number, BuffId: number): void {
    this.ask(ProtoId.C2SJunglePickBuff_ID, { CpId, BuffId });
  }

  openBox(CpId: number): void {
    this.ask(ProtoId.C2SJungleOpenBox_ID, { CpId });
  }

  buyGoods(CpId: number, ElvesGoodsId: number): void {
    this.ask(ProtoId.C2SJungleBuy_ID, { CpId, ElvesGoodsId });
  }

  resetGK(): void {
    this.ask(ProtoId.C2SJungleReset_ID);
  }

  sweep(): void {
    this.ask(ProtoId.C2SJungleSweep_ID, {}, { done: ({ Items }) => showPrizes(Items) });
  }

  place(unit: Sent<C2SJunglePlace>, done: () => void): void {
    this.ask(ProtoId.C2SJunglePlace_ID, unit, { done });
  }

  private takeTeam(team: S2CJungleTeam): void {
    if (!team.CpId) XLSLM.I.RTeamData = team;
    E.I.onE(EId.On_XL_BatArr, (!team.CpId && XLSLM.I.RTeamData) || team);
  }

  /** Back to the page, which fights on by itself if asked to; hosting needs no page. */
  private afterFight(): void {
    const model = XLSLM.I;
    const outcome = this.outcome;
    if (!outcome) return;
    this.outcome = null;
    if (!outcome.Win) model.autoFgt = false;
    const isHosted = SetM.I.AutoHelperState;
    const goesOn = outcome.Win && !model.passState;
    if (!isHosted) {
      model.fgtSucId = goesOn ? outcome.CpId : 0;
      model.showPassAni = outcome.Win && model.passState;
      comeBack(() => Views.FuBen.Show(DungeonFn.forest));
    } else if (goesOn) {
      this.fight(model.getFgtId());
    } else {
      SetN.I.s_helpNext();
    }
  }
}
