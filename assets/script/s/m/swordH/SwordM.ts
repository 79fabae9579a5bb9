import { Config, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { type ItemCount, numbersOf } from '#m/uts/itemTexts';
import { percentFormat } from '#m/uts/placeholders';
import { single } from '#m/uts/single';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { CommonNet } from '#s/com/CommonNet';
import { isUnasked } from '#s/com/unasked';
import { BagM, type HeldItem } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import { FuncType } from '#s/m/grade/FuncType';
import type { S2CAttrInfo } from '#types/proto';
import { Formations } from './Formations';
import { CATALOGUE_FLOOR, RARE_QUESTION, REPORT, SYNTHESIS_FLOOR } from './ids';
import * as rows from './rows';
import * as rules from './rules';
import { costsIn, inherited, levelOf } from './soulCosts';

/** The functions of the window's tabs. */
export const SWORD_TABS = [FuncType.SwordH, FuncType.SwdHHC, FuncType.SwrdTL, FuncType.SwrdJZ];

/** The role's sword souls: one door to their tables, and to the rules applied to the role's own records. */
export class SwordM extends ModBse {
  static get I(): SwordM {
    return single(SwordM);
  }

  serverJHAttrs: Attribute[] = [];
  serverTLAttrs: Attribute[] = [];
  serverSwordSoulFV = 0;
  serverTuluFV = 0;
  readonly jz = new Formations();

  readonly owner: rules.SoulOwner = {
    record: () => RoleM.I.getSwordSoul(),
    souls: () => Object.values(BagM.I.getEquipedSwordSoul()),
    floor: () => RoleM.I.d.SwordSoulTowerStageMax,
    gearValue: () =>
      rowsOf(BagM.I.getEquipedDataByType(FuncType.RoleEquip)).reduce((sum, piece) => sum + piece.BaseFightValue, 0),
  };

  readonly getSwordSoulAttr = rows.getSwordSoulAttr;
  readonly getSoulLevelUpCost = rows.getSoulLevelUpCost;
  readonly getLimitFloorShowDescById = rows.getLimitFloorShowDescById;
  readonly getNextLimitFloor = rows.getNextLimitFloor;
  readonly getHeCheng = rows.getHeCheng;
  readonly getMaxStar = rows.getMaxStar;
  readonly isCoreCell = rows.isCoreCell;
  readonly isJingShi = rows.isJingShi;
  readonly isBestSoulItem = rows.isBestSoulItem;
  readonly isTlFullById = rows.isTlFullById;

  readonly soulIn = rules.soulIn.bind(null, this.owner);
  readonly isInlaid = rules.isInlaid.bind(null, this.owner);
  readonly getEquipSouls = rules.getEquipSouls.bind(null, this.owner);
  readonly getUnEquipSouls = rules.getUnEquipSouls.bind(null, this.owner);
  readonly isUnlockById = rules.isUnlockById.bind(null, this.owner);
  readonly isSameInfo = rules.isSameInfo.bind(null, this.owner);
  readonly getAllSortSouls = rules.getAllSortSouls.bind(null, this.owner);
  readonly recipeSouls = rules.recipeSouls.bind(null, this.owner);
  readonly getNextLimitOpenCellid = rules.getNextLimitOpenCellid.bind(null, this.owner);
  readonly getNextOpenSoulDesc = rules.getNextOpenSoulDesc.bind(null, this.owner);
  readonly getSwordSoulGuaJiAttrs = rules.getSwordSoulGuaJiAttrs.bind(null, this.owner);
  readonly getTuluGuaJiAttrs = rules.getTuluGuaJiAttrs.bind(null, this.owner);
  readonly getTlLevelId = rules.getTlLevelId.bind(null, this.owner);
  readonly getTlStrengthLv = rules.getTlStrengthLv.bind(null, this.owner);
  readonly getTlsByLevelId = rules.getTlsByLevelId.bind(null, this.owner);
  readonly getTlAttr = rules.getTlAttr.bind(null, this.owner);
  readonly catalogueIds = rules.catalogueIds.bind(null, this.owner);

  override init(): void {
    this.addE(EId.On_S2CAttrInfo, this.onGetAttr);
  }

  showSwordSoulMain(functionId: number = FuncType.SwordH): boolean {
    const tab = SWORD_TABS.indexOf(functionId);
    if (!OpenLmtM.CalcLimit(FuncType.SwordSoul) || tab < 0 || !this.mayEnter(functionId, '双属性剑魂解锁后开启'))
      return false;
    Views.SwrdHM.Show(tab);
    return true;
  }

  /** Tells the player why not. */
  mayEnter(functionId: number, noCatalogue: string): boolean {
    if (!OpenLmtM.CalcLimit(functionId)) return false;
    if (this.hasFloorFor(functionId)) return true;
    MsgToast.Show(functionId === FuncType.SwdHHC ? '剑魂塔通关30层后开启合成' : noCatalogue);
    return false;
  }

  hasFloorFor(functionId: number): boolean {
    if (functionId === FuncType.SwrdTL) return this.isUnLockDoubleInfoSoul();
    return functionId !== FuncType.SwdHHC || this.owner.floor() >= SYNTHESIS_FLOOR;
  }

  isUnLockDoubleInfoSoul(): boolean {
    return this.owner.floor() >= CATALOGUE_FLOOR;
  }

  getLimitOpen(cellId: number, toast = false): boolean {
    const floor = rows.getNextLimitFloor(cellId);
    const isOpen = this.owner.floor() >= floor;
    if (!isOpen && toast) MsgToast.Show(percentFormat('通关剑魂塔第%d关解锁镶嵌位%d', floor, cellId));
    return isOpen;
  }

  updateAttrInfo(): void {
    CommonNet.I.gAttrInfo([REPORT.souls]);
  }

  onGetAttr({ Key, ServerAttrs }: S2CAttrInfo): void {
    if (Key[0] !== REPORT.souls) return;
    const part = (ofCatalogue: boolean): [Attribute[], number] => {
      const entries = ServerAttrs.filter((entry) => entry.Key.includes(REPORT.catalogue) === ofCatalogue);
      return [
        entries.map(({ Attrs }) => AttrModel.I.SetAttribute(Attrs)),
        entries.reduce((sum, { FV }) => sum + FV, 0),
      ];
    };
    [this.serverJHAttrs, this.serverSwordSoulFV] = part(false);
    [this.serverTLAttrs, this.serverTuluFV] = part(true);
    E.I.onE(EId.On_SwordSoul_GetAttr);
  }

  /** Whether the soul could go into the slot now. */
  fits(soul: HeldItem, cellId: number): boolean {
    const isFree = !this.isSameInfo(soul.itemData.Id) || this.isBestSoulItem(soul, this.soulIn(cellId));
    const coreType = rows.soulRow(soul.cfg_Item.Id)?.CoreType;
    return coreType === (this.isCoreCell(cellId) ? cellId : 0) && isFree && this.isUnlockById(soul.cfg_Item.Id);
  }

  /** A spare soul would fill the slot, or beat the one of its kind that is there. */
  isNeedChange(cellId: number): boolean {
    const current = this.soulIn(cellId);
    const waits = (soul: HeldItem) => (!current || this.isBestSoulItem(soul, current)) && this.fits(soul, cellId);
    return this.getLimitOpen(cellId) && this.getUnEquipSouls().some(waits);
  }

  canLevelUp(cellId: number): boolean {
    const soul = this.soulIn(cellId)?.itemData;
    const [cost] = soul ? this.getSoulLevelUpCost(soul.IId, levelOf(soul)) : [];
    return canPay(cost);
  }

  getBagJingShi(): HeldItem[] {
    return rowsOf(Config.I.Cfg_SwordSoul_JingShi_Data).flatMap(({ Id }) => BagM.I.getItemDataByIId(Id));
  }

  getJingShiResolveItem(itemId: number, count: number): ItemCount[] {
    return costsIn(Config.I.Cfg_SwordSoul_JingShi_Data[itemId]?.Resolve, count);
  }

  /** Whether the player chose not to be asked about rare souls again. */
  getConfirmSplitRed(): boolean {
    return isUnasked(RARE_QUESTION);
  }

  getSoulMaxNum(): number {
    return Config.I.Cfg_Config_SwordSoul.MaxNum;
  }

  getItemSources(): number[] {
    return numbersOf(Config.I.Cfg_Config_SwordSoul.ItemSource);
  }

  getServerSwordSoulAttrs(): Attribute[] {
    return this.serverJHAttrs;
  }

  getServerTuluAttrs(): Attribute[] {
    return this.serverTLAttrs;
  }

  getTlLevelByTlId(stepId: number): number {
    return rows.stepRow(stepId)?.Level ?? 0;
  }

  getTlStarByTlId(stepId: number): number {
    return rows.stepRow(stepId)?.Star ?? 0;
  }

  getResolveQuality(): number[] {
    return this.owner.record()?.ResolveQuality ?? [];
  }

  getAutoResolve(): boolean {
    return this.owner.record()?.AutoResolve ?? false;
  }

  isRedQuality(quality: number): boolean {
    return quality >= Config.I.Cfg_Config_SwordSoul.RareQuality;
  }

  hasResolveWork(): boolean {
    const qualities = this.getResolveQuality();
    return (
      this.getBagJingShi().length > 0 ||
      this.getUnEquipSouls().some(({ cfg_Item }) => qualities.includes(cfg_Item.Quality))
    );
  }

  getCanSynthById(soulId: number): boolean {
    const row = Config.I.Cfg_SwordSoul_HeCheng_Data[soulId];
    if (!row || !this.isUnlockById(soulId) || this.recipeSouls(soulId).some(({ soul }) => !soul)) return false;
    return canPay(row.Qualit);
  }

  /** The level at which the soul would come out of its recipe now. */
  getSyncLev(soulId: number): number {
    return inherited(
      Config.I,
      soulId,
      this.recipeSouls(soulId).flatMap(({ soul }) => soul?.itemData ?? []),
    ).level;
  }

  spareCount(soulId: number): number {
    return this.getUnEquipSouls().filter(({ cfg_Item }) => cfg_Item.Id === soulId).length;
  }

  canStarUp(soulId: number): boolean {
    const step = this.getTlLevelId(soulId);
    const need = rows.stepRow(step)?.NeedItem;
    return !!need && !this.isTlFullById(step) && this.spareCount(soulId) >= need;
  }

  canRaiseMaster(): boolean {
    const next = Config.I.Cfg_SwordSoul_Strength_Data[this.getTlStrengthLv() + 1];
    return !!next && this.getTlsByLevelId(next.LevelIdLimit).length >= next.NumLimit;
  }
}
