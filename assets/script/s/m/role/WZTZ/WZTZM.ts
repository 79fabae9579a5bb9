import { Config, type Keyed, rowsOf } from '#m/cfg/Config';
import { indexRows } from '#m/cfg/table';
import { RoleM } from '#m/mgr/RoleM';
import { numbersOf, String2Item } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { BagM, type HeldItem, held } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import type { ItemRow } from '#s/m/bag/itemKinds';
import { FlyUpM } from '#s/m/xiuXan/FlyUpM';
import type { KingSlot, PlayerKingEquip } from '#types/proto';
import { EQUIPMENT_PARTS } from '../ids';
import { JADE_SOCKETS, KingFn, LIFE_POSITIONS } from './ids';

/** What forging one piece takes. */
export interface ForgeCost {
  tId: number;
  /** The pieces that may go in, worn ones first, and how many do. */
  nItems: string[];
  itemNum: number;
  /** The material: its item, and how many are needed and held. */
  nItem: number;
  nNum: number;
  own: number;
}

const setOf = (setId = 0) => AttrModel.GetAttribute(setId);

const strengthOf = ({ cfg_Item }: HeldItem) => setOf(cfg_Item.AttrId).fightValue;
const spares = () => Object.values(BagM.I.equipedWZT.un);

/** The king suits: their records, and what the pages and badges work out from them and the bag. */
export class WZTZM {
  static get I(): WZTZM {
    return single(WZTZM);
  }

  private records: Keyed<PlayerKingEquip> = {};
  private grouping: Keyed<Keyed<Keyed<ItemRow>>> | undefined;

  /** Another player's model looks among that player's items. */
  itemOf = (instanceId: string) => BagM.I.getItemDataById(instanceId);

  setData(records: readonly PlayerKingEquip[]): void {
    this.records = indexRows(records, {}, 'Id');
  }

  gInfo(suit: number): PlayerKingEquip | undefined {
    return this.records[suit];
  }

  /** What opens the suit, in words; empty when it is open. */
  gLimit(suit: number): string {
    const needed = Config.I.Cfg_King_Suit_Data[suit]?.FeiShengId ?? 0;
    if (RoleM.I.d.FeiShengId >= needed) return '';
    return `需达到飞升${FlyUpM.I.stageText(needed)}开启`;
  }

  /** What its wing and jades are called by. */
  gWord(suit: number): string {
    return this.gBigBtnName(suit).slice(0, 2);
  }

  // Pieces

  gCfgItem(suit: number, part: number): number | undefined {
    return this.gTarget(suit, 1, part)?.Id;
  }

  gPartEquip(suit: number, part: number): string | undefined {
    const partOf = ({ Pos, SItemId }: KingSlot) => Pos || this.itemOf(SItemId)?.cfg_Item.EquipPart;
    return this.gInfo(suit)?.KingEquipData.find((slot) => partOf(slot) === part)?.SItemId;
  }

  ownBetter(suit: number, part: number): boolean {
    const worn = BagM.I.getItemDataById(this.gPartEquip(suit, part) ?? '');
    const fits = ({ cfg_Item }: HeldItem) => cfg_Item.ObjId === suit && cfg_Item.EquipPart === part;
    return spares().some((piece) => fits(piece) && (!worn || strengthOf(worn) < strengthOf(piece)));
  }

  canEquip(suit: number): boolean {
    return EQUIPMENT_PARTS.some((part) => this.ownBetter(suit, part));
  }

  /** A spare piece for a part that is worn at the top tier is good only for breaking down. */
  hasUseless(): boolean {
    const wornTier = ({ ObjId, EquipPart }: ItemRow) =>
      BagM.I.getItemDataById(this.gPartEquip(ObjId, EquipPart) ?? '')?.cfg_Item.Level;
    return spares().some(({ cfg_Item }) => wornTier(cfg_Item) === this.gMaxSuitLv());
  }

  gEquipAttr(suit: number): Attribute {
    return this.sumOf(this.gInfo(suit)?.KingEquipData);
  }

  gSuitLvAttr(suit: number): Attribute {
    return setOf(Config.I.Cfg_King_Suit_Lev_Data[`${suit}_${this.gInfo(suit)?.SuitLev}`]?.BaseAttr);
  }

  // Collection

  gMaxSuitLv(): number {
    return Math.max(0, ...rowsOf(Config.I.Cfg_King_Suit_Lev_Data).map(({ Level }) => Level));
  }

  /** The tier that the suit works towards, and how many worn pieces have it. */
  gCollectLvNum(suit: number): { lv: number; num: number } {
    const lv = Math.min(this.gMaxSuitLv(), Math.min(...this.wornTiers(suit)) + 1);
    return { lv, num: this.gEquipNum(suit, lv) };
  }

  gEquipNum(suit: number, tier: number): number {
    return this.wornTiers(suit).filter((each) => each >= tier).length;
  }

  gSuitCfg(suit: number, tier: number, count: number) {
    const rows = Config.I.Cfg_King_Collect_Data[suit];
    return rows?.findLast(({ Level, Count }) => Level < tier || (Level === tier && Count <= count));
  }

  gSuitNextCfg(suit: number, tier: number, count: number) {
    const rows = Config.I.Cfg_King_Collect_Data[suit];
    return rows?.find(({ Level, Count }) => Level > tier || (Level === tier && Count > count));
  }

  gCollectAttr(suit: number): Attribute {
    const { lv, num } = this.gCollectLvNum(suit);
    return setOf(this.gSuitCfg(suit, lv, num)?.BaseAttr);
  }

  // Life grid

  /** The tier that the positions rise to; none at the top. */
  gNextLife(suit: number) {
    return Config.I.Cfg_King_Life_Lev_Data[`${suit}_${(this.gInfo(suit)?.LifeLev ?? 0) + 1}`];
  }

  /** `more` looks ahead by so many positions. */
  gLifeAttr(suit: number, more = 0): Attribute {
    const { LifeLev = 0, LifePos = 0 } = this.gInfo(suit) ?? {};
    const now = Config.I.Cfg_King_Life_Lev_Data[`${suit}_${LifeLev}`];
    const sets = LIFE_POSITIONS.map((position) => {
      const tier = (position <= LifePos + more && this.gNextLife(suit)) || now;
      return tier && setOf(Config.I.Cfg_King_Life_Data[`${suit}_${position}`]?.BaseAttr).mul(tier.AttrPect / 10_000);
    });
    return Attribute.Sum(sets);
  }

  canLightLife(suit: number): boolean {
    const next = this.gNextLife(suit);
    return Boolean(this.gInfo(suit)?.SuitLev && next && canPay(next.CostItem));
  }

  // Wing

  /** The jades by socket. */
  gWingItems(suit: number): Keyed<number> {
    return Object.fromEntries(numbersOf(Config.I.Cfg_King_Suit_Data[suit]?.Jades ?? '').map((id, at) => [at + 1, id]));
  }

  gPartStone(suit: number, socket: number): string | undefined {
    const jade = this.gWingItems(suit)[socket];
    const isIn = ({ Pos, SItemId }: KingSlot) => (Pos ? Pos === socket : this.itemOf(SItemId)?.cfg_Item.Id === jade);
    return this.gInfo(suit)?.KingWingData.find(isIn)?.SItemId;
  }

  gCanInStone(suit: number): boolean {
    return this.missingJades(suit).some((id) => held(id) > 0);
  }

  gNeedStone(suit: number): number | undefined {
    const missing = this.missingJades(suit);
    return missing.find((id) => !held(id)) ?? missing.at(0);
  }

  hasWing(suit: number): boolean {
    return this.gInfo(suit)?.KingWingData.length === JADE_SOCKETS.length;
  }

  /** The row of the wing's star, or with `ahead` 1 of the next. */
  gWingStar(suit: number, ahead = 0) {
    return Config.I.Cfg_King_Wing_Star_Data[`${suit}_${(this.gInfo(suit)?.WingStar ?? 0) + ahead}`];
  }

  gWingAttr(suit: number): Attribute {
    const jades = this.sumOf(this.gInfo(suit)?.KingWingData);
    return this.hasWing(suit) ? jades.add(setOf(this.gWingStar(suit)?.BaseAttr)) : jades;
  }

  canStarWing(suit: number): boolean {
    const next = this.hasWing(suit) && this.gWingStar(suit, 1);
    return Boolean(next && next.LifeLev <= (this.gInfo(suit)?.LifeLev ?? 0) && canPay(next.CostItem));
  }

  // Forge

  /** What can be forged, by suit, tier and part. */
  gDaZItem(): Keyed<Keyed<Keyed<ItemRow>>> {
    if (this.grouping) return this.grouping;
    const pieces = rowsOf(Config.I.Cfg_KingEquipCompose_D).flatMap(({ ItemId }) => {
      const row = Config.I.GetCfgItem(ItemId);
      if (row?.ObjType === KingFn.suit) return row;
      console.error('配置错误，王者装备合成表中配置的道具不是 王者套装 ', row);
      return [];
    });
    const grouping: Keyed<Keyed<Keyed<ItemRow>>> = indexRows(pieces, {}, 'ObjId>Level>EquipPart');
    this.grouping = grouping;
    return grouping;
  }

  gDZList(): number[] {
    return Object.keys(this.gDaZItem()).map(Number);
  }

  gDZList2(suit: number): number[] {
    return Object.keys(this.gDaZItem()[suit] ?? {}).map(Number);
  }

  gBigBtnName(suit: number): string {
    return Config.I.Cfg_King_Suit_Data[suit]?.Name ?? '';
  }

  gPartInfo(suit: number, tier: number): ItemRow[] {
    return rowsOf(this.gDaZItem()[suit]?.[tier]);
  }

  gTarget(suit: number, tier: number, part: number): ItemRow | undefined {
    return this.gDaZItem()[suit]?.[tier]?.[part];
  }

  gUpSInf(suit: number, tier: number, part: number): ForgeCost | undefined {
    const row = Config.I.Cfg_KingEquipCompose_D[this.gTarget(suit, tier, part)?.Id ?? 0];
    if (!row) return undefined;
    const pieces = String2Item(row.CostItem);
    const material = String2Item(row.ExtraCostItem);
    return {
      tId: row.ItemId,
      nItems: BagM.I.getItemDataByIId(pieces.id).map(({ itemData }) => itemData.Id),
      itemNum: pieces.num,
      nItem: material.id,
      nNum: material.num,
      own: material.id ? BagM.I.getNumByIId(material.id) : 0,
    };
  }

  /** To a new piece first, then for a part without its best. With a tier, a step of the next one that has any. */
  gNextUp(suit: number, fromTier = 0): { s: number; p: number } | undefined {
    const next = this.gDZList2(suit).find((tier) => tier >= fromTier && this.rStarUp2(suit, tier));
    const steps = (fromTier ? [next ?? fromTier] : this.gDZList2(suit)).flatMap((s) =>
      EQUIPMENT_PARTS.flatMap((part) => (this.rStarUp1(suit, s, part) ? { s, p: part - 1 } : [])),
    );
    const isNew = ({ s, p }: { s: number; p: number }) =>
      this.gDZList2(suit).every(
        (tier) => tier < s || BagM.I.getItemDataByIId(this.gTarget(suit, tier, p + 1)?.Id ?? 0).length === 0,
      );
    return steps.find(isNew) ?? steps.find(({ p }) => !this.hasBest(suit, p + 1)) ?? steps.at(0);
  }

  rStarUp1(suit: number, tier: number, part: number): boolean {
    const cost = this.gUpSInf(suit, tier, part);
    return Boolean(cost && cost.nItems.length >= cost.itemNum && cost.own >= cost.nNum);
  }

  rStarUp2(suit: number, tier: number): boolean {
    return EQUIPMENT_PARTS.some((part) => this.rStarUp1(suit, tier, part));
  }

  rStarUp3(suit: number): boolean {
    return this.gDZList2(suit).some((tier) => this.rStarUp2(suit, tier));
  }

  /** Whether a piece can be forged for a part without its best. */
  hasForgeWork(suit: number): boolean {
    const next = this.gNextUp(suit);
    return next !== undefined && !this.hasBest(suit, next.p + 1);
  }

  /** A piece of the last tier, worn or not. */
  private hasBest(suit: number, part: number): boolean {
    const best = this.gTarget(suit, this.gDZList2(suit).at(-1) ?? 0, part);
    return BagM.I.getItemDataByIId(best?.Id ?? 0).length > 0;
  }

  private sumOf(slots: readonly KingSlot[] = []): Attribute {
    return Attribute.Sum(slots.map(({ SItemId }) => setOf(this.itemOf(SItemId)?.cfg_Item.AttrId)));
  }

  private wornTiers(suit: number): number[] {
    const slots = this.gInfo(suit)?.KingEquipData ?? [];
    return EQUIPMENT_PARTS.map((_, at) => (slots[at] && this.itemOf(slots[at].SItemId)?.cfg_Item.Level) || 0);
  }

  private missingJades(suit: number): number[] {
    const jades = this.gWingItems(suit);
    return JADE_SOCKETS.flatMap((socket) => (!this.gPartStone(suit, socket) && jades[socket]) || []);
  }
}
