import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CRoleBuffs, type S2CRoleSkills } from '#types/proto';
import { BuffM } from './BuffM';

/** Takes in the role's skills and buffs. */
export class SkillN extends NetBse {
  static get I(): SkillN {
    return single(SkillN);
  }

  override init(): void {
    this.hear(ProtoId.S2CRoleSkills_ID, this.onSkills);
    this.hear(ProtoId.S2CRoleBuffs_ID, this.onBuffs);
  }

  /** Skill 0 raises all of them, as far as the purse goes. */
  cSkillUp(SkillId: number, done: (risen: readonly number[]) => void): void {
    this.ask(ProtoId.C2SRoleSkillUp_ID, { SkillId }, ProtoId.S2CRoleSkillUp_ID, {
      done: (reply) => done(reply.SkillIds),
      repeats: true,
    });
  }

  private onSkills({ Skills }: S2CRoleSkills): void {
    RoleM.I.setUserSkillInfo(Skills);
    E.I.onE(EId.On_Role_Skill_Change);
  }

  private onBuffs({ Buffs }: S2CRoleBuffs): void {
    BuffM.I.setBuffs(Buffs);
    if (RoleM.I.isFighting) E.I.onE(EId.On_setFightBuffCfg, BuffM.I.running());
  }
}
