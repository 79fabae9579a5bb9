/*
 * Answers questions about pet skill books by joining the bag, the shop table, the pet records and
 * the skill tables. `gPtSkb` leads from a book to its skill and `gPtSks` from a skill to its book.
 * The lists of held books all start from `stacks`, and those by quality filter the full lists.
 * Several checks return the id they were asked about or -1, so compare their result with -1
 * instead of testing it as a boolean.
 */
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { single } from '#m/uts/single';
import { PSkBsM } from '#s/com/pet/PSkBsM';
import { BagM } from '#s/m/bag/BagM';
import type { ItemData, Pet2 } from '#types/proto';
import { SKILL_BOOK_SHOP, SKILL_BOOK_TYPE } from './kinds';
import { PetM } from './PetM';

/** One copy of a book. */
export interface BookUnit {
  /**
   * The item's id in the config, shared by all copies of a book; `id` tells the copies apart.
   */
  iid: number;
  id: string;
}

/**
 * A whole bag entry with its count, not split into copies.
 */
export interface BookStack {
  iid: number;
  itemData: ItemData;
  /** 1 when the current pet knows the book's skill. */
  isXue: number;
}

/**
 * Not 0, since `isBSk` uses 0 for a skill of the species.
 */
const NONE = -1;
const isBook = (itemId: number) => Config.I.GetCfgItem(itemId)?.Type === SKILL_BOOK_TYPE;

/** The skill books in the bag and in the shop, and what the player's pets have learned. */
export class PSkilM extends PSkBsM {
  static override get I(): PSkilM {
    return single(PSkilM);
  }

  /** The tab that the book window showed last. */
  oldSelIdx = 0;

  /** 0 for a skill of its species, 1 for a learned one, else -1. */
  isBSk(skillId: number, pet: Pet2): number {
    // Tested first, so a skill that is both innate and learned gives 0.
    if (this.gBSkil(pet.IId)?.includes(skillId)) return 0;
    return pet.S.some(({ I }) => I === skillId) ? 1 : NONE;
  }

  isXueS(skillId: number, petId: string): number {
    const pet = PetM.I.gPById(petId);
    return pet && this.isBSk(skillId, pet) >= 0 ? skillId : NONE;
  }

  isXueB(bookId: number, petId: string): number {
    const skill = this.gPtSkb(bookId);
    return skill ? this.isXueS(skill.Id, petId) : NONE;
  }

  gAllSk(): BookUnit[] {
    return this.stacks().flatMap(({ IId, Id, N }) =>
      Array.from({ length: N }, (_, n) => ({ iid: IId, id: `${Id}:${n}` })),
    );
  }

  /** What the current pet can still learn comes first. */
  gAllSkDJ(): BookStack[] {
    const petId = PetM.I.viewed?.Id ?? '';
    return this.stacks()
      .map((itemData) => ({ iid: itemData.IId, itemData, isXue: Number(this.isXueB(itemData.IId, petId) !== NONE) }))
      .sort((a, b) => a.isXue - b.isXue);
  }

  gSkByT(quality: number): BookUnit[] {
    return this.gAllSk().filter(({ iid }) => this.gPtSkb(iid)?.Quality === quality);
  }

  gSkByTDJ(quality: number): BookStack[] {
    return this.gAllSkDJ().filter(({ iid }) => this.gPtSkb(iid)?.Quality === quality);
  }

  isOwnB(bookId: number): number {
    return isBook(bookId) && BagM.I.getNumByIId(bookId) > 0 ? bookId : NONE;
  }

  isOwnS(skillId: number): number {
    return this.isOwnB(this.gPtSks(skillId)?.ItemId ?? 0) === NONE ? NONE : skillId;
  }

  /** The books on sale. */
  bAllSk(): number[] {
    const goods = Object.values(Config.I.GetShopMallGoodsbyType(SKILL_BOOK_SHOP) ?? {});
    return goods
      .map((row) => row?.ItemID ?? 0)
      .filter(isBook)
      .sort((a, b) => a - b);
  }

  bSkByT(quality: number): number[] | undefined {
    const books = this.bAllSk().filter((id) => this.gPtSkb(id)?.Quality === quality);
    // A quality without books gives undefined, not an empty list.
    return books.length ? books : undefined;
  }

  gSbShp(itemId: number) {
    return Config.I.GetShopMallByItemId(itemId);
  }

  gSbkCfg(itemId: number) {
    return Config.I.GetCfgItem(itemId);
  }

  skGBk(skillId: number) {
    return this.gSkCfg(skillId) && this.gSbkCfg(this.gPtSks(skillId)?.ItemId ?? 0);
  }

  bkGSk(bookId: number) {
    return this.gSbkCfg(bookId) && this.gSkCfg(this.gPtSkb(bookId)?.Id ?? 0);
  }

  /** Currency 1 is jade, 2 ingots. */
  bBuyBk(price: number, currency: number): boolean {
    const { Coin3, Coin4 } = RoleM.I.d;
    // Any other currency counts as 0 held, so only a price of 0 or less passes.
    return ({ 1: Coin3, 2: Coin4 }[currency] ?? 0) >= price;
  }

  private stacks(): ItemData[] {
    const held = Object.values(BagM.I.bagPlieItems).map(({ itemData }) => itemData);
    // `filter` makes a new array, so sorting does not disturb the source.
    return held.filter(({ IId }) => isBook(IId)).sort((a, b) => b.IId - a.IId);
  }
}
