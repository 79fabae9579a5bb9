import { Config } from '#m/cfg/Config';
import { numbersOf } from '#m/uts/itemTexts';
import { StringFormatArray } from '#m/uts/placeholders';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import type { RoleBuff } from '#types/proto';
import type { SkillRecord } from './SkillM';

export interface BuffRecord extends SkillRecord {
  /** When it ends, in server seconds; 0 or less for never. */
  Time: number;
  /** 0 shows the level after the name. */
  IsShowLv: number;
  /** The rounds left in a fight; below 0 it lasts. */
  Round: number;
}

const LASTING = -1;

const rowOf = (id: number, level: number) => Config.I.Cfg_Increase_Data[id]?.[level];

/** The role's buffs, and the texts and values of increases: the bonuses that skins, partners and buffs name. */
export class BuffM {
  static get I(): BuffM {
    return single(BuffM);
  }

  private buffs: readonly RoleBuff[] = [];

  setBuffs(buffs: readonly RoleBuff[]): void {
    this.buffs = buffs;
  }

  /** The buffs that will end, the soonest first. */
  get unFBuf(): BuffRecord[] {
    return this.running()
      .filter(({ Time }) => Time > 0)
      .sort((a, b) => a.Time - b.Time);
  }

  /** The buffs that last for ever. */
  get forBuf(): BuffRecord[] {
    return this.running().filter(({ Time }) => Time <= 0);
  }

  /** `template` stands in for the row's own text, unless it is empty. */
  incDesc(id: number, level: number, template = ''): string {
    const row = rowOf(id, level);
    return row ? StringFormatArray(template || row.Desc, this.incAddV(id, level)) : '';
  }

  /** The values that the text's "{0}", "{1}" ... stand for. The first is a percentage. */
  incAddV(id: number, level: number): number[] {
    const row = rowOf(id, level);
    return row ? [row.Value, ...numbersOf(row.MoreValues)] : [];
  }

  describe(id: number, level: number): SkillRecord | undefined {
    const row = rowOf(id, level);
    if (!row) return undefined;
    const { Id, Name, Icon, Quality, Circle } = row;
    return { Id, Name, Icon, Quality, Circle, Level: level, Desc: this.incDesc(id, level) };
  }

  /** The factor on the daily prize of the week card (1), the month card (2) or the life card (3). */
  gtSkinBuff(card: number): number {
    const rows = this.running().flatMap(({ Id, Level }) => rowOf(Id, Level) ?? []);
    return 1 + rows.reduce((percent, row) => percent + (row.Card === card ? row.Value : 0), 0) / 100;
  }

  running(): BuffRecord[] {
    return this.buffs.flatMap(({ Id, Level, Time }) => {
      const record = this.describe(Id, Level);
      if (!record || (Time > 0 && Time <= Now())) return [];
      return { ...record, Time, IsShowLv: rowOf(Id, Level)?.IsShowLv ?? 0, Round: Time > 0 ? 0 : LASTING };
    });
  }
}
