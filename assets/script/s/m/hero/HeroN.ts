import { Config, rowsOf } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { FuncType } from '#s/m/grade/FuncType';
import { ProtoId } from '#types/proto';
import { HeroM } from './HeroM';
import { HERO_STATUS } from './ids';

/** The messages of the heroes and their bonds. */
export class HeroN extends NetBse {
  static get I(): HeroN {
    return single(HeroN);
  }

  protected override readonly isQuiet = true;
  /** Where the server tells of a bond without naming it, it means the one last asked about or raised. */
  private bondId = 0;

  override init(): void {
    const bus = E.I;
    const model = HeroM.I;
    this.addE(EId.On_Login_Success, this.cHeroList);
    this.hear(ProtoId.S2CGetHeroList_ID, ({ HeroDevelopData }) => {
      model.sHeroList(HeroDevelopData);
      bus.onE(EId.On_Hero_Data);
      for (const { BondId } of rowsOf(Config.I.Cfg_HeroBond)) this.askIfWhole(BondId);
    });
    this.hearDone(ProtoId.S2CGetHeroInfo_ID, ({ Data }) => {
      if (!Data) return;
      const isNew = !model.gHero(Data.Id);
      model.sHero(Data);
      bus.onE(EId.On_Hero_Data, Data.Id);
      if (isNew) this.askIfWhole(model.gBond(Data.Id)?.BondId ?? 0);
    });
    this.hearDone(ProtoId.S2CHeroActive_ID, ({ Id }) => Views.HAward.Show(Id));
    this.hearDone(ProtoId.S2CHeroIntoBattle_ID, () => MsgToast.Show('出战成功'));
    this.hearDone(
      ProtoId.S2CHeroStarUp_ID,
      ({ HeroId, QualityUp }) => HeroId && QualityUp && Views.HAward.Show(HeroId),
    );
    this.hearDone(ProtoId.S2CHeroSkillInfo_ID, (reply) => {
      model.bondSkillMap.set(reply.HeroId, reply);
      bus.onE(EId.On_Hero_SaintSkillLev, reply);
    });
    this.hearDone(ProtoId.S2CGetHeroBondInfo_ID, (reply) => {
      const bondId = reply.BondId || this.bondId;
      model.arrays.set(bondId, reply);
      bus.onE(EId.On_Hero_Bond_Data, bondId);
    });
    this.hearDone(ProtoId.S2CGetHeroGroupSkill_ID, ({ BondId, SkillLevel }) => {
      model.groupLevels.set(BondId, SkillLevel);
      bus.onE(EId.On_Hero_Bond_Data, BondId);
    });
  }

  cHeroList(): void {
    this.send(ProtoId.C2SGetHeroList_ID);
  }

  cHeroInfo(Id: number): void {
    this.send(ProtoId.C2SGetHeroInfo_ID, { Id });
  }

  cActive(Id: number): void {
    this.ask(ProtoId.C2SHeroActive_ID, { Id });
  }

  cIntoBattle(Id: number): void {
    this.ask(ProtoId.C2SHeroIntoBattle_ID, { Id });
  }

  cLvUp(Id: number, Level = 1): void {
    this.ask(ProtoId.C2SHeroLevelUp_ID, { Id, Level }, { repeats: true });
  }

  cStarUp(Id: number): void {
    this.ask(ProtoId.C2SHeroStarUp_ID, { Id }, { repeats: true });
  }

  cGradeUp(Id: number): void {
    this.ask(ProtoId.C2SHeroGradeLevUp_ID, { Id }, { repeats: true });
  }

  cSkillUp(HeroId: number, SkillId: number): void {
    this.ask(ProtoId.C2SHeroSkillLevelUp_ID, { HeroId, SkillId }, { repeats: true });
  }

  sBondSkill(HeroId: number): void {
    this.send(ProtoId.C2SHeroSkillInfo_ID, { HeroId });
  }

  sSkillSelect(SkillId: number): void {
    this.send(ProtoId.C2SGodSkillSelect_ID, { FuncId: FuncType.HeroSknExt, SkillId });
  }

  cBondInfo(BondId: number): void {
    this.bondId = BondId;
    this.send(ProtoId.C2SGetHeroBondInfo_ID, { BondId });
  }

  cBondUp(BondId: number, Level: number): void {
    this.bondId = BondId;
    this.send(ProtoId.C2SHeroBondLevelUp_ID, { BondId, Level });
  }

  cBondSkillUp(BondId: number): void {
    this.bondId = BondId;
    this.ask(ProtoId.C2SHeroBondSkillLevelUp_ID, { BondId }, { repeats: true });
  }

  cGroupSkill(BondId: number): void {
    this.ask(ProtoId.C2SGetHeroGroupSkill_ID, { BondId }, { repeats: true });
  }

  cGroupSkillUp(BondId: number): void {
    const done = () => this.cGroupSkill(BondId);
    this.ask(ProtoId.C2SHeroGroupSkillLevelUp_ID, { BondId }, { done, repeats: true });
  }

  /** The badges of a whole bond need its levels before any of its windows opens. */
  private askIfWhole(bondId: number): void {
    if (HeroM.I.getBondStatus(bondId) === HERO_STATUS.UNUSE) return;
    this.cBondInfo(bondId);
    this.cGroupSkill(bondId);
  }
}
