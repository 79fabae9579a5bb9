import { Config, type Keyed, type Row, rowsOf } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { powerOf } from '#s/com/attr/Attribute';
import { AttrModel } from '#s/com/attr/AttrModel';
import { BagM } from '#s/m/bag/BagM';
import type { PhotoBook, S2CPhotoBookPrize, S2CPhotoBookStrength } from '#types/proto';
import { BookDat } from './BookDat';
import { CardClass, FIRST_STRENGTH } from './ids';

export { BookDat };

export interface CollectionPrize {
  prize: string;
  num: number;
  isActive: boolean;
  isAward: boolean;
}

const inListOrder = (a: BookDat, b: BookDat) => +b.cAct - +a.cAct || +b.act - +a.act || b.q - a.q || b.id - a.id;

/** The cards of the handbook, the pavilion and the toy box. What takes `states` also serves another player's cards. */
export class HdBoM extends ModBse {
  static get I(): HdBoM {
    return single(HdBoM);
  }

  curBookDatL: Keyed<PhotoBook> = {};
  /** The card counts whose prizes are claimed. */
  awarded = new Set<number>();

  gtBookL(cardClass: number, states = this.curBookDatL): BookDat[] {
    return rowsOf(Config.I.Cfg_PhotoBook)
      .filter(({ Class }) => Class === cardClass)
      .map((row) => new BookDat(row, states[row.Id]?.L ?? 0, states[row.Id]?.SL))
      .sort(inListOrder);
  }

  gtBookLv(cardId: number): number {
    return this.curBookDatL[cardId]?.L ?? 0;
  }

  gtBookDat(cardId: number, star: number, strength = 0): BookDat | undefined {
    const row = Config.I.Cfg_PhotoBook[cardId];
    return row && new BookDat(row, star, strength);
  }

  /** The card as the player has it now. */
  ownCard(cardId: number): BookDat | undefined {
    const strength = Math.max(FIRST_STRENGTH, this.curBookDatL[cardId]?.SL ?? 0);
    return this.gtBookDat(cardId, this.gtBookLv(cardId), strength);
  }

  /** Builds no record for a card of which the bag holds nothing. */
  canStarAny(cardClass: number): boolean {
    return rowsOf(Config.I.Cfg_PhotoBook).some(
      ({ Id, Class, UnlockItem }) =>
        Class === cardClass && BagM.I.getNumByIId(UnlockItem) > 0 && this.ownCard(Id)?.canStar,
    );
  }

  gStarNumByClass(cardClass: number, states = this.curBookDatL): number {
    return rowsOf(states).reduce(
      (sum, { Id, L }) => sum + (Config.I.Cfg_PhotoBook[Id]?.Class === cardClass ? L : 0),
      0,
    );
  }

  /** `FitV` adds up the activated cards and the suits that they complete. */
  gtTTSuit(cardClass: number, states = this.curBookDatL): { Cur: number; All: number; FitV: number } {
    const cards = this.gtBookL(cardClass, states);
    const Cur = cards.filter(({ act }) => act).length;
    const suits = this.GtBookSuit(cardClass).filter(({ Need }) => Need <= Cur);
    const parts = [...cards, ...suits.map(({ AttrId }) => AttrModel.GetAttribute(AttrId))];
    return { Cur, All: cards.length, FitV: powerOf(parts) };
  }

  GtBookSuit(cardClass: number): readonly Row<'Cfg_PhotoBookSuit'>[] {
    return Config.I.Cfg_PhotoBookSuit[cardClass] ?? [];
  }

  get prizes(): CollectionPrize[] {
    const isOfPavilion = (id: number) => (Config.I.Cfg_PhotoBook[id]?.Class ?? 0) >= CardClass.firstFloor;
    const count = rowsOf(this.curBookDatL).filter(({ Id, L }) => L > 0 && isOfPavilion(Id)).length;
    return rowsOf(Config.I.Cfg_PhotoBookPrize).map(({ Num, Prize }) => ({
      prize: Prize,
      num: Num,
      isActive: count >= Num,
      isAward: this.awarded.has(Num),
    }));
  }

  setAwarded({ Num }: S2CPhotoBookPrize): void {
    this.awarded.add(Num);
  }

  setStrength({ Id, SL }: S2CPhotoBookStrength): void {
    this.curBookDatL[Id] = { Id, L: this.gtBookLv(Id), SL };
  }
}
