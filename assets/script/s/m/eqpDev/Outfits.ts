import { type Config, type Row, rowsOf } from '#m/cfg/Config';
import { WHOLE } from '#m/uts/numbers';
import type { ItemRow } from '#s/m/bag/itemKinds';
import { SUIT_STEPS } from './kinds';

/** A piece of the role's equipment. */
export interface Piece {
  id: string;
  row: ItemRow;
  /** The fight value of its own attributes. */
  worth: number;
  /** These attributes, by type. */
  points: ReadonlyMap<number, number>;
}

type Rank = Pick<ItemRow, 'Reborn' | 'Star'>;
type SuitRow = Row<'Cfg_Equip_Suit_Attr_SuitId_Data'>;

const fits = (suit: SuitRow, { Reborn, Star }: Rank) => Reborn >= suit.Reborn && Star >= suit.StarNum;

/** For each step, the best suit of which enough pieces are worn. */
export function wornSuits(tables: Config, worn: readonly Rank[]) {
  const suits = rowsOf(tables.Cfg_Equip_Suit_Attr_SuitId_Data);
  return SUIT_STEPS.flatMap((step) => {
    const isReached = (suit: SuitRow) => worn.filter((row) => fits(suit, row)).length >= step;
    return suits.findLast((suit) => suit.EquipNum === step && isReached(suit)) ?? [];
  });
}

/** The outfit with these pieces in their places. */
function exchanged(worn: readonly Piece[], pieces: readonly Piece[]): Piece[] {
  const parts = pieces.map(({ row }) => row.EquipPart);
  return [...worn.filter(({ row }) => !parts.includes(row.EquipPart)), ...pieces];
}

/**
 * What pieces are worth when they are worn together, with their suits and what refining adds to them.
 * Client and server judge every piece by this: nothing may compare two pieces alone, as a stronger one can break a suit.
 */
export class Outfits {
  /** `tierOf` answers the refining tier of a part; `suitLevel` is that of the suits' bonus. */
  constructor(
    private readonly tables: Config,
    private readonly tierOf: (part: number) => number,
    private readonly suitLevel: number,
  ) {}

  power(pieces: readonly Piece[]): number {
    const own = pieces.reduce((sum, piece) => sum + this.refined(piece), 0);
    const bonus = this.tables.Cfg_Equip_Suit_Upgrade_Key_Data[this.suitLevel]?.AttrPercent ?? 0;
    const suits = wornSuits(
      this.tables,
      pieces.map(({ row }) => row),
    );
    return suits.reduce((sum, { AttrId }) => {
      const worth = this.tables.Cfg_Attribute_Data[AttrId]?.FightValue ?? 0;
      return sum + worth + Math.floor((worth * bonus) / WHOLE);
    }, own);
  }

  /** By how much the role's power changes when the piece takes its place; below 0 when it costs power. */
  gain(worn: readonly Piece[], piece: Piece): number {
    return this.power(exchanged(worn, [piece])) - this.power(worn);
  }

  /** Those of the pieces that make the role stronger when they are put on one after the other. */
  rising(worn: readonly Piece[], pieces: readonly Piece[]): Piece[] {
    let outfit = worn;
    return pieces.filter((piece) => {
      const isRise = this.gain(outfit, piece) > 0;
      if (isRise) outfit = exchanged(outfit, [piece]);
      return isRise;
    });
  }

  /** The strongest outfit that can be made of all these pieces, and never a weaker one than is worn. */
  best(worn: readonly Piece[], spares: readonly Piece[]): readonly Piece[] {
    const useful = this.useful(spares);
    const suits = rowsOf(this.tables.Cfg_Equip_Suit_Attr_SuitId_Data);
    let best = worn;
    let power = this.power(worn);
    const consider = (pieces: readonly Piece[]) => {
      const outfit = exchanged(best, pieces);
      const reached = this.power(outfit);
      if (reached > power) [best, power] = [outfit, reached];
    };
    for (let before = -1; before < power; ) {
      before = power;
      // The pieces of a suit may each be weaker than the worn one, so whole suits are tried as well.
      for (const suit of suits) consider(this.piecesFor(suit, best, [...worn, ...useful]));
      for (const piece of useful) consider([piece]);
    }
    return best;
  }

  /** With what refining adds, which belongs to the part and comes in whole points. */
  private refined({ row, worth, points }: Piece): number {
    const share = this.tables.Cfg_Equip_Steel_Data[this.tierOf(row.EquipPart)]?.AttrAdd ?? 0;
    if (!share) return worth;
    let added = 0;
    for (const [type, amount] of points) {
      const weight = this.tables.Cfg_Attr_Relation_Data[type]?.FightValue ?? 0;
      added += Math.floor((amount * share) / WHOLE) * weight;
    }
    return worth + Math.floor(added);
  }

  /** Of pieces that count alike in every suit, the strongest. */
  private useful(spares: readonly Piece[]): Piece[] {
    const strongest = new Map<string, Piece>();
    for (const piece of spares) {
      const { EquipPart, Reborn, Star } = piece.row;
      const kind = `${EquipPart}_${Reborn}_${Star}`;
      if (piece.worth > (strongest.get(kind)?.worth ?? -1)) strongest.set(kind, piece);
    }
    return [...strongest.values()];
  }

  /** As many pieces as the suit needs, for the parts where they cost the least; none if there are too few. */
  private piecesFor(suit: SuitRow, worn: readonly Piece[], pieces: readonly Piece[]): Piece[] {
    const strongest = new Map<number, Piece>();
    for (const piece of pieces) {
      const { EquipPart } = piece.row;
      if (fits(suit, piece.row) && piece.worth > (strongest.get(EquipPart)?.worth ?? -1))
        strongest.set(EquipPart, piece);
    }
    if (strongest.size < suit.EquipNum) return [];
    const loss = (piece: Piece) => {
      const rival = worn.find(({ row }) => row.EquipPart === piece.row.EquipPart);
      return (rival ? this.refined(rival) : 0) - this.refined(piece);
    };
    return [...strongest.values()].sort((a, b) => loss(a) - loss(b)).slice(0, suit.EquipNum);
  }
}
