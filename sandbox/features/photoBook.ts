import { String2Items } from '#m/uts/itemTexts';
import { FayBoyFn } from '#s/m/fayBoy/ids';
import { CardClass, CardFn, COLLECTION_PRIZE, FIRST_STRENGTH, WHOLE_SCALE } from '#s/m/hdBook/ids';
import {
  feature,
  grantOrMail,
  isOpen,
  type Player,
  raise,
  rowsOf,
  type Share,
  slice,
  sumOf,
  TAG,
  tables,
} from '#sandbox/services';
import { CARD_TAG } from '#table/photoBook';
import { type PhotoBook, ProtoId } from '#types/proto';

/** The activated cards, by id. */
export const cardsOf = slice(() => new Map<number, PhotoBook>());
const awarded = slice(() => new Set<number>());

const classOf = (cardId: number) => tables.Cfg_PhotoBook[cardId]?.Class ?? 0;

export function cardsIn(player: Player, isWanted: (cardClass: number) => boolean): PhotoBook[] {
  return [...cardsOf(player).values()].filter(({ Id }) => isWanted(classOf(Id)));
}

function functionOf(cardClass: number): number {
  if (cardClass === CardClass.toys) return FayBoyFn.toys;
  return cardClass >= CardClass.firstFloor ? CardFn.pavilion : CardFn.handbook;
}

function star(player: Player, Id: number): number {
  const row = tables.Cfg_PhotoBook[Id];
  if (!row) return TAG.failed;
  if (!isOpen(player, functionOf(row.Class))) return TAG.closed;
  const card = cardsOf(player).get(Id) ?? { Id, L: 0, SL: FIRST_STRENGTH };
  const tag = raise(player, card, 'L', {
    step: (level) => tables.Cfg_PhotoBookUp[row.Class]?.[row.Quality]?.[level + 1],
    cost: ({ NeedNum }) => ({ IId: row.UnlockItem, N: card.L ? NeedNum : 1 }),
    refusal: ({ NeedStrengthLev }) => (card.SL < NeedStrengthLev ? CARD_TAG.lowStrength : TAG.done),
  });
  if (!tag) cardsOf(player).set(Id, card);
  return tag;
}

function strengthen(player: Player, Id: number): number {
  const row = tables.Cfg_PhotoBook[Id];
  const card = cardsOf(player).get(Id);
  if (!row || !card) return CARD_TAG.notActive;
  return raise(player, card, 'SL', {
    step: (level) => tables.Cfg_PhotoBookStrength_Data[row.Class]?.[row.Quality]?.[level + 1],
    cost: ({ NeedNum }) => ({ IId: row.StrengthItem, N: NeedNum }),
    refusal: ({ NeedStarLev }) => (card.L < NeedStarLev ? CARD_TAG.lowStar : TAG.done),
  });
}

function claim(player: Player, type: number, count: number): number {
  const row = tables.Cfg_PhotoBookPrize[count];
  if (!row || type !== COLLECTION_PRIZE) return TAG.failed;
  if (awarded(player).has(count)) return TAG.taken;
  if (cardsIn(player, (cardClass) => cardClass >= CardClass.firstFloor).length < count) return CARD_TAG.fewCards;
  awarded(player).add(count);
  grantOrMail(player, row.Prize);
  return TAG.done;
}

export function shareOf({ Id, L, SL }: PhotoBook): Share {
  const row = tables.Cfg_PhotoBook[Id];
  if (!row) return undefined;
  return [
    sumOf(row.Attr, (tables.Cfg_PhotoBookUp[row.Class]?.[row.Quality]?.[L]?.Attr ?? 0) / WHOLE_SCALE),
    tables.Cfg_PhotoBookStrength_Data[row.Class]?.[row.Quality]?.[SL]?.Attr,
    String2Items(row.ExtAttr).flatMap(({ id: from, num: set }) => (from <= L ? set : [])),
  ];
}

function suitsOf(player: Player): number[] {
  return rowsOf(tables.Cfg_PhotoBookSuit)
    .flat()
    .filter(({ Class, Need }) => cardsIn(player, (cardClass) => cardClass === Class).length >= Need)
    .map(({ AttrId }) => AttrId);
}

/** The cards of every class: stars, strengthening, suits and collection prizes. */
export default feature({
  client: 's/m/hdBook',
  strength: (player) => [[...cardsOf(player).values()].map(shareOf), suitsOf(player)],
  onLogin: (player) =>
    player.send(ProtoId.S2CUserPhotoBook_ID, { T: [...cardsOf(player).values()], Awarded: [...awarded(player)] }),
  answers: {
    C2SPhotoBookLevelUp: (player, { Id }, respond) =>
      respond({ Tag: star(player, Id), Id, ...cardsOf(player).get(Id) }),
    C2SPhotoBookStrength: (player, { Id, Type }, respond) =>
      respond({
        Tag: strengthen(player, Id),
        Type,
        Id,
        SL: cardsOf(player).get(Id)?.SL,
      }),
    C2SPhotoBookPrize: (player, { Type, Num }, respond) => respond({ Tag: claim(player, Type, Num), Num }),
  },
});
