import { numbersOf, String2Item, String2Items } from '#m/uts/itemTexts';
import { ItemType } from '#s/m/bag/itemKinds';
import { breeding, codexCost, lockedCount, nextStep, slotCount } from '#s/m/rahi/huanshou/rules';
import { HSLine, RahiFn } from '#s/m/rahi/ids';
import { CURRENCY } from '#s/m/shop/ids';
import {
  attrs,
  between,
  draw,
  feature,
  grant,
  isOpen,
  luck,
  type Player,
  pay,
  raise,
  rowsOf,
  secondsOf,
  setAttrs,
  TAG,
  tables,
} from '#sandbox/services';
import { HS_ITEM, HS_SKILL, HS_TAG } from '#table/huanShou';
import { range } from '#table/rows';
import { type HSData, type HSPhotoBookData, ProtoId } from '#types/proto';
import { codexShare, FIRST_BAG_SIZE, illusions } from './beasts';

const BAG = { most: 100, ingotsASlot: 5 };
const TOP_GRADE_CHANCE = 0.03;
/** The most that a beast is gifted with on one aptitude, and on one ability. */
const GIFT = { aptitude: 40, ability: 500 };
const JADE_FOR_A_BOOK: Partial<Record<number, number>> = { 3: 10, 4: 40, 5: 90 };

const asGoods = (cost: { id: number; num: number }[]) => cost.map(({ id, num }) => ({ IId: id, N: num }));

function bagOf(player: Player) {
  const BagSize = illusions(player).bagSize;
  return { BagSize, BagAddCost: BagSize < BAG.most ? BAG.ingotsASlot * BagSize : 0 };
}

const tellCodex = (player: Player) =>
  player.send(ProtoId.S2CHSPhotoBook_ID, { HSPhotoBookData: [...illusions(player).codex.values()] });

function bear(player: Player, IId: number): HSData {
  const state = illusions(player);
  const random = luck(player, 'illusion beast');
  const { Rarity = 0, AbilityType = 0, ZSPassiveSkillId = '' } = tables.Cfg_HS_Tab[IId] ?? {};
  const isTop = random() < TOP_GRADE_CHANCE;
  const roll = (Id: number, least: number, most: number) => ({ Id, Val: isTop ? most : between(random, least, most) });
  const Quatify = (tables.Cfg_HS_Qualify[Rarity] ?? []).map(({ QualifyId, Min, Max }) => roll(QualifyId, Min, Max));
  const Ability = (tables.Cfg_HS_Ability[AbilityType]?.[Rarity] ?? []).map(({ AbilityId, Min, Max }) =>
    roll(AbilityId, Min, Max),
  );
  const beast = {
    Id: ++state.lastId,
    IId,
    Lev: 1,
    ELev: 0,
    SELev: 0,
    Quatify,
    Ability,
    NatQuatify: Quatify.map(({ Id }) => roll(Id, 0, GIFT.aptitude)),
    NatAbility: Ability.map(({ Id }) => roll(Id, 0, GIFT.ability)),
    SkillStudy: String2Items(ZSPassiveSkillId).map(({ id }) => ({ SkillId: id, ZS: 1, Lock: 0 })),
  };
  state.owned.set(beast.Id, beast);
  for (const { Id, HSIds } of rowsOf(tables.Cfg_HS_PhotoBook))
    if (numbersOf(HSIds).includes(IId) && !state.codex.has(Id)) state.codex.set(Id, { Id, Active: 0, Star: 0, Fv: 0 });
  return beast;
}

function onBeast(player: Player, id: number, step: (beast: HSData) => number) {
  const beast = illusions(player).owned.get(id);
  const Tag = beast ? step(beast) : HS_TAG.unknown;
  return { Tag, Data: Tag ? null : beast };
}

function evolve(player: Player, id: number, line: HSLine) {
  return onBeast(player, id, (beast) => {
    const step = nextStep(tables, beast, line);
    const isSuper = line === HSLine.superEvolution;
    if (!step) return TAG.atTop;
    if (step.limit || (isSuper && !tables.Cfg_HS_Tab[beast.IId]?.SuperEvolutionLock)) return HS_TAG.unmet;
    const tag = pay(player, asGoods(step.cost));
    if (!tag) beast[isSuper ? 'SELev' : 'ELev']++;
    return tag;
  });
}

/** Into a free slot; without one, in place of any skill that is neither locked nor the kind's own. */
function study(player: Player, beast: HSData, itemId: number): number {
  const book = tables.Cfg_Item_Data[itemId];
  const kind = tables.Cfg_HS_Tab[beast.IId];
  if (book?.Type !== ItemType.BeastBook || !kind) return TAG.failed;
  const skills = beast.SkillStudy;
  const SkillId = book.DetailId;
  if (skills.some((skill) => skill.SkillId === SkillId)) return HS_TAG.learnt;
  const { id, num } = String2Item(tables.Cfg_HS_SkillStudy[kind.Rarity]?.LockCost);
  const tag = pay(
    player,
    asGoods(
      [
        { id: itemId, num: 1 },
        { id, num: num * lockedCount(beast) },
      ].filter((cost) => cost.num),
    ),
  );
  if (tag) return tag;
  if (skills.length < slotCount(tables, kind)) skills.push({ SkillId, ZS: 0, Lock: 0 });
  else
    draw(
      luck(player, 'domain skill'),
      skills.filter(({ ZS, Lock }) => !ZS && !Lock),
    ).SkillId = SkillId;
  return TAG.done;
}

function lock(beast: HSData, skillId: number, state: number): number {
  const skill = beast.SkillStudy.find(({ SkillId, ZS }) => SkillId === skillId && !ZS);
  const most = tables.Cfg_HS_SkillStudy[tables.Cfg_HS_Tab[beast.IId]?.Rarity ?? 0]?.MaxLock ?? 0;
  if (!skill) return TAG.failed;
  if (state && !skill.Lock && lockedCount(beast) >= most) return HS_TAG.locks;
  skill.Lock = state;
  return TAG.done;
}

function hatch(player: Player, eggId: number, count: number) {
  const { owned, bagSize } = illusions(player);
  const odds = tables.Cfg_HS_HSRankCreate.filter(({ EggId }) => EggId === eggId);
  if (!isOpen(player, RahiFn.eggs)) return { Tag: TAG.closed };
  if (count < 1 || odds.length === 0) return { Tag: TAG.failed };
  const Tag = owned.size + count > bagSize ? HS_TAG.full : pay(player, { IId: eggId, N: count });
  if (Tag) return { Tag };
  const isFirst = owned.size === 0;
  const HSData = range(count).map(() => bear(player, draw(luck(player, 'egg'), odds, (row) => row.Percent).Id));
  // The first joins the alien beast at once, without the player looking for the button that does it.
  if (isFirst && attrs(player).Show_Alien_Id) setAttrs(player, { Show_HS: HSData[0].Id });
  return { HSData };
}

function breed(player: Player, ids: number[]) {
  const state = illusions(player);
  const parents = [...new Set(ids)].flatMap((id) => state.owned.get(id) ?? []);
  if (parents.length !== 2) return { Tag: HS_TAG.unknown };
  const Tag = secondsOf(player) < state.breedTime ? HS_TAG.resting : pay(player, tables.Cfg_Config_HS.BreedCost);
  if (Tag) return { Tag };
  const { seconds, eggs } = breeding(tables, parents);
  const { eggId } = draw(luck(player, 'breeding'), eggs, ({ weight }) => weight);
  state.breedTime = secondsOf(player) + seconds;
  grant(player, { IId: eggId, N: 1 });
  return { EggId: eggId, BreedTime: state.breedTime };
}

function refine(player: Player, ids: number[]): number {
  const { owned } = illusions(player);
  const beasts = [...new Set(ids)].flatMap((id) => owned.get(id) ?? []);
  if (beasts.length === 0 || beasts.length !== ids.length) return HS_TAG.unknown;
  if (ids.includes(attrs(player).Show_HS)) return HS_TAG.attached;
  for (const { Id } of beasts) owned.delete(Id);
  grant(
    player,
    beasts.map(({ IId }) => tables.Cfg_HS_Tab[IId]?.RefineItems ?? ''),
  );
  return TAG.done;
}

function setStar(entry: HSPhotoBookData, Star: number): void {
  entry.Active = 1;
  entry.Star = Star;
  entry.Fv = Math.floor(codexShare(entry).FightValue);
}

function raiseSome(player: Player): void {
  const [first, top] = [5, 6, 3, 4, 1, 1, 3].map((kind) => bear(player, kind));
  first.Lev = 22;
  first.ELev = 4;
  first.SELev = 2;
  first.SkillStudy.push(
    ...[6, 2, 3].map((book, at) => ({ SkillId: HS_SKILL.book + book, ZS: 0, Lock: Number(at === 0) })),
  );
  top.Lev = 50;
  top.ELev = 10;
  top.SELev = 6;
  const entry = illusions(player).codex.get(4);
  if (entry) setStar(entry, 3);
  setAttrs(player, { Show_HS: first.Id });
}

/** Illusion beasts: eggs, breeding, growth, domain skills and the codex. `rahi.ts` counts their strength. */
export default feature({
  client: 's/m/rahi',
  onOpened: (player, functionId) =>
    functionId === RahiFn.eggs && grant(player, `${HS_ITEM.egg + 1}:2|${HS_ITEM.pill}:20`),
  onVeteran(player) {
    const { egg, spirit, book, ...materials } = HS_ITEM;
    grant(player, [
      [...Object.values(materials), ...range(6, spirit + 1)].map((id) => `${id}:500`),
      range(3, egg + 1).map((id) => `${id}:${FIRST_BAG_SIZE}`),
      range(10, book + 1).map((id) => `${id}:3`),
    ]);
  },
  onVisit: (player, query) => query.beasts && illusions(player).lastId === 0 && raiseSome(player),
  answers: {
    C2SHSData(player, _, respond) {
      const { owned, breedTime } = illusions(player);
      respond({ HSData: [...owned.values()], BreedTime: breedTime, ...bagOf(player) });
    },
    C2SHSLev(player, { Id }, respond) {
      const step = (beast: HSData) =>
        raise(player, beast, 'Lev', { step: (level) => tables.Cfg_HS_Level[level + 1], cost: (row) => row.CostItems });
      respond(onBeast(player, Id, step));
    },
    C2SHSELev: (player, { Id }, respond) => respond(evolve(player, Id, HSLine.evolution)),
    C2SHSSELev: (player, { Id }, respond) => respond(evolve(player, Id, HSLine.superEvolution)),
    C2SHSAttach(player, { Id }, respond) {
      const Tag = Id && onBeast(player, Id, () => (attrs(player).Show_Alien_Id ? TAG.done : HS_TAG.noAlien)).Tag;
      if (!Tag) setAttrs(player, { Show_HS: Id });
      respond({ Tag, Id });
    },
    C2SHSRefine: (player, { Ids }, respond) => respond({ Tag: refine(player, Ids), Ids }),
    C2SHSBagAdd(player, _, respond) {
      const N = bagOf(player).BagAddCost;
      const Tag = N ? pay(player, { IId: CURRENCY.ingot, N }) : TAG.atTop;
      if (!Tag) illusions(player).bagSize += tables.Cfg_Config_HS.BagAddCount;
      respond({ Tag, ...bagOf(player) });
    },
    C2SHSHatch(player, { EggId, Count }, respond) {
      const entries = illusions(player).codex.size;
      respond(hatch(player, EggId, Count));
      if (illusions(player).codex.size > entries) tellCodex(player);
    },
    C2SHSBreed: (player, { Ids }, respond) => respond(breed(player, Ids)),
    C2SHSSkillStudy(player, { Id, ItemId }, respond) {
      const Skill = Number(tables.Cfg_Item_Data[ItemId]?.DetailId) || 0;
      respond({
        ...onBeast(player, Id, (beast) => study(player, beast, ItemId)),
        Skill,
      });
    },
    C2SHSSkillLock(player, { Id, Skill, State }, respond) {
      const { Tag } = onBeast(player, Id, (beast) => lock(beast, Skill, State));
      respond({ Tag, Id, Skill, State });
    },
    C2SHSSkillRecove(player, { Books }, respond) {
      const isSound =
        Books.length > 0 && Books.every(({ A, B }) => B > 0 && tables.Cfg_Item_Data[A]?.Type === ItemType.BeastBook);
      const Tag = isSound
        ? pay(
            player,
            Books.map(({ A, B }) => ({ IId: A, N: B })),
          )
        : TAG.failed;
      const N = Books.reduce(
        (sum, { A, B }) => sum + B * (JADE_FOR_A_BOOK[tables.Cfg_Item_Data[A]?.Quality ?? 0] ?? 0),
        0,
      );
      if (!Tag) grant(player, { IId: CURRENCY.jade, N });
      respond({ Tag });
    },
    C2SHSPhotoBook: tellCodex,
    C2SHSPhotoBookActive(player, { Id }, respond) {
      const entry = illusions(player).codex.get(Id);
      const Tag = !entry ? HS_TAG.unknown : entry.Active ? TAG.taken : TAG.done;
      if (entry && !Tag) setStar(entry, 1);
      respond({ Tag, Data: entry });
    },
    C2SHSPhotoBookStar(player, { Id }, respond) {
      const entry = illusions(player).codex.get(Id);
      const cost = codexCost(tables, Id, entry?.Star ?? 0);
      const Tag = !entry?.Active ? HS_TAG.noEntry : cost ? pay(player, asGoods(cost)) : TAG.atTop;
      if (entry && !Tag) setStar(entry, entry.Star + 1);
      respond({ Tag, Id, Star: entry?.Star, Fv: entry?.Fv });
    },
  },
});
