import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { EqDevM } from '#s/m/eqpDev/EqDevM';
import { SkillM } from '../SkillM';
import { activeIds, meetsNeeds, rebirthOf } from './needs';
import { RoleGodSkill } from './RoleGodSkill';

export { RoleGodSkill };

/** Magic: one god skill for each part of the equipment, which grows with that part's divine forging. */
export class MagicM extends ModBse {
  static get I(): MagicM {
    return single(MagicM);
  }

  _cfgArr: RoleGodSkill[] = [];

  /** Built anew on every read, by id. */
  get cfgArr(): RoleGodSkill[] {
    this._cfgArr = rowsOf(Config.I.Cfg_RoleGodSkill).map((row) => this.recordOf(row));
    return this._cfgArr;
  }

  canActivateAny(): boolean {
    return rowsOf(Config.I.Cfg_RoleGodSkill).some((row) => !this.isOpen(row.Id) && meetsNeeds(row, RoleM.I.d));
  }

  private isOpen(id: number): boolean {
    return activeIds(RoleM.I.d).includes(String(id));
  }

  private recordOf(row: Row<'Cfg_RoleGodSkill'>): RoleGodSkill {
    const { Id, Part, SkillId, Realm } = row;
    const forge = EqDevM.I;
    const { Grade, Level } = forge.divine.divineOf(Part);
    const { Name, Icon, Quality, Circle, Desc } = SkillM.I.describe(SkillId) ?? {};
    const Open = this.isOpen(Id);
    return new RoleGodSkill({
      Id,
      SkillId,
      Realm,
      Name,
      Icon,
      Quality,
      Circle,
      Open,
      ...rebirthOf(row),
      CanActive: !Open && meetsNeeds(row, RoleM.I.d),
      Desc: (Open && forge.divine.gSkillDesc(Part, Grade, 0).skilldesc) || Desc,
      SdDesc: forge.divine.gXsSkillDesc(Part, Level, Grade),
    });
  }
}
