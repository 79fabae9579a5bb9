import { Config, type Keyed, type Row, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { String2Items, str2ArrayEx } from '#m/uts/itemTexts';
import { compareRebornBreak, getB, getR } from '#m/uts/packedNumbers';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { type Effect, INCREASE, SKILL, SkillFayBoy } from './SkillFayBoy';

type MasterRow = Row<'Cfg_ToyMaster_Data'>;
type Column = 'SkillId' | 'IncreaseId';
/** By id, then level. */
type Steps = Keyed<Keyed<{ id: number; lv: number; attrId: number; pos: number; openLv: number }>>;
type Limit = { s: string; b: boolean };

export interface ToyMasterD {
  /** What the next level asks of the role: rebirth and break, and a stage. */
  lim1?: Limit;
  lim2?: Limit;
  lv: number;
  nowStar: number;
  needStar: number;
  attr: Attribute;
  skillA: SkillFayBoy[];
  /** No more stars are needed. */
  bManji: boolean;
}

/** The rules of the toy master. `role` is the own one unless another player's is handed in. */
export class ToyMaster {
  skDD: Steps | null = null;
  inceDD: Steps | null = null;

  /** Level 0 has no row, and takes the first. */
  gToyMaster(level: number, stars: number, role?: { Level: number; CurrStage: number }): ToyMasterD | undefined {
    const rows = Config.I.Cfg_ToyMaster_Data;
    return this.stToyMasterD(rows[Math.max(level, 1)], rows[level + 1], stars, level, role);
  }

  stToyMasterD(
    row: MasterRow | undefined,
    next: MasterRow | undefined,
    stars: number,
    level: number,
    role: { Level: number; CurrStage: number } = RoleM.I.d,
  ): ToyMasterD | undefined {
    if (!row) return undefined;
    const { Reborn = 0, Break = 0, Stage = 0 } = next ?? {};
    const limit = (what: string, b: boolean) => ({ s: `角色达到${what}玩具大师可升至下一级`, b });
    const isReborn = compareRebornBreak(getR(role.Level), getB(role.Level), Reborn, Break) >= 0;
    return {
      lim1: Reborn > 0 && Break > 0 ? limit(`${Reborn}转${Break}重`, isReborn) : undefined,
      lim2: Stage > 0 ? limit(`${Stage}关`, role.CurrStage >= Stage) : undefined,
      lv: stars > 0 ? level : 0,
      nowStar: stars,
      needStar: (next ?? row).Star,
      attr: AttrModel.GetAttribute(row.Attr),
      skillA: this.toySkl(row, level),
      bManji: !next || stars >= next.Star,
    };
  }

  /** Every skill, then every increase, that the last row has. */
  toySkl(row: MasterRow, level: number): SkillFayBoy[] {
    if (!this.skDD) this.toySk();
    const held = level > 0 ? row : undefined;
    return [
      ...this.records('SkillId', SKILL, this.skDD, held),
      ...this.records('IncreaseId', INCREASE, this.inceDD, held),
    ];
  }

  toySk(): void {
    this.skDD = this.stepsOf('SkillId');
    this.inceDD = this.stepsOf('IncreaseId');
  }

  gSkPos(slots: string, id: number): number {
    return String2Items(slots).find((slot) => slot.id === id)?.num ?? 0;
  }

  private stepsOf(column: Column): Steps {
    const steps: Steps = {};
    for (const row of rowsOf(Config.I.Cfg_ToyMaster_Data)) {
      for (const [id, lv, attrId = 0] of str2ArrayEx(row[column])) {
        const openLv = steps[id]?.[lv]?.openLv ?? row.Level;
        steps[id] = { ...steps[id], [lv]: { id, lv, attrId, openLv, pos: this.gSkPos(row.SkillPos, id) } };
      }
    }
    return steps;
  }

  private records(column: Column, effect: Effect, steps: Steps | null, held?: MasterRow): SkillFayBoy[] {
    const last = rowsOf(Config.I.Cfg_ToyMaster_Data).at(-1);
    return str2ArrayEx(last?.[column]).map(([id, maxLv]) => {
      const [, lv = 0, attrId = 0] = str2ArrayEx(held?.[column]).find((entry) => entry[0] === id) ?? [];
      const [now, next, top] = [lv, lv + 1, maxLv].map((level) => steps?.[id]?.[level]);
      const text = (level: number, setId: number) =>
        [effect.text(id, level), AttrModel.GetStr(AttrModel.GetAttribute(setId), 1, '\n')].filter(Boolean).join('\n');
      return new SkillFayBoy({
        ...effect.look(id, effect === INCREASE ? maxLv : lv),
        lv,
        maxLv,
        bOpen: lv > 0,
        part: top?.pos ?? 0,
        openLv: (now ?? next)?.openLv ?? 0,
        Desc: text(lv, attrId),
        ...(next && { nLimtDesc: `玩具大师达到${next.openLv}级`, NDesc: text(next.lv, next.attrId) }),
      });
    });
  }
}
