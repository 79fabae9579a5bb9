/*
 * Works out attribute totals and the weapon's fight value for the companion at `currIdx`, from the
 * records that `GhostM` holds. The attribute methods look up config rows by companion id and
 * level, turn them into attribute sets and pass them to `group`, which sums them. `getLWBat`
 * bypasses `group` and adds up numbers instead.
 */
import { Config, rowsOf } from '#m/cfg/Config';
import { WHOLE } from '#m/uts/numbers';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import type { GradeM } from '#s/m/grade/GradeM';
import { GhostM, starOf } from '#s/m/role/ghost/GhostM';
import { levelRow, skillRows, starRow, suitRow, weaponLevelRow } from '#s/m/role/ghost/rows';

const setOf = (setId = 0) => AttrModel.GetAttribute(setId);

/** The viewed player's spirit companions, with the attribute groups of the chosen one. A locked one has none. */
export class ViewedGhosts extends GhostM {
  /**
   * Config rows number companions from 1, while `currIdx` starts at 0.
   */
  private get id(): number {
    return this.currIdx + 1;
  }

  getLWBat(): number {
    const { LingWu, LWSkill } = this.currZVNData();
    const worth = (setId = 0) =>
      this.wxFV(setOf(setId).attrs.map(({ attrType, value }) => ({ k: attrType, v: value })));
    const row = skillRows(this.id).at(-1);
    const level = LWSkill[0]?.Level ?? 0;
    // Level 1 is worth the base set alone, and each further level adds the growth set once: level
    // 3 gives base + 2 × growth. Level 0 gives 0.
    const ofSkill = level > 0 ? worth(row?.AttrBase) + (level - 1) * worth(row?.AttrLevel) : 0;
    // The skill counts even while the weapon is locked; its level and skin do not.
    if (!LingWu.Unlock) return ofSkill;
    const skin = this.gradeModelLW.gSkinList().at(0);
    return ofSkill + worth(weaponLevelRow(LingWu.ObjId, LingWu.Level)?.AttrId) + (skin?.act ? skin.fv : 0);
  }

  lvAllAttr(): Attribute {
    return this.group([setOf(levelRow(this.id, this.currZVNData().Zorvan.Level)?.AttrId)]);
  }

  /** Every suit tier that is reached counts here, while the fight value takes only the highest. */
  eqpAllAttr(): Attribute {
    const pieces = this.currZVNData().Equips.EquipData.flatMap((slot) => this.wornPiece(slot) ?? []);
    const sets = pieces.map((piece) => {
      // Stars 0 and 1, or a missing star row, leave the piece's set at its plain value.
      const raised = starOf(piece) > 1 && starRow(this.id, starOf(piece));
      return setOf(piece.cfg_Item.AttrId).mul(raised ? raised.AttrInc / WHOLE : 1);
    });
    // Tiers go by how many pieces are worn, in steps of two: five pieces have indexes 0 to 4, so 1
    // and 3 add the tiers for 2 and 4.
    const tiers = pieces.flatMap((_, at) => (at % 2 ? setOf(suitRow(this.id, at + 1)?.Attr) : []));
    return this.group([...sets, ...tiers]);
  }

  skillAllAttr(): Attribute {
    const companion = this.currZVNData();
    const rows = rowsOf(Config.I.Cfg_Zorvan_Skill_Data).filter(
      ({ ObjId, IsSelf }) => ObjId === this.id && IsSelf === 1,
    );
    const skills = this.gradeModel.gSkilInfZV(companion);
    // `part` starts at 1 and indexes the filtered rows, which must therefore stay in part order. A
    // null drops a skill whose unlock level is not reached.
    return this.group(skills.map(({ part, attr }) => (companion.Zorvan.Level >= rows[part - 1].Unlock ? attr : null)));
  }

  skinAllAttr(): Attribute {
    return this.group(skinSets(this.gradeModel));
  }

  /**
   * A level below 1 stands for the weapon's current one; a higher argument gives the totals at
   * that level.
   */
  wepLvAllAttr(level = 0): Attribute {
    const { Unlock, Level } = this.currZVNData().LingWu;
    return this.group(Unlock ? [setOf(weaponLevelRow(this.id, level < 1 ? Level : level)?.AttrId)] : []);
  }

  /** The insight weapon's level, skill and skins. */
  wepAllAttr(): Attribute {
    const companion = this.currZVNData();
    const skills = this.gradeModelLW.gSkilInfZVLW(companion).map(({ attr }) => attr);
    return this.group([
      this.wepLvAllAttr(),
      ...skills,
      ...(companion.LingWu.Unlock ? skinSets(this.gradeModelLW) : []),
    ]);
  }

  private group(sets: (Attribute | null)[]): Attribute {
    return Attribute.Sum(this.currZVNData().Zorvan.Unlock ? sets : []);
  }
}

/**
 * Skins without `act` add nothing.
 */
const skinSets = (line: GradeM) => line.gSkinList().flatMap(({ act, a, sknExtAttr }) => (act ? [a, sknExtAttr] : []));
