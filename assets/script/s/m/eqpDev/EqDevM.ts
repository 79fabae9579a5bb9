import { Config, type Keyed, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { MsgToast } from '#m/ui/MsgToast';
import { gPName } from '#m/uts/gameTexts';
import { type ItemCount, String2Item, str2Array } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { getR } from '#m/uts/packedNumbers';
import { single } from '#m/uts/single';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { BagM, type HeldItem, held, type ItemData_C } from '#s/m/bag/BagM';
import type { WornItems } from '#s/m/bag/BagRules';
import { canPay, lackOf } from '#s/m/bag/costs';
import { ConstItem, type ItemRow, WORN } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { type EquipPos, type EquipShenDuanInfo, Msg } from '#types/proto';
import { type DivineAttrs, divineAttrs, strengthened } from './divineForge';
import { ForgeFn } from './ids';
import { countTo, PARTS, PIECES_PER_RISE, RISEN_QUALITY, SLOTS, SOULS } from './kinds';

const LEVELS_PER_GRADE = 10;

const topKey = (container: object | undefined) => Math.max(0, ...Object.keys(container ?? {}).map(Number));
const setting = (name: string) => Number(Config.I.Cfg_EquipConfig[name]) || 0;
const optional = (entry: string): ItemCount | null => (String2Item(entry).num > 0 ? String2Item(entry) : null);
/** What is not needed is always there. */
const isCovered = (need: ItemCount | null) => !need || canPay(need);
const isRole = (sys: number) => sys === FuncType.RoleEquip;

/** Some tables pack a piece's rebirth into its level. */
export const rebirthOf = ({ Level, Reborn }: ItemRow) => getR(Level) || Reborn;

/** The forge's model: the records of the ten parts, and every cost, cap and preview that follows from the tables. */
export class EqDevM extends ModBse {
  static get I(): EqDevM {
    return single(EqDevM);
  }

  /** The charm for washing: 0 none, 1 or 2. */
  luckLv = 0;
  /** True: no warning before a good attribute is washed away. */
  rfnCfm = false;
  /** Once the wash page was seen, free washes no longer light its badge. */
  eqpRfnOpened = false;
  masterLevel = 0;
  /** The soul that the soul-cast page shows, and the equipment popup previews. */
  shownSoul = 1;

  private readonly parts: Keyed<EquipPos> = {};
  private readonly divine: Keyed<EquipShenDuanInfo> = {};
  private readonly risen = new Map<string, number>();

  setParts(records: readonly EquipPos[]): void {
    for (const record of records) this.parts[record.Part] = record;
  }

  /** The record of a part: the own one, or that of the player who wears `worn`. */
  posOf(part: number, worn?: WornItems): EquipPos {
    const isOwn = !worn || worn[part] === this.wornOn(part)?.itemData;
    return (isOwn ? this.parts[part] : worn[part]?.Forge) ?? new Msg.EquipPos({ Part: part, WashLevel: 1 });
  }

  wornOn(part: number): HeldItem | null {
    return BagM.I.getItemDataByEquiped(FuncType.RoleEquip, part);
  }

  isWearPartEqp(part: number): boolean {
    return this.wornOn(part) !== null;
  }

  isWearEqp(): boolean {
    return PARTS.some((part) => this.isWearPartEqp(part));
  }

  /** What is developed belongs to the part, so only the piece that is worn on it has it. */
  isDeveloped({ itemData, cfg_Item }: ItemData_C): boolean {
    return itemData?.Pos === WORN && cfg_Item?.ObjType === FuncType.RoleEquip;
  }

  /** The stars of the worn piece, as they follow its rebirth. */
  gItemSdGrade(part: number): string {
    const stars = this.wornOn(part)?.cfg_Item.Star;
    return stars ? `${stars}星` : '';
  }

  // Building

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

  /** System, level and part of the listed recipe that makes the item; zeros when none does. */
  recipeFor(itemId: number): [sys: number, level: number, part: number] {
    const { EquipPart: part = 0, ObjType: sys = 0 } = Config.I.GetCfgItem(itemId) ?? {};
    const levels = this.levelsOf(sys).map(({ EquipLevel }) => EquipLevel);
    // Only the role's own rebirth is listed.
    const level = levels.find((each) => isRole(sys) || this.gTgtItm(sys, each, part) === itemId);
    return level && this.shGdBtn(sys, level, part) ? [sys, level, part] : [0, 0, 0];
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
    return ![this.wornOn(part), ...BagM.I.getItemDataByUnequiped(sys, part)].some(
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
      if (!this.isWearPartEqp(part) || isRecommended) {
        p = bp = part;
        break;
      }
      const worth = this.gEqMaxFv(FuncType.RoleEquip, part);
      if (weakest === 0 || worth < weakest) [p, weakest] = [part, worth];
    }
    if (!isRecommended) bp = recommended[0] ?? (isRole(sys) ? p : bp);
    return { t: sys, r, p, b: buildable.length > 0, br: isRecommended || recommended.length > 0 || isRole(sys), bp };
  }

  // Star-up

  gRList(): number[] {
    const reached = Math.max(RoleM.I.getReborn(), 1);
    return Object.keys(Config.I.Cfg_EquipRise_Data)
      .map(Number)
      .filter((reborn) => reborn <= reached);
  }

  gMaxS(): number {
    return Math.max(0, ...rowsOf(Config.I.Cfg_EquipRise_Data).map(topKey));
  }

  /** The highest star that the role's own rebirth offers. */
  starCap(): number {
    return Math.min(Math.max(RoleM.I.getBreak(), 2), this.gMaxS());
  }

  starsOf(reborn: number): number[] {
    return countTo(reborn >= RoleM.I.getReborn() ? this.starCap() : this.gMaxS(), 2);
  }

  useItem(reborn: number, star: number) {
    const { id, num } = String2Item(Config.I.Cfg_EquipRise_Data[reborn]?.[star]?.NeedItem);
    return { nItem: id, nNum: num, own: id ? held(id) : 0 };
  }

  gUpSInf(reborn: number, star: number, part = 1) {
    const key = `${reborn}_${star}_${part}`;
    const isTarget = (row: ItemRow) =>
      row.Reborn === reborn && row.Star === star && row.EquipPart === part && row.Quality === RISEN_QUALITY;
    const isRolePiece = (row: ItemRow) => row.ObjType === FuncType.RoleEquip && isTarget(row);
    const tId = this.risen.get(key) ?? rowsOf(Config.I.Cfg_Item_Data).find(isRolePiece)?.Id ?? 0;
    if (tId) this.risen.set(key, tId);
    return { tId, nItems: this.spares(reborn, star - 1), ...this.useItem(reborn, star) };
  }

  /** By rebirth and star: 1 when it can be done now, 0 when only some of its pieces are there. */
  gCanUp(): Keyed<Keyed<number>> {
    const stars = (reborn: number) =>
      countTo(this.gMaxS(), 2)
        .filter((star) => this.spares(reborn, star - 1).length > 0)
        .map((star) => [star, Number(this.getCanUpS(reborn, star))]);
    return Object.fromEntries(this.gRList().map((reborn) => [reborn, Object.fromEntries(stars(reborn))]));
  }

  getCanUpS(reborn: number, star: number): boolean {
    const { own, nNum } = this.useItem(reborn, star);
    return own >= nNum && this.spares(reborn, star - 1).length >= PIECES_PER_RISE;
  }

  getCanUpR(reborn: number): boolean {
    return this.starsOf(reborn).some((star) => this.getCanUpS(reborn, star));
  }

  private spares(reborn: number, star: number): string[] {
    return rowsOf(BagM.I.equipedPlayer.un)
      .filter(({ cfg_Item }) => cfg_Item.Reborn === reborn && cfg_Item.Star === star)
      .map(({ itemData }) => itemData.Id);
  }

  // Strengthening

  getLv(part: number): number {
    return this.posOf(part).Level;
  }

  getAttr(part: number, level: number): Attribute | null {
    return level > 0
      ? AttrModel.GetAttributeTimes(Config.I.Cfg_EquipPart_Data[part]?.StrengthAttrId ?? 0, level)
      : null;
  }

  getCst(level: number): number {
    return Config.I.Cfg_EquipStrength_Data[level]?.Coin ?? 0;
  }

  getCst1(level: number): number {
    return Config.I.Cfg_EquipStrength_Data[level]?.Stone ?? 0;
  }

  getMax(reborn: number): number {
    return Config.I.Cfg_EquipReborn_Data[reborn]?.MaxStrength ?? 0;
  }

  /** How many worn parts have reached a level. */
  partsAt(level: number): number {
    return PARTS.filter((part) => this.isWearPartEqp(part) && this.getLv(part) >= level).length;
  }

  isBelowCap(part: number): boolean {
    const piece = this.wornOn(part);
    return piece !== null && this.getLv(part) < this.getMax(rebirthOf(piece.cfg_Item));
  }

  /** The item that the part's next level lacks; 0 for none. */
  strengthLack(part: number): number {
    const level = this.getLv(part);
    const cost = [
      { id: ConstItem.Coin1, num: this.getCst(level) },
      { id: ConstItem.StroneStone, num: this.getCst1(level) },
    ];
    return lackOf(cost)?.id ?? 0;
  }

  canStrengthen(part: number): boolean {
    return this.isBelowCap(part) && !this.strengthLack(part);
  }

  gSthFV(record: ItemData_C, worn?: WornItems): number {
    const part = record.cfg_Item?.EquipPart ?? 0;
    return this.isDeveloped(record) ? (this.getAttr(part, this.posOf(part, worn).Level)?.fightValue ?? 0) : 0;
  }

  // Refining

  gSteelLv(part: number): number {
    return this.posOf(part).SteelLevel;
  }

  gMaxSt(reborn: number): number {
    return Config.I.Cfg_EquipReborn_Data[reborn]?.MaxSteel ?? 0;
  }

  /** What a tier adds to a piece's base attributes. */
  steelAttr({ attr, additionAttrEx }: ItemData_C, tier: number): Attribute {
    const set = Attribute.add1(attr, additionAttrEx);
    const share = Config.I.Cfg_Equip_Steel_Data[tier]?.AttrAdd ?? 0;
    for (const line of set.attrs) line.value = Math.floor((line.value * share) / WHOLE);
    return set.mul(1);
  }

  gStarFV(record: ItemData_C, worn?: WornItems): number {
    if (!this.isDeveloped(record)) return 0;
    return this.steelAttr(record, this.posOf(record.cfg_Item?.EquipPart ?? 0, worn).SteelLevel).fightValue;
  }

  /** The tier of the refining suit that all ten worn pieces reach, and its row; without one, 0 and the first row. */
  starSuit(worn?: WornItems) {
    const tierOf = (part: number) => ((worn ? worn[part] : this.wornOn(part)) ? this.posOf(part, worn).SteelLevel : 0);
    const lowest = Math.min(...PARTS.map(tierOf));
    const steps = Config.I.Cfg_Equip_SteelSuit_Data;
    const reached = steps.findLast(({ Level }) => Level <= lowest);
    return [reached?.Level ?? 0, reached ?? steps[0] ?? { Level: 0, Attr: 0 }] as const;
  }

  // Washing

  getRfP(part: number): number {
    return Config.I.Cfg_EquipPart_Data[part]?.ForgeReborn ?? 0;
  }

  isWashOpen(part: number): boolean {
    return RoleM.I.getReborn() >= this.getRfP(part);
  }

  gRfnQ(part: number) {
    const { WashAttrs } = this.posOf(part);
    return WashAttrs.length > 0 ? WashAttrs : null;
  }

  gRfnLv(part: number): number {
    return this.posOf(part).WashLevel;
  }

  /** The quality that all attributes must reach before the part can advance; 0 at the last level. */
  gRfnQu(part: number): number {
    return Config.I.Cfg_EquipForgeLevel_Data[this.gRfnLv(part)]?.Quality ?? 0;
  }

  canRfnLvUp(part: number): boolean {
    const needed = this.gRfnQu(part);
    return needed > 0 && (this.gRfnQ(part)?.every(({ q }) => q >= needed) ?? false);
  }

  getRfA(slot: number): number {
    return Config.I.Cfg_EquipForgeSlot_Data[slot]?.Vip ?? 0;
  }

  gRfMV(level: number, key: number): number {
    return Config.I.Cfg_EquipForge_Data[`${level}_${key}`]?.MaxValue ?? 0;
  }

  /** The open slots. One of them must stay unlocked. */
  gRflin(vipLevel: number): number {
    return SLOTS.filter((slot) => this.getRfA(slot) <= vipLevel).length;
  }

  gLkXY(locks: number): string | undefined {
    return Config.I.Cfg_EquipForgeSlot_Data[locks]?.LockCost || undefined;
  }

  gRfnXY(): number {
    return setting('ForgeJade');
  }

  gRfnS(): number {
    return setting('ForgeStone');
  }

  gFreeT(): number {
    return setting('ForgeFree');
  }

  freeWashes(): number {
    return Math.max(0, this.gFreeT() - RoleM.I.d.EquipForegFree);
  }

  /** The item of the chosen charm; 0 for none. */
  charm(luck = this.luckLv): number {
    return [0, ConstItem.XiLianFu1, ConstItem.XiLianFu2][luck] ?? 0;
  }

  /** The stones, and the charm if one is chosen. */
  washCost(): ItemCount[] {
    const stones = { id: ConstItem.XiLianShi, num: this.gRfnS() };
    return this.luckLv ? [stones, { id: this.charm(), num: 1 }] : [stones];
  }

  canPayWash(): boolean {
    return canPay(this.washCost());
  }

  /** A worn piece whose part is open. */
  canWash(part: number): boolean {
    return this.isWashOpen(part) && this.isWearPartEqp(part);
  }

  rRfn(): boolean {
    if (!OpenLmtM.isOpen(ForgeFn.wash) || !PARTS.some((part) => this.canWash(part))) return false;
    return this.canPayWash() || (this.freeWashes() > 0 && !this.eqpRfnOpened);
  }

  gRfnFV(part: number, worn?: WornItems): number {
    return AttrModel.I.calcFightValue(this.posOf(part, worn).WashAttrs);
  }

  // Gems

  /** Without the empty sockets between them. */
  gStos(part: number, worn?: WornItems): number[] {
    return this.posOf(part, worn).Stones.filter(Boolean);
  }

  getStP(reborn: number): number {
    return Config.I.Cfg_EquipReborn_Data[reborn]?.Sockets ?? 0;
  }

  getSP2(socket: number): number {
    return Config.I.Cfg_EquipSocket_Data[socket]?.Reborn ?? 0;
  }

  gemTypeOf(part: number): number {
    return Config.I.Cfg_EquipPosStone_Data[part]?.Stone ?? 0;
  }

  gemLevelOf(gemId: number | undefined): number {
    return Config.I.Cfg_EquipStone_Data[gemId ?? 0]?.Level ?? 0;
  }

  getSId(type: number, level: number): number {
    return Config.I.Cfg_EquipStone_Level_Data[type]?.[level]?.Id ?? 0;
  }

  gemAttr(gemId: number): Attribute {
    return AttrModel.GetAttribute(Config.I.GetCfgItem(gemId)?.AttrId ?? 0);
  }

  gStoV(gemId: number, type: number): number {
    return this.gemAttr(gemId).attrs.find(({ attrType }) => attrType === type)?.value ?? 0;
  }

  gBtSt2(type: number, level: number): boolean {
    return rowsOf(Config.I.Cfg_EquipStone_Level_Data[type]).some((gem) => gem.Level > level && held(gem.Id) > 0);
  }

  isSocketOpen(part: number, socket: number): boolean {
    const piece = this.wornOn(part);
    return piece !== null && piece.cfg_Item.Reborn >= this.getSP2(socket);
  }

  canInlay(part: number): boolean {
    const gems = this.gStos(part);
    return SLOTS.some(
      (socket) =>
        this.isSocketOpen(part, socket) && this.gBtSt2(this.gemTypeOf(part), this.gemLevelOf(gems[socket - 1])),
    );
  }

  /** What one gem of the next level takes; a count of 0 at the last level. */
  gemRecipe(type: number, level: number): ItemCount {
    return String2Item(Config.I.Cfg_Stick_Data[this.getSId(type, level + 1)]?.NeedItem);
  }

  /** How often the gems of that level in the bag can be combined. */
  gemCombines(type: number, level: number): number {
    const { id, num } = this.gemRecipe(type, level);
    return num > 0 ? Math.floor(held(id) / num) : 0;
  }

  gBSFV(part: number, worn?: WornItems): number {
    return this.gStos(part, worn).reduce((sum, gemId) => sum + BagM.I.rules.getFvByIId(gemId), 0);
  }

  // Soul casting

  getZHlevel(soul: number, level: number) {
    return Config.I.Cfg_Equip_ZhuHun_Data[soul]?.[level];
  }

  getZHlevelS(soul: number) {
    return rowsOf(Config.I.Cfg_Equip_ZhuHun_Data[soul]);
  }

  getSuitInfoByMid(soul: number) {
    return rowsOf(RoleM.I.dicZhSuitInfo).filter(({ SuitID }) => this.getZHSuit(SuitID, soul));
  }

  getZHSuit(suitId: number, soul: number) {
    return Config.I.Cfg_Equip_ZhuHun_Suit_Data.find((row) => row.SuitId === suitId && row.MingHunID === soul);
  }

  /** A suit's attributes at its level; at the first while it is not active. */
  soulSuitAttr({ SuitId, AttrId }: { SuitId: number; AttrId: string }): Attribute {
    const level = Math.max(RoleM.I.dicZhSuitInfo[SuitId]?.Level ?? 0, 1);
    return AttrModel.GetAttribute(str2Array(AttrId)[level - 1]?.b ?? 0);
  }

  /** The level that casting a soul gives a part, and its cost; null at the top. Another soul starts over. */
  nextCast(part: number, soul: number): { level: number; cost: ItemCount } | null {
    const own = RoleM.I.dicZhLvInfo[part];
    const from = own?.MingHunID === soul ? own.Level : 0;
    const row = this.getZHlevel(soul, from);
    if (!row || !this.getZHlevel(soul, from + 1)) return null;
    return { level: from + 1, cost: { id: row.HunShiItemID, num: row.NeedHunShi } };
  }

  /** The souls whose next cast the bag pays for. One below the part's own is never suggested. */
  castableSouls(part: number): number[] {
    const lowest = RoleM.I.dicZhLvInfo[part]?.MingHunID ?? 1;
    return SOULS.filter((soul) => {
      const next = soul >= lowest && this.isWearPartEqp(part) && this.nextCast(part, soul);
      return next && canPay(next.cost);
    });
  }

  // Gilding

  gildingOf(part: number): number {
    return RoleM.I.EquipDuJins[part]?.DuJinLevel ?? 0;
  }

  getDjinCost(level: number) {
    return Config.I.Cfg_Equip_DuJin_Cost_Data.at(level);
  }

  getDjinAtt(part: number, level: number) {
    return Config.I.Cfg_Equip_DuJin_Attr_Data[`${part}_${level}`];
  }

  canGild(part: number): boolean {
    const cost = this.getDjinCost(this.gildingOf(part))?.CostItem;
    return this.isWearPartEqp(part) && !!cost && canPay(cost);
  }

  // Divine forge

  setSDLvinfo(record: EquipShenDuanInfo): void {
    this.divine[record.Part] = record;
  }

  /** Nothing before the part is activated. */
  sSDLvinfo(part: number): EquipShenDuanInfo | undefined {
    const record = this.divine[part] ?? RoleM.I.EquiShenDuan[part];
    return record && (record.Level > 0 || record.Grade > 0) ? record : undefined;
  }

  /** The records of all activated parts. */
  divineRecords(): Keyed<EquipShenDuanInfo> {
    return { ...RoleM.I.EquiShenDuan, ...this.divine };
  }

  divineOf(part: number): { Level: number; Grade: number } {
    return this.sSDLvinfo(part) ?? { Level: 0, Grade: 0 };
  }

  gSDMaxLv(): number {
    return setting('ShenDuanMaxLv');
  }

  gSDMaxGrade(): number {
    return setting('ShenDuanMaxGrade');
  }

  gSdLimitByDjLv(): number {
    return setting('ShenDuanDuJinLv');
  }

  isDivineOpen(part: number): boolean {
    return this.isWearPartEqp(part) && this.gildingOf(part) >= this.gSdLimitByDjLv();
  }

  /** Of the level if one is given, else of the grade if one is given, else of the part as a whole. */
  IsMax(part: number, level = 0, grade = 0): boolean {
    if (level) return level >= this.gSDMaxLv();
    if (grade) return grade >= this.gSDMaxGrade();
    const { Level, Grade } = this.divineOf(part);
    return Level >= this.gSDMaxLv() && Grade >= this.gSDMaxGrade();
  }

  gLvSDAttr(part: number, level: number) {
    return Config.I.Cfg_Equip_ShenDuanLv_AwardId[`${part}_${level}`];
  }

  private gradeRow(part: number, grade: number) {
    return Config.I.Cfg_Equip_ShenDuanGrade_Data[part]?.[grade];
  }

  getLvSDLimit(part: number, level: number): number {
    return this.gLvSDAttr(part, level)?.NeedGrade ?? 0;
  }

  getGradeSDLimit(part: number, grade: number): number {
    return this.gradeRow(part, grade)?.NeedLevel ?? 0;
  }

  getLvSDuanCost(part: number, level: number): string {
    return this.gLvSDAttr(part, level)?.Cost ?? '';
  }

  getGradeSDuanCost(part: number, grade: number): string {
    return this.gradeRow(part, grade)?.Cost ?? '';
  }

  gLvSDAttrId(part: number, level: number, base: boolean): number {
    return this.gLvSDAttr(part, level)?.[base ? 'BaseAttrId' : 'AttrId'] ?? 0;
  }

  gGradeSDAttrId(part: number, grade: number): number {
    return this.gradeRow(part, grade)?.AttrId ?? 0;
  }

  gSkillId(part: number, grade: number): number {
    return this.gradeRow(part, grade)?.SkillId ?? 0;
  }

  gSkilCur(part: number, grade: number): { par1: number; par2: number } {
    const row = this.gradeRow(part, grade);
    return { par1: row?.Par1 ?? 0, par2: row?.Par2 ?? 0 };
  }

  gskillParamType(skillId: number): { param1: number; param2: number } {
    const row = Config.I.Cfg_Equip_ShenDuanSkill_Data[skillId];
    return { param1: row?.Param1 ?? 0, param2: row?.Param2 ?? 0 };
  }

  /** Style 1 has the short name; style 2 is for dark grounds. */
  gSkillDesc(part: number, grade: number, style = 0) {
    const skilid = this.gSkillId(part, grade || 1);
    const { SkillName = '', SkillDesc = '', SkillIconID = 0 } = Config.I.getSkillInfoById(skilid) ?? {};
    const { par1, par2 } = this.gSkilCur(part, grade);
    const { param1, param2 } = this.gskillParamType(skilid);
    const color = style === 2 ? '#46FF69' : '#12A710';
    const skilldesc = SkillDesc.replaceAll('{W1}', strengthened(par1, param1, color)).replaceAll(
      '{W2}',
      strengthened(par2, param1 && param2, color),
    );
    return { skilid, skilname: `${style === 1 ? '' : '仙术'}【${SkillName}】`, skilldesc, skiicon: SkillIconID };
  }

  gXsSkillDesc(part: number, level: number, grade: number): string {
    const next = level === 0 || grade + 1 > this.gSDMaxGrade() ? '' : `${grade + 1}阶`;
    return `角色【${gPName(part)}】神锻${next}后可增强技能效果`;
  }

  /** A level or grade of 0 stands for the part's own, unless `exact`. Nothing for a level that the table lacks. */
  gSDAttr(part: number, level = 0, grade = 0, onlyFightValue = false, exact = false): DivineAttrs | undefined {
    const own = exact ? { Level: 0, Grade: 0 } : this.divineOf(part);
    const shown = {
      level: Math.min(level, this.gSDMaxLv()) || own.Level,
      grade: Math.min(grade, this.gSDMaxGrade()) || own.Grade,
    };
    const attrs = divineAttrs(this, part, shown.level, shown.grade);
    return attrs && onlyFightValue ? { ...attrs, attrs: [] } : attrs;
  }

  gSdShowLv(part: number, level = 0, grade = 0, exact = false): string {
    const own = this.divineOf(part);
    if (!exact && !this.isWearPartEqp(part)) return gPName(part);
    if (!exact && own.Level === 0) return `Lv${this.gildingOf(part)}`;
    const [shownLevel, shownGrade] = exact ? [level, grade] : [level || own.Level, grade || own.Grade];
    return `神锻${shownGrade}阶${shownLevel && shownLevel - LEVELS_PER_GRADE * shownGrade}级`;
  }

  gSDLvRed(part: number): boolean {
    const { Level, Grade } = this.divineOf(part);
    const mayRise = Level < this.gSDMaxLv() && Grade >= this.getLvSDLimit(part, Level + 1);
    return mayRise && this.isDivineOpen(part) && canPay(this.getLvSDuanCost(part, Level + 1));
  }

  gSDGradeRed(part: number): boolean {
    const { Level, Grade } = this.divineOf(part);
    const mayRise = Grade < this.gSDMaxGrade() && Level >= this.getGradeSDLimit(part, Grade + 1);
    return mayRise && this.isDivineOpen(part) && canPay(this.getGradeSDuanCost(part, Grade + 1));
  }
}
