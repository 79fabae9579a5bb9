import type { Row } from '#m/cfg/Config';
import type { BeastEquip, BeastSkill, SavageBeast } from '#types/proto';

/** A beast: the server's record with its row. */
export class BeastInfo {
  readonly IsAwaken: number;
  readonly IsWear: number;
  readonly IsUnlock: number;
  readonly Skills: readonly BeastSkill[];
  readonly BeastEquips: readonly BeastEquip[];
  readonly BeastStar: number;
  readonly Fv: number;

  readonly id: number;
  readonly name: string;
  readonly attr: number;
  /** The role's packed level from which it can be unlocked. */
  readonly condition: number;
  readonly unlockItem: number;
  readonly StarItemId: number;
  readonly icon: string;
  /** Its five pieces, as "id|id". */
  readonly equipId: string;
  readonly spineId: number;
  readonly showId: number;
  readonly quality: number;

  constructor(record: SavageBeast, row: Row<'Cfg_Beast'>) {
    this.IsAwaken = record.IsAwaken;
    this.IsWear = record.IsWear;
    this.IsUnlock = record.IsUnlock;
    this.Skills = record.Skills;
    this.BeastEquips = record.BeastEquips;
    this.BeastStar = record.BeastStar;
    this.Fv = record.Fv;
    this.id = row.Id;
    this.name = row.Name;
    this.attr = row.Attr;
    this.condition = row.Condition;
    this.unlockItem = Number.parseInt(row.UnlockItem, 10) || 0;
    this.StarItemId = row.StarItemId;
    this.icon = row.Icon;
    this.equipId = row.EquipId;
    this.spineId = row.SpineId;
    this.showId = row.ShowId;
    this.quality = row.Quality;
  }
}

/** A skill's row with the level that the beast has of it. */
export type BeastSkillInfo = Row<'Cfg_BeastSkill'> & { Level: number };
