import { type Getters, TableStore } from '#m/cfg/TableStore';
import { rowsOf } from '#m/cfg/table';
import { type Tables, tables } from '#m/cfg/tables/index';
import { getTaskKey } from '#m/cfg/tables/task';
import { String2Items } from '#m/uts/itemTexts';
import { StringFormatArray } from '#m/uts/placeholders';
import { lasting } from '#m/uts/single';
import { type Descriptor, initProto, type Protocol } from '#types/proto';

export { S_Attr_Beast, S_Cfg_Attr_Monster, S_Cfg_Attribute } from '#m/cfg/attrRows';
export { type Keyed, rowsOf } from '#m/cfg/table';
export { Cfg_PetA } from '#m/cfg/tables/companion';
export type { Row } from '#m/cfg/tables/index';
export { Cfg_VIP2 } from '#m/cfg/tables/role';
export { Cfg_Task } from '#m/cfg/tables/task';

type Key = number | string;

export type Cfg_GodClub_Reward = Record<string, Key>;

/** An item and a count. */
export class _ItemInfo {
  itemId = 0;
  itemCount = 0;
}

/** How often something may be done, and what more costs. Empty for a limit that has no row. */
export interface Cfg_LimitTmsData {
  freeT?: number;
  /** Times gained per purchase. */
  buyAddT?: number;
  coinId?: number;
  price?: number;
  addPrice?: number;
  vipBuyT?: number;
  vipFreeT?: number;
}

const StoreWithGetters = TableStore as new (declarations: Tables) => TableStore & Getters<Tables>;

/** The configuration tables, one lazy getter each (declared in `tables/`), and the lookups that features share. */
export class Config extends StoreWithGetters {
  static get I(): Config {
    return lasting(Config);
  }

  protocol: Protocol | undefined;

  constructor() {
    super(tables);
  }

  initProto(descriptor: Descriptor): void {
    this.protocol = initProto(descriptor);
  }

  get root(): Protocol['root'] | undefined {
    return this.protocol?.root;
  }

  get msgIds(): Protocol['msgIds'] {
    return this.protocol?.msgIds ?? {};
  }

  readonly String2Items = String2Items;

  // Texts

  /** The client message of that id with "{0}", "{1}" ... filled; empty when there is none. */
  getMsgC(id: Key, ...values: unknown[]): string {
    return StringFormatArray(this.Cfg_ClientMsg_Data[id]?.MSG ?? '', values);
  }

  getMsgS(id: Key): string {
    return this.Cfg_Msg_Data[id]?.MSG ?? '';
  }

  getZszzHelp(id: Key): string {
    return this.getMsgC(id);
  }

  // Single rows

  GetCfgItem(itemId: Key) {
    return this.Cfg_Item_Data[itemId];
  }

  GetCfgItemName(itemId: Key): string {
    return this.GetCfgItem(itemId)?.Name ?? '';
  }

  GetPetInfoById(petId: Key) {
    return this.Cfg_Pet2_D[petId];
  }

  GetPetAInfoById(fairyId: Key) {
    return this.Cfg_PetA_ById[fairyId];
  }

  getPetAttrById(attrId: Key) {
    return this.Cfg_Attr_Pet_Data[attrId];
  }

  getPetEvolution(petId: Key) {
    return this.Cfg_PetEvolution[petId];
  }

  getEvolutionByToPetId(petId: number) {
    return rowsOf(this.Cfg_PetEvolution).find((row) => row.ToPetId === petId);
  }

  /** The refining tiers that a piece can reach. */
  getMaxSteelById(itemId: Key): number {
    return this.Cfg_EquipReborn_Data[this.GetCfgItem(itemId)?.Reborn ?? 0]?.MaxSteel ?? 0;
  }

  getSkillInfoById(skillId: Key) {
    return this.Cfg_Skill_Data[skillId];
  }

  /** 0 when no bond owns the skill. */
  gHeroBondIdBySkilId(godSkillId: number): number {
    const weapon = rowsOf(this.Cfg_HeroWeaponList).find((row) => row.SkillID === godSkillId);
    return weapon?.BoundId ?? rowsOf(this.Cfg_HeroGroupSkill).find((row) => row.SkillId === godSkillId)?.BondId ?? 0;
  }

  getJobInfoById(roleId: number) {
    return this.Cfg_Job_Data.find((row) => row.RoleID === roleId);
  }

  getCfgMonster(monsterId: Key) {
    return this.Cfg_Monster_Data[monsterId];
  }

  getCfgDrop(dropId: Key) {
    return this.Cfg_Drop_Data[dropId] ?? [];
  }

  getRebornCfg(rebirth: Key, stage: Key) {
    return this._Cfg_Reborn[rebirth]?.[stage];
  }

  getDrugId(type: Key, level: Key) {
    return this._Cfg_Drug[type]?.[level];
  }

  getClientFunByPos2(position: Key) {
    return this.Cfg_Client_Func_Pos2[position] ?? [];
  }

  getScetLevelInfo() {
    return rowsOf(this.Cfg_SectLevel_Data);
  }

  getSectDefInfoByLevel(level: Key) {
    return this.Cfg_SectLevel_Data[level];
  }

  getFamLevelInfo() {
    return rowsOf(this.Cfg_Family_Level_Data);
  }

  getFamRightInfo() {
    return this.Cfg_Family_Right_Data;
  }

  GetShopCityGoodsbyItemId(itemId: Key) {
    return this.Cfg_ShopCity_ByItem[itemId] ?? [];
  }

  GetShopMallByItemId(itemId: Key) {
    return this.Cfg_ShopCity_ByItem[itemId]?.[0];
  }

  GetShopMallGoodsbyType(shopType: Key) {
    return this.Cfg_ShopCity_ByType[shopType];
  }

  GetCfgSeekingDragonPos(positionId: Key) {
    return this.Cfg_SeekingDragonPos_Data[positionId];
  }

  GetSDEventById(eventId: Key) {
    return this.Cfg_SeekingDragonEvent_Data[eventId];
  }

  // Fights

  getFightSceneReport(sceneType: Key) {
    const { FightReportWin = 0, FightReportFail = 0, FightReportSweep = 0 } = this.fightScene(sceneType) ?? {};
    return { FightReportWin, FightReportFail, FightReportSweep };
  }

  getFightSceneRankId(sceneType: Key): number {
    return this.fightScene(sceneType)?.RankId ?? 0;
  }

  private fightScene(sceneType: Key) {
    return rowsOf(this.Cfg_FightScene_Data).find((row) => row.FBType === String(sceneType));
  }

  // Tasks

  readonly getTaskKey = getTaskKey;

  /** Builds the task index now, so that the first task message does not pay for it. */
  initTask(): void {
    void this.Cfg_AllTask_Data;
  }

  getRebornTask(rebirth: Key, stage: Key) {
    return this._Cfg_RebornTask[rebirth]?.[stage];
  }

  // Limits

  getLimitTms(limitId: Key, vipLevel = 0): Cfg_LimitTmsData {
    const row = this.Cfg_LimitTimes_Data[limitId];
    if (!row) return {};
    const forVip = (list: string) => Number.parseInt(list.split('|')[vipLevel - 1], 10) || 0;
    return {
      freeT: row.MaxTimes,
      buyAddT: row.BuyValue,
      coinId: row.Coin_Type,
      price: row.Coin,
      addPrice: row.Coin_Add,
      vipBuyT: forVip(row.VipBuyTimes),
      vipFreeT: forVip(row.VipFreeTimes),
    };
  }

  /** The currency and price of a purchase; the first has the number 1. */
  getBuyTmsCfg(limitId: Key, purchase: number): { itemType: number; itemNum: number } {
    const limit = this.Cfg_LimitTimes_Data[limitId];
    const priced = limit?.LimitId && limit.CoinId && purchase > 0;
    const price = priced ? this.Cfg_LimitTimesCoin_Data[limit.CoinId]?.[purchase] : undefined;
    return { itemType: price?.Coin_Type ?? 0, itemNum: price?.Coin_Num ?? 0 };
  }

  // Activities

  /** Chooses by day when every row of the group has a range of days, else by world level. */
  getActRwdByGroupId(groupId: Key, worldLevel: number, day: number) {
    const rows = [...(this.Cfg_ActRewardGroup[groupId] ?? [])];
    if (rows.every((row) => row.MinDay > 0 && row.MaxDay > 0)) {
      return rows.sort((a, b) => a.MaxDay - b.MinDay).find((row) => row.MinDay <= day && day <= row.MaxDay);
    }
    rows.sort((a, b) => a.MaxLevel - b.MaxLevel);
    return rows.find((row) => row.MinLevel <= worldLevel && worldLevel <= row.MaxLevel);
  }

  getMpDataByActId(actId: Key, appId: Key, channelId: Key) {
    return this.Cfg_MpFocus_Data.find(offeredOn(actId, appId, channelId));
  }

  getYJFKByActId(actId: Key, appId: Key, channelId: Key) {
    return this.Cfg_YiJianFanKui_Data.find(offeredOn(actId, appId, channelId));
  }

  getBdsjByActId(actId: Key, appId: Key, channelId: Key) {
    return this.Cfg_BindPhone_Data.find(offeredOn(actId, appId, channelId));
  }
}

/** Compares as texts: the ids of app and channel come from the page's address. */
function offeredOn(...ids: Key[]) {
  return (row: { ActId: Key; App_id: Key; Channel_id: Key }) =>
    [row.ActId, row.App_id, row.Channel_id].join() === ids.join();
}
