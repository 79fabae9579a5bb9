/*
 * Keeps one equipment record for each owner and answers questions about it: what is worn, which
 * spare item would be better, what the next level costs and what it all adds to the attributes.
 * Records enter through `sEquipData`, which has to run before the lookups find anything. Most
 * answers start from `wornParts` or `gPartEquip` and join the record with the bag and the config
 * tables. Rules that need no record live in `equipRows` and `starUp` and are passed on as fields,
 * so that callers need only the model.
 */
import { Config, type Keyed, rowsOf } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { BagM, type HeldItem } from '#s/m/bag/BagM';
import type { EquipData, EquipInfo, Sent } from '#types/proto';
import { type EquipInfoL, toEquipInfoL } from './EquipInfoL';
import * as rows from './equipRows';
import { BreakKind, EquipFuncId, PARTS, SOCKETS } from './kinds';
import * as stars from './starUp';

export type { EquipInfoL };
export { EquipFuncId };

const { TXHT } = EquipFuncId;
/** From this quality on a piece is never put on without the player's own choice. */
const CHOSEN_BY_HAND = 5;

const setOf = (itemId: number) => AttrModel.GetAttribute(Config.I.GetCfgItem(itemId)?.AttrId ?? 0);
/**
 * Only the item's own attributes count here, without strengthening or stones.
 */
const strength = (itemId: number) => setOf(itemId).fightValue;
/**
 * Quality decides first and level only between equals, as long as levels stay below 10000: quality
 * 2 at level 50 scores 20050, quality 3 at level 0 scores 30000. No stone scores 0.
 */
const scoreOf = (stone: HeldItem | null) => (stone ? 10_000 * stone.cfg_Item.Quality + stone.itemData.Lev : 0);

/** The equipment of the merged fairy, the mecha and the heroes. Where no owner is asked for, it is the merged fairy. */
export class CEquipM extends ModBse {
  static get I(): CEquipM {
    return single(CEquipM);
  }

  /**
   * Keyed by `getKey`, so an owner without an object id of its own is stored under object 0.
   */
  readonly equipData = new Map<string, EquipInfoL>();

  readonly partLimit = rows.partLimit;
  readonly gPartCfg = rows.gPartCfg;
  readonly gPartItem = rows.gPartItem;
  readonly gEquipSuit = rows.gEquipSuit;
  readonly gSth = rows.gSth;
  readonly gSthNeed = rows.gSthNeed;
  readonly gPartSthAttr = rows.gPartSthAttr;
  readonly gJLCfg = rows.gJLCfg;
  readonly gNextQEquip = rows.gNextQEquip;
  readonly gStoneNeedQ = rows.gStoneNeedQ;
  readonly gStoneLvInfo = rows.gStoneLvInfo;
  readonly gStoneMaxLv = rows.gStoneMaxLv;
  readonly gStoneAttr = rows.gStoneAttr;
  readonly gMinStone = rows.gMinStone;
  readonly gStarQList = rows.gStarQList;
  readonly gMaxStar = rows.gMaxStar;
  readonly gBreakQList = rows.gBreakQList;

  readonly gPartStar = stars.gPartStar;
  readonly gUpStarInfo = stars.gUpStarInfo;
  readonly gNextUp = stars.gNextUp;
  readonly gNextRec = stars.gNextRec;
  readonly rStarUp2 = stars.rStarUp2;
  readonly rStarUp3 = stars.rStarUp3;
  readonly canStarShow = stars.canStarShow;

  /** Another player's model looks among that player's items. */
  itemOf = (instanceId: string) => BagM.I.getItemDataById(instanceId);

  getKey(funcId: number, objId = 0): string {
    return `${funcId}_${objId}`;
  }

  /**
   * The new record replaces the owner's old one as a whole; nothing is merged. An empty message
   * leaves the old one in place.
   */
  sEquipData(record: Sent<EquipInfo> | null | undefined): void {
    if (!record) return;
    const info = toEquipInfoL(record);
    this.equipData.set(this.getKey(info.FuncId, info.ObjId), info);
  }

  gEquip(funcId: number, objId = 0): EquipInfoL | undefined {
    return this.equipData.get(this.getKey(funcId, objId));
  }

  /** Nothing while the part is locked. */
  gPartEquip(part: number, funcId: number, objId = 0): EquipData | undefined {
    return this.gEquip(funcId, objId)?.equipMap[part];
  }

  /**
   * The row of the item itself names the owner and the part it belongs to. An unlocked part
   * without a piece loses to any item, an equally strong piece does not, and an unknown item or a
   * locked part gives false.
   */
  isPartBetter(instanceId: string): boolean {
    const row = BagM.I.getItemDataById(instanceId)?.cfg_Item;
    const part = row && this.gPartEquip(row.EquipPart, row.ObjType, row.ObjId);
    return !!part && (!part.ItemId || strength(part.ItemId) < strength(row.Id));
  }

  ownBetter(part: number, funcId: number, objId = 0): boolean {
    const pieces = stars.piecesOf(funcId, objId);
    return pieces.some(({ cfg_Item, itemData }) => cfg_Item.EquipPart === part && this.isPartBetter(itemData.Id));
  }

  /** By part: the instance of the best spare piece that beats the worn one. */
  gPartBest(funcId: number, objId = 0): Keyed<string> {
    const better = stars
      .piecesOf(funcId, objId)
      .filter(({ cfg_Item, itemData }) => cfg_Item.Quality < CHOSEN_BY_HAND && this.isPartBetter(itemData.Id))
      .sort((a, b) => strength(a.cfg_Item.Id) - strength(b.cfg_Item.Id));
    // A later entry overwrites an earlier one for the same part, so the ascending sort leaves the
    // strongest: of strengths 5 and 10 the 10 remains. Sorting the other way would pick the
    // weakest.
    return Object.fromEntries(better.map(({ cfg_Item, itemData }) => [cfg_Item.EquipPart, itemData.Id]));
  }

  /** Of the first `count` parts, the worn one that is least strengthened. */
  defaultPart(count: number, funcId: number, objId = 0): number {
    const worn = this.wornParts(funcId, objId).filter(({ Pos }) => Pos <= count);
    // Parts at the same level keep their order, so the first of them is taken. With nothing worn
    // in that range the answer is part 1.
    return worn.sort((a, b) => a.SL - b.SL)[0]?.Pos ?? 1;
  }

  /** The cheapest next strengthening level among the first `count` parts. */
  gMinStren(funcId: number, objId: number, count: number): rows.Need | undefined {
    const worn = this.wornParts(funcId, objId).filter(({ Pos }) => Pos <= count);
    // `SL` is the level already reached, so the price looked up is that of the level after it.
    return rows.leastNeed(worn.map(({ Pos, SL }) => rows.gSthNeed(funcId, objId, Pos, SL + 1)));
  }

  gPartStone(part: Pick<EquipData, 'MosaicInfo'> | undefined, socket: number): string | undefined {
    // An empty id counts as no stone, so callers can test for an empty socket in one way.
    return part?.MosaicInfo.find(({ Typ }) => Typ === socket)?.Id || undefined;
  }

  gBestStone(socket: number): string | undefined {
    // For a stone `EquipPart` holds the socket that it fits, not a part of the equipment.
    const stones = Object.values(BagM.I.unequipedStone1).filter(({ cfg_Item }) => cfg_Item.EquipPart === socket);
    return stones.sort((a, b) => scoreOf(b) - scoreOf(a))[0]?.itemData.Id;
  }

  /** A spare stone for an empty socket, and one that beats an inlaid stone. */
  gOKWear(funcId: number, objId = 0): { wear: string; instead: string } {
    const found = { wear: '', instead: '' };
    const score = (id: string) => scoreOf(BagM.I.getItemDataById(id));
    // Each hit overwrites the one before, so the last fitting socket decides. Both fields can be
    // filled at once, from different sockets, and the comparison is strict, so an equal stone is
    // not offered.
    for (const { socket, stone } of this.openSockets(funcId, objId)) {
      const best = this.gBestStone(socket);
      if (best && !stone) found.wear = best;
      else if (best && stone && score(best) > score(stone)) found.instead = best;
    }
    return found;
  }

  /** The first socket that a spare stone could fill, else the first that is open. */
  defaultStone(funcId: number): { ep: number; sp: number } {
    const open = this.openSockets(funcId, 0);
    const first = open.find(({ socket, stone }) => !stone && this.gBestStone(socket)) ?? open[0];
    // If no socket is open, the least strengthened worn part and socket 1 are named, so the caller
    // gets a valid pair even for an owner without equipment.
    return { ep: first?.part ?? this.defaultPart(PARTS.length, funcId), sp: first?.socket ?? 1 };
  }

  gStoneMinNeed(funcId: number, objId = 0): rows.Need | undefined {
    const stones = this.wornParts(funcId, objId).flatMap((part) => this.stonesIn(part));
    const next = ({ itemData }: HeldItem) => rows.gStoneLvInfo(itemData.Lev + 1, funcId, objId)?.NeedItem;
    // Each inlaid stone is priced for the level after its own. A stone without a row for that
    // level has no `NeedItem` to offer.
    return rows.leastNeed(stones.map((stone) => rows.needOf(next(stone))));
  }

  gPartEquipAttr(part: number): Attribute {
    return setOf(this.gPartEquip(part, TXHT)?.ItemId ?? 0);
  }

  gPartStoneAttr(part: number): Attribute {
    const stones = this.stonesIn(this.gPartEquip(part, TXHT));
    // Each stone is valued at its own level before the sets are added up.
    return Attribute.Sum(stones.map(({ cfg_Item, itemData }) => rows.gStoneAttr(cfg_Item, itemData.Lev)));
  }

  gTotalStoneAttr(): Attribute {
    return Attribute.Sum(PARTS.map((part) => this.gPartStoneAttr(part)));
  }

  /**
   * The two sets are returned apart, so a caller who wants the total has to add them. The suit is
   * looked up by the level in the record, or by 0 without a record.
   */
  gEquipAttr(): [pieces: Attribute, suit: Attribute] {
    const suit = rows.gEquipSuit(this.gEquip(TXHT)?.SuitLev ?? 0, TXHT);
    return [Attribute.Sum(PARTS.map((part) => this.gPartEquipAttr(part))), AttrModel.GetAttribute(suit?.Attr ?? 0)];
  }

  /** The bonus of the whole set's strengthening stands in the table as part 0. */
  gSthAttr(): [parts: Attribute, set: Attribute] {
    const parts = this.wornParts(TXHT, 0).map(({ SL, Pos }) => rows.gPartSthAttr(SL, Pos));
    return [Attribute.Sum(parts), rows.gPartSthAttr(this.gEquip(TXHT)?.StrengthSLev ?? 0, 0)];
  }

  gPartFV(part: number): { title: string; fv: number }[] {
    const worn = this.gPartEquip(part, TXHT);
    // A locked part and a bare one both give an empty list, even if the bare one has been
    // strengthened.
    if (!worn?.ItemId) return [];
    return [
      { title: '【基础属性】', fv: this.gPartEquipAttr(part).fightValue },
      { title: '【强化属性】', fv: rows.gPartSthAttr(worn.SL, part).fightValue },
      { title: '【镶嵌属性】', fv: this.gPartStoneAttr(part).fightValue },
    ].filter(({ fv }) => fv > 0);
  }

  /** The qualities that were last ticked for breaking down. */
  gEquipBreakType(kind: BreakKind): number[] {
    const record = this.gEquip(TXHT);
    // A copy, so that ticking and unticking in a view can't change the stored record.
    return [...((kind === BreakKind.Stone ? record?.MosaicBreakType : record?.EquipBreakType) ?? [])];
  }

  gBreakItem(funcId: number, qualities: readonly number[]): HeldItem[] {
    return stars.piecesOf(funcId).filter(({ cfg_Item }) => qualities.includes(cfg_Item.Quality));
  }

  gBreakStone(qualities: readonly number[]): HeldItem[] {
    // Stones for all sockets are taken together; only those not inlaid are up for breaking.
    return Object.values(BagM.I.unequipedStone1).filter(({ cfg_Item }) => qualities.includes(cfg_Item.Quality));
  }

  /** By item id: how many breaking these down yields. */
  gBreakAward(kind: BreakKind, items: readonly Pick<HeldItem, 'cfg_Item'>[]): Keyed<number> {
    const yields: Keyed<number> = {};
    for (const { cfg_Item } of items) {
      for (const { Quality, CoinItem, StoneItem } of Config.I.Cfg_EquipBreak_D[kind] ?? []) {
        // An item whose quality has no row for this kind yields nothing.
        if (Quality !== cfg_Item.Quality) continue;
        // Either yield may be absent from a row, and then it is skipped. Equal items add up:
        // "3:100" from one piece and "3:250" from another make 350 of item 3.
        for (const gain of [CoinItem, StoneItem].map(rows.needOf))
          if (gain) yields[gain.i] = (yields[gain.i] ?? 0) + gain.n;
      }
    }
    return yields;
  }

  gStoneBreakAward(kind: BreakKind, stones: readonly HeldItem[], _funcId: number): Keyed<number> {
    return this.gBreakAward(kind, stones);
  }

  private wornParts(funcId: number, objId: number): EquipData[] {
    // The filter makes a new array, which is why callers may sort the result in place without
    // reordering the record.
    return rowsOf(this.gEquip(funcId, objId)?.equipMap).filter(({ ItemId }) => ItemId);
  }

  private stonesIn(part: EquipData | undefined): HeldItem[] {
    // Goes through `itemOf` rather than straight to the bag, so that another player's stones are
    // found among that player's items. A stone that can't be found is left out.
    return SOCKETS.flatMap((socket) => this.itemOf(this.gPartStone(part, socket) ?? '') ?? []);
  }

  private openSockets(funcId: number, objId: number) {
    // The worn piece decides which sockets are open, so a bare part has none. Empty open sockets
    // are listed too, with `stone` undefined; `gOKWear` and `defaultStone` rely on that.
    return this.wornParts(funcId, objId).flatMap((part) =>
      SOCKETS.filter((socket) => rows.opensSocket(Config.I.GetCfgItem(part.ItemId), socket)).map((socket) => ({
        part: part.Pos,
        socket,
        stone: this.gPartStone(part, socket),
      })),
    );
  }
}
