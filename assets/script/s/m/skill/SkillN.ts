import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CRoleBuffs } from '#types/proto';
import { BuffM } from './BuffM';

/** Takes in the role's skills and buffs. */
export class SkillN extends NetBse {
  static get I(): SkillN {
    return single(SkillN);
  }

  override init(): void {
    this.relay(ProtoId.S2CRoleSkills_ID, EId.On_Role_Skill_Change, ({ Skills }) => RoleM.I.setUserSkillInfo(Skills));
    this.hear(ProtoId.S2CRoleBuffs_ID, this.onBuffs);
  }

  /** Skill 0 raises all of them, as far as the purse goes. */
  cSkillUp(SkillId: number, done: (risen: readonly number[]) => void): void {
    this.ask(ProtoId.C2SRoleSkillUp_ID, { SkillId }, { done: (reply) => done(reply.SkillIds), repeats: true });
  }

  private onBuffs({ Buffs }: S2CRoleBuffs): void {
    BuffM.I.setBuffs(Buffs);
    if (RoleM.I.isFighting) E.I.onE(EId.On_setFightBuffCfg, BuffM.I.running());
  }
}
