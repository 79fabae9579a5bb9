import { Config, rowsOf } from '#m/cfg/Config';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** The requests of the skill window for a spirit companion. `SkillId` is the id of the skill's table row. */
export class ZVSkillN extends NetBse {
  static get I(): ZVSkillN {
    return single(ZVSkillN);
  }

  raiseSkill(ZVId: number, SkillId: number): void {
    this.ask(ProtoId.C2SZVSkillLevelUp_ID, { ZVId, SkillId }, { repeats: true });
  }

  raiseWeaponSkill(ZVId: number, SkillId: number): void {
    const LWId = rowsOf(Config.I.Cfg_Zorvan_LW_Data).find((row) => row.ZVId === ZVId)?.Id;
    this.ask(ProtoId.C2SZVLWSkillLevelUp_ID, { ZVId, LWId, SkillId }, { repeats: true });
  }
}
