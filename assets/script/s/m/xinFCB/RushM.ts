import { Node } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { dateFormat } from '#m/uts/calendar';
import { gEnoughColor } from '#m/uts/colors';
import { String2Items } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { WorldStrFormat } from '#m/uts/texts';
import { inGreen } from '#m/uts/tints';
import { type ActGoods, GoodsState } from '#s/com/giftPk/ActGoods';
import { GiftPkM } from '#s/com/giftPk/GiftPkM';
import { ActM } from '#s/m/activy/ActM';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { groupItems, placesUpTo, tierOf, tiersOf, UNRANKED, VACANT } from '#s/m/activy/rankPrizes';
import { canPay } from '#s/m/bag/costs';
import { RId } from '#s/m/redDot/RId';
import {
  Msg,
  type S2CActRankEnd,
  type S2CActShopBuy,
  type S2CGetActRankData,
  type S2CGetActRankEndData,
  type S2CTabGearPrizeState,
  type SimpleRank,
} from '#types/proto';
import { ACTRankType, CATEGORIES } from './kinds';
import { RushChase } from './RushChase';
import type { ChaseAnswer, RushGearItem, RushListItem, RushRankData } from './records';
import { fightValueOf, leaderFigure, prizeFigure, type Showcase } from './showcase';

export { ACTRankParam, ACTRankType } from './kinds';

type Slot = Row<'Cfg_ActTurntabItem'>;

const PLACES = { podium: 3, short: 4, usual: 20, long: 50, atTheEnd: 10 };
const GOODS_WEIGHT = { [GoodsState.Buyable]: 10, [GoodsState.Locked]: 0, [GoodsState.SoldOut]: -10 };
/** By rush: the badge of the line that it measures. */
const LINE_BADGES: Partial<Record<number, number>> = {
  51001: RId.G_Horse,
  51101: RId.G_Weapon,
  51201: RId.PETA_LevelUp_Label,
  51301: RId.G_Wing,
  51401: RId.G_Mars_Icon,
  51501: RId.G_Mars_MainHorseLabel,
  51601: RId.G_Precious,
  51701: RId.PET2,
  51801: RId.G_Mars_GodClassLabel,
  51901: RId.G_Fairy_ClassLabel,
};

const USUAL_STEP = 1000;

const nameOf = ({ World, Name }: SimpleRank) => WorldStrFormat(World) + Name;
const settingsOf = (actId: number) => Config.I.Cfg_ActRank_Data[actId];

/** The ranking rushes: their rankings and prizes, their goods, and their turntables. */
export class RushM extends ModBse {
  static get I(): RushM {
    return single(RushM);
  }

  readonly map_fonts = new Map(CATEGORIES.map(([key, ...names]) => [key, names]));
  readonly actMap = new Map(CATEGORIES.map(([key], index) => [key, index]));
  /** The last replies, by activity id. */
  readonly rData = new Map<number, S2CGetActRankData>();
  readonly gears = new Map<number, S2CTabGearPrizeState>();
  /** The activity whose shop list was asked for last. */
  offerActId = 0;
  bigPriceOpen = false;

  private readonly chase = new RushChase();

  /** Draws show their result at once. */
  get jumpAniState(): boolean {
    return Boolean(RoleM.I.d.XunBao_Jump);
  }

  // Rankings

  /** The short form is the podium, and a fourth entry that stands for the last place. */
  gRank3(actId: number, short = true): RushRankData[] {
    const reply = this.rData.get(actId);
    if (!reply) return [];
    const count = short ? PLACES.short : settingsOf(actId)?.RankAll || PLACES.usual;
    const places = placesUpTo(count).map((place) => this.placeOf(reply, place));
    // Below the podium stands the last place, which tells what it takes to be listed.
    if (short) places[PLACES.short - 1] = this.placeOf(reply, Math.max(reply.SimpleDataRank.length, PLACES.short));
    this.setBasicsAbility(actId);
    return places;
  }

  /** The places below the podium. */
  gRank4(actId: number): RushListItem[] {
    const entries = this.rData.get(actId)?.SimpleDataRank;
    if (!entries) return [];
    const count = settingsOf(actId) ? Math.max(this.longListLength(actId), entries.length) : PLACES.long;
    const lines = placesUpTo(count).map((place) => {
      const entry = entries[place - 1];
      return entry ? { r: entry.R, n: nameOf(entry), fv: entry.SortValue } : { r: place, n: VACANT, fv: 0 };
    });
    return lines.filter(({ r }) => r > PLACES.podium);
  }

  longListLength(actId: number): number {
    return settingsOf(actId)?.RankAll || PLACES.long;
  }

  /** The player's place and value, and the value that the ranking asks for. */
  gBaseInf(actId: number): { r: number; fv: number; limit: number } {
    const own = this.rData.get(actId)?.MyData;
    return { r: own?.R ?? 0, fv: own?.SortValue ?? 0, limit: settingsOf(actId)?.RankCond ?? 0 };
  }

  gRType(actId: number): { param: number; type: ACTRankType } {
    return { param: settingsOf(actId)?.Param ?? 0, type: settingsOf(actId)?.Type || ACTRankType.UPCB };
  }

  /** The category's picture (variant 2: its second), the name of the ranked value, and the category's name. */
  gBType(actId: number, variant = 1): { p: string; s: string; t: string } {
    const { param, type } = this.gRType(actId);
    const [first = '', second = '', t = ''] = this.map_fonts.get(param) ?? [];
    const picture = variant === 2 ? second : first;
    const unit = type === ACTRankType.UPCB ? '战力' : type === ACTRankType.ZDCB ? '值' : '积分';
    return { p: picture && `i/m/xinFCB/${picture}`, s: t + unit, t };
  }

  readonly gPrize = tierOf;
  readonly gItemsByWdLevel = groupItems;

  gEndTime(actId: number): number {
    return ActM.I().getAcvitityData(actId).EndTime;
  }

  gJFTipsData(actId: number): { ItemId: number; AddScore: number }[] {
    return String2Items(settingsOf(actId)?.ScoreItems).map(({ id, num }) => ({ ItemId: id, AddScore: num }));
  }

  getTomoAct(actId: number): string {
    return settingsOf(actId)?.NextName ?? '';
  }

  gActRd(actId: number): number | undefined {
    return LINE_BADGES[actId];
  }

  sEndDat({ ActEndTime, ActName, MyData, SimpleDataRank }: S2CActRankEnd): void {
    this.sEndDat2({ ActEndTime, ActName, MyRank: MyData?.R ?? 0, SettleRank10: SimpleDataRank });
  }

  sEndDat2({ ActEndTime, ActName, MyRank, SettleRank10 }: Omit<S2CGetActRankEndData, 'Tag'>): void {
    const list = placesUpTo(Math.max(SettleRank10.length, PLACES.atTheEnd)).map((r) => {
      const entry = SettleRank10.find(({ R }) => R === r);
      return { r, n: entry ? nameOf(entry) : VACANT };
    });
    const rank = MyRank >= 1 && MyRank <= PLACES.long ? String(MyRank) : UNRANKED;
    E.I.onE(EId.On_ActRushEnd, { name: dateFormat(ActEndTime, 'Y年m月d日') + ActName, rank, list });
  }

  // The chase bubble and the first place's showcase

  setBasicsAbility(actId: number, place = this.gBaseInf(actId).r): void {
    this.chase.setTiers(tiersOf(actId), place);
  }

  getBasicsAbilityData() {
    return this.chase._BasicsAbilityData;
  }

  /** The gain after which the bubble returns. */
  getBasicsAbility(actId: number): number {
    return settingsOf(actId)?.BubbleStep || USUAL_STEP;
  }

  checkQPAction(actId: number, value: number): ChaseAnswer {
    const { SimpleDataRank: entries = [], MyData } = this.rData.get(actId) ?? {};
    const { r: place, limit: threshold } = this.gBaseInf(actId);
    const terms = { threshold, rankType: settingsOf(actId)?.RankType ?? 0, step: this.getBasicsAbility(actId) };
    // Another ranking may have been drawn since.
    this.setBasicsAbility(actId);
    return this.chase.check({ actId, entries, ownId: MyData?.Id ?? 0, place, ...terms }, value);
  }

  /** The leader in person; the first prize where it is `small`, or nobody leads. */
  getCurRkShowRole({ bPrize, role }: RushRankData, actId: number, scale: number, small = false): Showcase {
    const itemId = String2Items(bPrize)[0]?.id ?? 0;
    if (!Config.I.GetCfgItem(itemId)) return new Node();
    if (role && !small) return leaderFigure(role, scale);
    return Object.assign(this.getRolePosByActid(itemId, scale, actId, small), { _fightVal: fightValueOf(itemId) });
  }

  getRolePosByActid(itemId: number, scale: number, actId: number, small: boolean): Node {
    return prizeFigure(itemId, scale, this.gRType(actId).param, small);
  }

  // Goods and tasks

  /** There is one store of shop lists, which a purchase keeps up to date. */
  get actShopList() {
    return GiftPkM.I.actShopList;
  }

  gGoods(actId: number): ActGoods[] {
    const key = ({ state, sort }: ActGoods) => GOODS_WEIGHT[state] - sort;
    return GiftPkM.I.gGoods(actId).sort((a, b) => key(b) - key(a));
  }

  /** The special offers of the shop list that was asked for last. */
  get showActShopList(): (ActGoods & { payTotal: number; payCount: number })[] {
    return this.gGoods(this.offerActId).map((goods) => ({ ...goods, payTotal: goods.tTimes, payCount: goods.bTimes }));
  }

  sShopBuyedUp(purchase: S2CActShopBuy): void {
    GiftPkM.I.cShopDat(purchase);
  }

  gTaskInf(actId: number) {
    return CountActTaskN.I.GetTaskByActId(actId);
  }

  // The turntable

  getTurntabList(actId: number): Slot[] {
    return Config.I.Cfg_ActTurntabItem.filter(({ ActId }) => ActId === actId).sort((a, b) => a.SortId - b.SortId);
  }

  get TurnTabMap(): Map<number, Slot> {
    return new Map(Config.I.Cfg_ActTurntabItem.map((slot) => [slot.Id, slot]));
  }

  getPriceNumb(slotId: number): Slot | undefined {
    return Config.I.Cfg_ActTurntabItem.find(({ Id }) => Id === slotId);
  }

  getDBCfgData(actId: number): Row<'Cfg_ActTurntab'> | undefined {
    return Config.I.Cfg_ActTurntab[actId];
  }

  checkPayState(itemId: number, count: number): boolean {
    return canPay({ id: itemId, num: count });
  }

  getPayLabColor(itemId: number, count: number) {
    return gEnoughColor(this.checkPayState(itemId, count));
  }

  getTabIntegralList(actId: number) {
    return this.gears.get(actId)?.Gears ?? [];
  }

  getSelfIntegral(actId: number): number {
    return this.gears.get(actId)?.Integral ?? 0;
  }

  /** Claimable, below their score, claimed. */
  getTabGearLiWithId(actId: number): RushGearItem[] {
    const score = this.getSelfIntegral(actId);
    const items = this.getTabIntegralList(actId).map(({ Id, Integral, Prize, status }) => {
      const colour = score >= Integral ? '#12a710' : '#ff4242';
      const tit = `积分达到${inGreen(Integral)}可领取（<color=${colour}>${score}/${Integral}</c>）`;
      return { id: Id, tit, ItemList: Prize.split('|'), status };
    });
    return items.sort((a, b) => a.status - b.status || a.id - b.id);
  }

  private placeOf({ ActId, SimpleDataRank, FullDataRank }: S2CGetActRankData, place: number): RushRankData {
    const entry = SimpleDataRank.find(({ R }) => R === place) ?? new Msg.SimpleRank();
    const full = place === 1 && FullDataRank[0]?.R === 1 ? FullDataRank[0] : null;
    const role = full && RoleM.I.GetUser(full);
    if (role) role.d.Show_PetId1 = full?.Pet?.IId ?? 0;
    const tier = tierOf(ActId, place);
    return {
      rank: place,
      name: entry.Sid > 0 ? nameOf(entry) : '',
      uId: entry.Id,
      fv: entry.SortValue,
      head: entry.Head,
      headFrame: entry.HeadFrame,
      family: entry.Family,
      role,
      pet: full?.Pet ?? null,
      bPrize: tier ? groupItems(ActId, tier.GroupPrize) || tier.BasePrize : '',
      aPrize: tier ? groupItems(ActId, tier.GroupPrize2) || tier.AddPrize : '',
      aPDesc: tier?.PrizeTitle ?? '',
      RankLimit: tier?.RankLimit ?? 0,
    };
  }
}
