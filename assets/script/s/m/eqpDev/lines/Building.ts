import { Config, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { MsgToast } from '#m/ui/MsgToast';
import { type ItemCount, String2Item } from '#m/uts/itemTexts';
import { BagM } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import type { EqDevM } from '../EqDevM';
import { ForgeFn } from '../ids';
import { countTo, RISEN_QUALITY } from '../kinds';
import { topKey } from './tables';

const optional = (entry: string): ItemCount | null => (String2Item(entry).num > 0 ? String2Item(entry) : null);
/** What is not needed is always there. */
const isCovered = (need: ItemCount | null) => !need || canPay(need);
const isRole = (sys: number) => sys === FuncType.RoleEquip;

/** What can be built, and what the page selects first. */
export class Building {
  constructor(private readonly forge: EqDevM) {}

  gMaxReb(): number {
    return Math.min(RoleM.I.getReborn(), topKey(Config.I.Cfg_EquipBuild_Ye2[FuncType.RoleEquip]));
  }

  gMaxGd(sys: number): number {
    if (isRole(sys)) return this.gMaxReb();
    return Math.min(GradeM.I.getUserGrade(sys)?.L ?? 0, topKey(Config.I.Cfg_EquipBuild_Ye2[sys]));
  }

  /** The positions of a level's recipes, which are also their parts. */
  partsOf(sys: number, level: number): number[] {
    return countTo(Config.I.Cfg_EquipBuild_Data[sys]?.[level]?.length ?? 0);
  }

  recipeOf(sys: number, level: number, part: number) {
    return Config.I.Cfg_EquipBuild_Data[sys]?.[level]?.[part - 1];
  }

  /** The systems that the build page lists. */
  systems() {
    return rowsOf(Config.I.Cfg_EquipBuild_Ye1).filter(
      ({ EquipSys }) => OpenLmtM.isOpen(EquipSys) && this.shGdSys(EquipSys),
    );
  }

  /** The listed levels of a system. */
  levelsOf(sys: number) {
    return rowsOf(Config.I.Cfg_EquipBuild_Ye2[sys]).filter(({ EquipLevel }) => this.shGdLv(sys, EquipLevel));
  }

  shGdSys(sys: number): boolean {
    return this.levelsOf(sys).length > 0;
  }

  shGdLv(sys: number, level: number): boolean {
    const isOffered = isRole(sys) ? level === this.gMaxReb() : level <= this.gMaxGd(sys);
    return isOffered && this.partsOf(sys, level).some((part) => this.shGdBtn(sys, level, part));
  }

  /** A line's piece is listed only while it would be an improvement. */
  shGdBtn(sys: number, level: number, part: number): boolean {
    if (isRole(sys)) return this.gMaxReb() > 0;
    const target = Config.I.GetCfgItem(this.gTgtItm(sys, level, part));
    if (!target) return false;
    const worth = BagM.I.rules.getFvByIId(target.Id);
    const worn = BagM.I.getItemDataByEquiped(sys, part);
    if (worn && (worn.BaseFightValue >= worth || worn.cfg_Item.Level > target.Level)) return false;
    const grade = GradeM.I.getUserGrade(sys)?.L ?? 0;
    return !BagM.I.getItemDataByUnequiped(sys, part).some(
      ({ cfg_Item, BaseFightValue }) =>
        cfg_Item.Id === target.Id || (BaseFightValue >= worth && cfg_Item.Level <= grade),
    );
  }

  /** What to open first: the first system in which something can be built, else the given one. */
  gReSys(sys: number): { t: number; r: number } {
    const t =
      this.systems().find(({ EquipSys }) => this.canBuild1(EquipSys))?.EquipSys ?? (this.shGdSys(sys) ? sys : -1);
    return { t, r: t < 0 ? 0 : this.gMorn(t).r };
  }

  gTgtItm(sys: number, level: number, part: number): number {
    return this.recipeOf(sys, level, part)?.ShowItemId ?? 0;
  }

  gEqMaxFv(funcType: number, part: number): number {
    const pieces = [BagM.I.getItemDataByEquiped(funcType, part), ...BagM.I.getItemDataByUnequiped(funcType, part)];
    return Math.max(...pieces.map((piece) => piece?.BaseFightValue ?? 0));
  }

  gRecom(sys: number, level: number, part: number): boolean {
    if (!isRole(sys) || this.gMaxReb() <= 0 || !this.recipeOf(sys, level, part)) return false;
    return ![this.forge.wornOn(part), ...BagM.I.getItemDataByUnequiped(sys, part)].some(
      (piece) => piece && piece.cfg_Item.Reborn >= level && piece.cfg_Item.Quality >= RISEN_QUALITY,
    );
  }

  gBuildInf(sys: number, level: number, part: number) {
    const recipe = this.recipeOf(sys, level, part);
    if (!recipe) return null;
    return {
      i1: String2Item(recipe.NeedItem1),
      i2: String2Item(recipe.NeedItem2),
      i3: optional(recipe.PrefBuildStone),
      i4: optional(recipe.ExcAttrStone),
      costMoney: String2Item(recipe.CostMoney),
      target: recipe.ShowItemId,
    };
  }

  canBuild(sys: number, level: number, part: number): boolean {
    const info = this.gBuildInf(sys, level, part);
    if (!info || !OpenLmtM.isOpen(ForgeFn.build)) return false;
    const isOffered = isRole(sys)
      ? level > 0 && level === this.gMaxReb()
      : level <= this.gMaxGd(sys) && this.shGdBtn(sys, level, part);
    return isOffered && [info.costMoney, info.i1, info.i2, info.i3].every(isCovered);
  }

  /** Whether anything of a system, or of one of its levels, can be built. */
  canBuild1(sys: number, level = 0, part = 0): boolean {
    const levels = level ? [level] : Object.keys(Config.I.Cfg_EquipBuild_Ye2[sys] ?? {}).map(Number);
    return !part && levels.some((each) => this.partsOf(sys, each).some((at) => this.canBuild(sys, each, at)));
  }

  /** Tells the player the first thing that is lacking. */
  canBuildMsg(sys: number, level: number, part: number, useExcellent = false): boolean {
    const info = this.gBuildInf(sys, level, part);
    if (!info) return false;
    const needs: [ItemCount | null, string][] = [
      [useExcellent ? info.i4 : null, '卓越属性石数量不足'],
      [info.i1, '装备碎片数量不足'],
      [info.i2, '装备打造石数量不足'],
      [info.i3, '完美打造石不足够'],
      [info.costMoney, `${Config.I.GetCfgItemName(info.costMoney.id)}不足`],
    ];
    const lacking = needs.find(([need]) => !isCovered(need));
    if (lacking) MsgToast.Show(lacking[1]);
    return !lacking;
  }

  /** What to select: system `t`, level `r`, part `p`. `b`: something can be built. `br`: part `bp` is recommended. */
  gMorn(sys: number, level = 1, withinLevel = false) {
    const top = this.gMaxGd(sys);
    const first = isRole(sys) ? Math.max(top, 1) : 1;
    let r = isRole(sys) ? Math.max(RoleM.I.getReborn(), 1) : (GradeM.I.gGUpData(sys)?.level ?? level);
    while (!isRole(sys) && r < top && !this.shGdLv(sys, r)) r++;
    if (!isRole(sys)) r = Math.min(r, Math.max(top, 1));
    if (withinLevel && this.partsOf(sys, level).length === 0) {
      return { t: sys, r, p: 1, b: true, br: this.gRecom(sys, r, 1), bp: 1 };
    }

    let buildable: number[] = [];
    let recommended: number[] = [];
    for (const scanned of withinLevel ? [level] : countTo(top, first)) {
      for (const part of this.partsOf(sys, scanned)) {
        if (this.canBuild(sys, scanned, part)) {
          if (!withinLevel && scanned !== r) [r, buildable, recommended] = [scanned, [], []];
          buildable.push(part);
        }
        if (this.gRecom(sys, withinLevel ? first : scanned, part)) recommended.push(part);
      }
    }

    let [p, bp, isRecommended, weakest] = [1, 1, false, 0];
    for (const part of buildable) {
      isRecommended = this.gRecom(sys, r, part);
      if (!this.forge.isWearPartEqp(part) || isRecommended) {
        p = bp = part;
        break;
      }
      const worth = this.gEqMaxFv(FuncType.RoleEquip, part);
      if (weakest === 0 || worth < weakest) [p, weakest] = [part, worth];
    }
    if (!isRecommended) bp = recommended[0] ?? (isRole(sys) ? p : bp);
    return { t: sys, r, p, b: buildable.length > 0, br: isRecommended || recommended.length > 0 || isRole(sys), bp };
  }
}
