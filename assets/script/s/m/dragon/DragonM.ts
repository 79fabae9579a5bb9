import { Config, rowsOf } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { Link } from '#m/mgr/Link';
import { MapMgr } from '#m/mgr/MapMgr';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { loadPrefab, maxTry } from '#m/ui/createUi';
import { ModBse } from '#m/ui/ModBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { Now, NowS } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import type { GrantedSkills } from '#s/com/item/v/skillRows';
import { ActM } from '#s/m/activy/ActM';
import { BagM, type HeldItem, held } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import type { ItemRow } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { gSSkillDrgn, skinList } from '#s/m/grade/gradeSkins';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { SkillM } from '#s/m/skill/SkillM';
import { openBig } from '#s/uts/openBig';
import type { S2CGetDragonXunBaoData, S2CSLGetData, SLData, SLMosaicInfo } from '#types/proto';
import {
  type DragonAttr,
  dragonAttr,
  getPyAttrData,
  getSkillBySL,
  getSkillUpTerm,
  getSLAttr,
  stepData,
} from './dragonAttrs';
import { DragonFn, DragonTab, NODES, SLOTS, SOUL_BAG_SIZE, SoulBagTab, WISH_ACT } from './ids';
import * as rules from './rules';
import * as souls from './souls';

const ADVENT = 'p/m/dragon/DragCm';
const DOMAIN_QUESTION = '使用【神秘的蛋蛋】来召唤神龙降临,是否前往神域获得？\n(神域升级神位可获得此道具)';
const NEEDS_EGG = '需要购买【神秘的蛋蛋】来召唤神龙';
const FEATURED = 6;
const NO_TIER = 99;
/** The `DetailType` of an item that unlocks a skin of the dragon. */
const DRAGON_SKIN_ITEM = 22;

/** The own dragon: its record, its souls and slots, its advent and its wish. */
export class DragonM extends ModBse {
  static readonly MaxNode = NODES;

  static get I(): DragonM {
    return single(DragonM);
  }

  static get MaxStar(): number {
    return Math.max(0, ...rowsOf(Config.I.Cfg_SL_Star_Data).map(({ Star }) => Star));
  }

  SLGetData: S2CSLGetData | null = null;
  xunbao_data: S2CGetDragonXunBaoData | null = null;
  /** Stars in one colour tier. */
  readonly levMaxStar = 11;
  /** The advent popup is open or on its way. */
  hasDragCm = false;
  /** Precious souls are picked for decomposing without a question. */
  selFJState = false;

  readonly getPyAttrData = getPyAttrData;
  readonly getSLAttr = getSLAttr;
  readonly getSkillBySL = getSkillBySL;
  readonly getSkillUpTerm = getSkillUpTerm;
  readonly gSortBagList = souls.gSortBagList;
  readonly gFenJSoulFromBag = souls.gFenJSoulFromBag;
  readonly gTunSSoulFromBag = souls.gTunSSoulFromBag;
  readonly gNewTunSSoulFromBag = souls.gNewTunSSoulFromBag;
  readonly gDrgInList = souls.gDrgInList;
  readonly gDrgInMap = souls.gDrgInMap;
  readonly gSoulMaxLevAndQua = souls.gSoulMaxLevAndQua;
  readonly drgSoulLockLimitTips = souls.drgSoulLockLimitTips;

  get record(): SLData | null {
    return this.SLGetData?.Data ?? null;
  }

  get isSummoned(): boolean {
    return Boolean(RoleM.I.d.SL_Open);
  }

  skillsOfItem({ DetailType, DetailId }: ItemRow): GrantedSkills | null {
    const skills = DetailType === DRAGON_SKIN_ITEM ? gSSkillDrgn(DetailId) : [];
    return skills.length ? { of: 'warGod', isWarrior: false, skills } : null;
  }

  // Cultivation and stars

  getCurrTableData() {
    return this.record && stepData(rules.currentStep(Config.I, this.record));
  }

  getNextTableData() {
    return this.record && stepData(rules.nextStep(Config.I, this.record));
  }

  /** For another player's dragon, hand in that player's skins too. */
  getDragonAttr(
    slData: rules.DragonRecord,
    skins: Parameters<typeof dragonAttr>[1] = skinList(FuncType.DrgTrain).filter(({ act }) => act),
  ): DragonAttr {
    return dragonAttr(slData, skins);
  }

  getCurrStarTableData() {
    return (this.record && rules.starRow(Config.I, this.record.Star, this.record.Node)) ?? null;
  }

  getNextStarTableData() {
    return (this.record && rules.starRow(Config.I, this.record.Star + 1, 0)) ?? null;
  }

  /** Whether the experience items held fill the level. */
  isCanOneKeyByPy(): boolean {
    const { record } = this;
    const step = record && rules.currentStep(Config.I, record);
    if (!step || this.isGradeFull) return false;
    const items = rowsOf(Config.I.Cfg_SL_LevItem_Data);
    return items.reduce((exp, { Id, Exp }) => exp + Exp * held(Id), record.LevExp) >= step.exp;
  }

  get isGradeFull(): boolean {
    return !!this.record && rules.isGradeFull(Config.I, this.record);
  }

  meetsRebirth(grade: rules.GradeRow): boolean {
    return rules.admitsTo(grade, RoleM.I.getReborn(), RoleM.I.getBreak());
  }

  canAdvance(): boolean {
    const next = this.record && rules.nextStep(Config.I, this.record)?.dat;
    return !!next && this.isGradeFull && this.meetsRebirth(next) && canPay(next.RankCostItem);
  }

  canLightUp(): boolean {
    const cost = this.record && rules.starCost(Config.I, this.record);
    return !!cost && canPay(cost);
  }

  // Souls

  hasSoulsLen(): number {
    return souls.allSouls().length;
  }

  bagGradMax(): number {
    return SOUL_BAG_SIZE;
  }

  isDrgbagFull(): boolean {
    return this.hasSoulsLen() >= this.bagGradMax();
  }

  drgbagFullTip(): void {
    MsgBox.Ask('<color=#8d5d2c>龙魂背包已满，是否处理？</c>', () => Views.DragOp.Show(SoulBagTab.decompose), {
      cross: true,
      yes: '分解',
    });
  }

  gNRewd(picked: readonly HeldItem[]) {
    return rules.decomposeYield(
      Config.I,
      picked.map(({ itemData }) => itemData),
    );
  }

  /** Counts by item id: just enough for the soul's next level, and never less than one. */
  gOneKeySelect(soul: HeldItem): Map<number, number> {
    const { Lev, Exp } = soul.itemData;
    const counts = new Map<number, number>();
    let lacking = Math.max(1, this.gUpLvNeedExp(Lev + 1, this.gGoalSoulQua(soul)) - Exp);
    for (const material of this.gNewTunSSoulFromBag()) {
      if (lacking <= 0) break;
      const id = material.itemData.IId;
      const each = souls.soulRow(material)?.OutExp || 1;
      const count = Math.min(held(id), Math.ceil(lacking / each));
      counts.set(id, count);
      lacking -= count * each;
    }
    return counts;
  }

  gSelectAllExp(food: readonly Parameters<typeof rules.foodValue>[1][]): number {
    return food.reduce((sum, each) => sum + rules.foodValue(Config.I, each), 0);
  }

  gGoalSoulQua(soul: HeldItem): string {
    return souls.soulRow(soul)?.LevelUpField ?? '';
  }

  gUpLvNeedExp(level: number, curve: string): number {
    return rules.levelPrice(Config.I, curve, level);
  }

  /** One above the level that the experience has reached. */
  gQuaLvByExp(curve: string, totalExp: number): number {
    return rules.levelAt(Config.I, curve, totalExp).level + 1;
  }

  gQualMaxLv(itemId: number): number {
    return rules.topLevel(Config.I, itemId);
  }

  /** The next level that adds or strengthens a random attribute; 0 when none follows. */
  gHaveDescLv(level: number): number {
    return rowsOf(Config.I.Cfg_SL_Soul_LevelUp_Data).find(({ Level, AddAttr }) => AddAttr && Level > level)?.Level ?? 0;
  }

  /** `level` is the soul's. */
  gSkillDesc(skillId: number, level: number): string {
    return SkillM.I.gDesc(skillId, rules.skillLevelAt(Config.I, level));
  }

  // Slots

  gDrgMosDat(): SLMosaicInfo[] {
    return this.record?.Mosaic ?? [];
  }

  gDrgSoulLimitType(pos: number): number {
    return Config.I.Cfg_SL_Soulkong[pos]?.LimitType ?? 0;
  }

  soulIn(pos: number): HeldItem | null {
    return BagM.I.getItemDataById(this.gDrgMosDat().find(({ Pos }) => Pos === pos)?.Id ?? '');
  }

  /** 0 for a soul that is not inlaid. */
  slotOf(soulId: string): number {
    return this.gDrgMosDat().find(({ Id }) => Id === soulId)?.Pos ?? 0;
  }

  isSlotOpen(pos: number): boolean {
    const { Id, Active } = this.gDrgMosDat().find(({ Pos }) => Pos === pos) ?? {};
    return Boolean(Id || Active) || this.drgSoulLockLimitTips(pos) === 0;
  }

  /** For each slot, whether it is open and the bag has something for it, or something better. */
  slotFlags(): boolean[] {
    const groups = this.gDrgInMap();
    return SLOTS.map((pos) => {
      const best = groups[this.gDrgSoulLimitType(pos)]?.[0];
      const inlaid = this.soulIn(pos);
      return !!best && this.isSlotOpen(pos) && (!inlaid || souls.isBetter(best, inlaid));
    });
  }

  // The advent

  /** Seconds. */
  getLastTime(): number {
    return this.isSummoned ? 0 : Math.max(0, RoleM.I.d.SL_Times - Now());
  }

  /** The countdown is over, and the dragon waits to be called down. */
  get isDue(): boolean {
    return !this.isSummoned && RoleM.I.d.SL_Times > 0 && this.getLastTime() === 0;
  }

  showAdvent(): void {
    if (this.hasDragCm) return;
    this.hasDragCm = true;
    const show = () => UIMgr.I.showPrefab(ADVENT, GmMgr.I.topUI);
    loadPrefab(ADVENT, maxTry, show, () => (this.hasDragCm = false));
  }

  /** The dragon's window, or the way to the dragon. */
  enter(tab = DragonTab.cultivation): void {
    if (!OpenLmtM.CalcLimit(DragonFn.dragon)) return;
    if (this.isSummoned) Views.Dragon.Show(tab);
    else this.leadToAdvent();
  }

  isCanOpenDrgGMn(showMsg = true): boolean {
    if (!OpenLmtM.CalcLimit(FuncType.DrgWsh, showMsg)) return false;
    if (this.isSummoned || !showMsg) return this.isSummoned;
    if (this.getLastTime() <= 0 || this.hasDragCm) MsgToast.Show(NEEDS_EGG);
    else if (MapMgr.I.canPop()) this.showAdvent();
    return false;
  }

  /** Without a dragon: to its advent or, once that has been shown, to the domain, where an egg is won. */
  leadToAdvent(): void {
    const isComing = MapMgr.I.canPop() || this.getLastTime() > 0;
    if (isComing && !this.hasDragCm) this.showAdvent();
    else ShenYM.I.enterShenYuWithFunc(DOMAIN_QUESTION, () => openBig(UI_PH.SYSW));
  }

  // The wish

  showDrgWsh(): void {
    if (!OpenLmtM.CalcLimit(FuncType.DrgWsh)) return;
    if (this.isCanOpenDrgGMn(false)) Views.DrgWsh.Show();
    else this.leadToAdvent();
  }

  showCoinShop(): void {
    const id = this.wishCoin;
    const items = [0, 1].map((index) => ({ id, coin_type: this.getDrgWshGoldTypeByIndex(index), text: '购买' }));
    Views.DrgMBy.Show({ items, act_id: WISH_ACT });
  }

  exchangeLinkto(): void {
    Link.I.To(DragonFn.exchange);
  }

  get wishCoin(): number {
    return Config.I.Cfg_ActXunBao[WISH_ACT]?.OneTimeItemId ?? 0;
  }

  get isHotTime(): boolean {
    return this.getDragonHotStartTime() <= NowS() && NowS() < this.getDragonHotEndTime();
  }

  canWish(): boolean {
    return (this.xunbao_data?.FreeTimes ?? 0) > 0 || held(this.wishCoin) > 0;
  }

  getDragonHotStartTime(): number {
    return this.xunbao_data?.HotStartTime ?? 0;
  }

  getDragonHotEndTime(): number {
    return this.xunbao_data?.HotEndTime ?? 0;
  }

  setXunBaoData(reply: S2CGetDragonXunBaoData): void {
    this.xunbao_data = reply;
    E.I.onE(EId.On_DrgWshData);
  }

  setDrgWshHotState(state: number): void {
    if (this.xunbao_data) this.xunbao_data.HotState = state;
    E.I.onE(EId.On_DrgWsh_UpdateState);
  }

  getDrgWshShowItems(): number[] {
    const day = ActM.I().getActUnionStartDay(WISH_ACT);
    return rowsOf(Config.I.Cfg_ActXunBaoDragon)
      .filter(({ PrizeType, MinDay, MaxDay }) => PrizeType === 0 && MaxDay > 0 && MinDay <= day && day <= MaxDay)
      .sort((a, b) => a.SortId - b.SortId)
      .slice(0, FEATURED)
      .map(({ ItemId }) => ItemId);
  }

  getDrgWshGoldTypeByIndex(index: number): number {
    return Config.I._Cfg_DragonBuy_Types[index] ?? 0;
  }

  coinsBoughtWith(currency: number): number {
    const { Coin1BuyTimes = 0, Coin2BuyTimes = 0 } = this.xunbao_data ?? {};
    return currency === this.getDrgWshGoldTypeByIndex(0) ? Coin1BuyTimes : Coin2BuyTimes;
  }

  /** In tenths; 99 when neither currency buys any more. */
  getDrgWshMinZheKou(): number {
    const discounts = [0, 1].map((index) => {
      const currency = this.getDrgWshGoldTypeByIndex(index);
      const tier = rules.tierOf(Config.I, currency, this.coinsBoughtWith(currency));
      return tier ? tier.Discount || rules.FULL_PRICE : NO_TIER;
    });
    return Math.min(...discounts);
  }
}
