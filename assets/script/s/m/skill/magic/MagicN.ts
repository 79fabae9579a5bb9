import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { activeIds } from './needs';

/** Activates magic. */
export class MagicN extends NetBse {
  static get I(): MagicN {
    return single(MagicN);
  }

  override init(): void {
    this.addE(RoleM.I.getAttrEId('RoleGodSkill'), () => E.I.onE(EId.On_GodSkill_Change, activeIds(RoleM.I.d)));
  }

  cSkillActive(Id: number): void {
    this.ask(ProtoId.C2SActiveGodSkill_ID, { Id });
  }
}
