/** The mecha: its pieces and suits, its cores, and the soldier souls. */
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { AttrType } from '#m/mgr/PlyArT';
import { numbersOf, String2Item, str2Array } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { EquipFuncId, PARTS } from '#s/com/equip/kinds';
import { WORN } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { CoreBoost, MechaFn } from '#s/m/yanJia/ids';
import { pillsIn } from '#s/m/yanJia/soulPills';
import { atBest, learntFrom, skinSkills } from '#sandbox/features/growth/skinSkills';
import { besideRole } from '#sandbox/fight/besideRole';
import {
  attrs,
  feature,
  grant,
  type Held,
  isOpen,
  itemsOf,
  type Player,
  pay,
  raise,
  rowsOf,
  type Share,
  setAttrs,
  slice,
  sumOf,
  TAG,
  tables,
  tellItems,
  userData,
} from '#sandbox/services';
import { GUARD, MECHA_GOODS, MECHA_ITEM, MECHA_TAG, pieceId } from '#table/yanJia';
import { type EquipCore, ProtoId, type SkinsExtData } from '#types/proto';
import { skinsShare } from './growth/skin';

type Piece = Held & { Lev: number };

const FuncId = EquipFuncId.YJXT;
const TOP_RIVAL = 150_000;

const state = slice(() => ({
  cores: [] as EquipCore[],
  souls: tables.Cfg_YanJia_SoldierSoul_Data.filter(({ Lev }) => !Lev).map(({ Id }) => ({ Id, Lev: 0, Count: 0 })),
  soulSkill: 0,
}));

const suits = () => rowsOf(tables.Cfg_YanJiaSuit_Data);
const suitOf = (itemId: number) => suits().find(({ SuitItemId }) => numbersOf(SuitItemId).includes(itemId));
const slotOf = ({ IId }: Held) => tables.Cfg_Item_Data[IId]?.EquipPart;
const stepOf = ({ IId }: Held, level: number) => tables.Cfg_YanJiaSuit_Lev_Data[`${suitOf(IId)?.Typ}_${level}`];
const piecesOf = (player: Player) =>
  itemsOf(player).filter(({ IId }) => tables.Cfg_Item_Data[IId]?.ObjType === FuncType.YanJa) as Piece[];
const piecesIn = (player: Player, type: number) => piecesOf(player).filter(({ IId }) => suitOf(IId)?.Typ === type);
const coreOf = (player: Player, id: number) => state(player).cores.find(({ Id }) => Id === id);
const soulRow = (id: number, level: number) =>
  tables.Cfg_YanJia_SoldierSoul_Data.find(({ Id, Lev }) => Id === id && Lev === level);

/** With six pieces worn, the plainest gives the suit and the lowest the level. */
function fitting(player: Player) {
  const worn = piecesOf(player).filter(({ Pos }) => Pos === WORN);
  if (worn.length < PARTS.length) return undefined;
  const [suit] = worn.flatMap(({ IId }) => suitOf(IId) ?? []).sort((a, b) => a.Quality - b.Quality);
  return { suit, level: Math.min(...worn.map(({ Lev }) => Lev)) };
}

function tell(player: Player): void {
  const { suit, level } = fitting(player) ?? {};
  if (suit && attrs(player).Show_YanJiaId) setAttrs(player, { Show_YanJiaId: suit.Quality });
  const Info = { FuncId, Lev_YanJia: level, SuitType: suit?.Typ, CoreList: state(player).cores };
  player.send(ProtoId.S2CEquipInfo_ID, { Info });
}

function tellSouls(player: Player): void {
  const { souls, soulSkill } = state(player);
  player.send(ProtoId.S2CGetYanJiaSoldierSoulData_ID, { SoldierSoulDrug: souls, SoldierSoulSkillLev: soulSkill });
}

/** Runs a change if its function is open, and sends what it has changed. */
function changing(player: Player, fn: number, change: () => number) {
  const Tag = isOpen(player, fn) ? change() : TAG.closed;
  if (!Tag) (fn === MechaFn.soldierSouls ? tellSouls : tell)(player);
  return { Tag, FuncId };
}

function put(player: Player, piece: Piece | undefined): number {
  if (!piece) return TAG.fewItems;
  const changed = piecesOf(player).filter((each) => slotOf(each) === slotOf(piece));
  for (const each of changed) each.Pos = each === piece ? WORN : 0;
  tellItems(player, changed);
  return TAG.done;
}

function make(player: Player, itemId: number, Lev = 1): Piece {
  const piece = Object.assign(grant(player, `${itemId}:1`)[0], { Lev });
  tellItems(player, [piece]);
  return piece;
}

function forge(player: Player, itemId: number): number {
  const row = tables.Cfg_YanJiaSuit_Forge_Data[itemId];
  if (!row) return TAG.failed;
  const tag = piecesOf(player).some(({ IId }) => IId === itemId)
    ? MECHA_TAG.owned
    : pay(player, [row.CostItem, row.CostMoney]);
  if (!tag) make(player, itemId);
  return tag;
}

function raisePiece(player: Player, piece: Piece | undefined): number {
  if (!piece) return TAG.failed;
  const tag = raise(player, piece, 'Lev', { step: (level) => stepOf(piece, level + 1), cost: (row) => row.CostItem });
  if (!tag) tellItems(player, [piece]);
  return tag;
}

/** One level for each piece that holds the suit back, as far as the goods last. The iron serves the next suit too. */
function raiseSuit(player: Player, type: number): number {
  const pieces = piecesIn(player, type);
  const lowest = Math.min(...pieces.map(({ Lev }) => Lev));
  const [first = TAG.failed] = pieces.filter(({ Lev }) => Lev === lowest).map((piece) => raisePiece(player, piece));
  return first;
}

function activate(player: Player): number {
  const suit = fitting(player)?.suit;
  if (attrs(player).Show_YanJiaId) return MECHA_TAG.owned;
  if (!suit) return MECHA_TAG.fewPieces;
  setAttrs(player, { Show_YanJiaId: suit.Quality });
  return TAG.done;
}

function unlockCore(player: Player, Id: number): number {
  const row = tables.Cfg_YanJiaCore_Data[Id];
  if (!row) return TAG.failed;
  const tag = coreOf(player, Id) ? MECHA_TAG.owned : pay(player, `${row.UnLockItem}:1`);
  if (!tag) state(player).cores.push({ Id, Lev: 1, Star: 1, Wear: 0 });
  return tag;
}

function raiseCore(player: Player, id: number, field: 'Lev' | 'Star'): number {
  const core = coreOf(player, id);
  const steps = field === 'Lev' ? tables.Cfg_YanJiaCore_Leve_Data : tables.Cfg_YanJiaCore_Star_Data;
  if (!core) return MECHA_TAG.notOwned;
  return raise(player, core, field, { step: (now) => steps[`${id}_${now + 1}`]?.CostItem, cost: (cost) => cost });
}

function wearCore(player: Player, id: number): number {
  if (!attrs(player).Show_YanJiaId) return MECHA_TAG.inactive;
  if (!coreOf(player, id)) return MECHA_TAG.notOwned;
  for (const core of state(player).cores) core.Wear = Number(core.Id === id);
  return TAG.done;
}

/** No more is eaten than the next level takes. */
function feed(player: Player, id: number, count: number): number {
  const soul = state(player).souls.find(({ Id }) => Id === id);
  const next = soul && soulRow(id, soul.Lev + 1);
  if (!soul || !next) return TAG.atTop;
  const N = Math.min(count, next.ItemCount - soul.Count);
  const tag = pay(player, `${next.ItemId}:1`, { times: N });
  if (!tag)
    Object.assign(soul, soul.Count + N < next.ItemCount ? { Count: soul.Count + N } : { Lev: next.Lev, Count: 0 });
  return tag;
}

function raiseSoulSkill(player: Player): number {
  const own = state(player);
  const step = str2Array(tables.Cfg_Config_YanJia.SoldierSoulSkillUp).find(({ a }) => a === own.soulSkill + 1);
  if (!step) return TAG.atTop;
  if (own.souls.some(({ Lev }) => Lev < step.b)) return MECHA_TAG.lowSouls;
  own.soulSkill++;
  return TAG.done;
}

function soulShare(player: Player): Share {
  const { souls, soulSkill } = state(player);
  const shares = souls.map((soul) => {
    const row = soulRow(soul.Id, soul.Lev);
    return [row?.BaseAttr, sumOf(tables.Cfg_Item_Data[row?.ItemId ?? 0]?.AttrId, pillsIn(tables, soul))];
  });
  return [shares, sumOf(tables.Cfg_Config_YanJia.SoldierSoulSkillAttr, soulSkill)];
}

/** The mecha's pages multiply a set's worth as a whole, and so does this. */
const multiplied = (set: Share, factor: number) => sumOf(sumOf(set), factor);
const times = (set: Share, row?: { AttrPerct: number }) => multiplied(set, (row?.AttrPerct ?? WHOLE) / WHOLE);
const baseOf = ({ Id }: EquipCore) => tables.Cfg_YanJiaCore_Data[Id]?.BaseAttr;
const wholeSuits = (player: Player) =>
  suits().flatMap((suit) => (piecesIn(player, suit.Typ).length >= PARTS.length ? suit.SuitAttr : []));

/** The mecha itself, at its level and with what its worn core boosts. */
function mechaShare(player: Player): Share {
  const { cores } = state(player);
  const mecha = tables.Cfg_YanJia_Data[attrs(player).Show_YanJiaId];
  if (!mecha) return undefined;
  const worn = cores.find(({ Wear }) => Wear);
  const star = worn && tables.Cfg_YanJiaCore_Star_Data[`${worn.Id}_${worn.Star}`];
  const boosted: Record<number, Share> = {
    [CoreBoost.mecha]: mecha.BaseAttr,
    [CoreBoost.suits]: wholeSuits(player),
    [CoreBoost.cores]: cores.map(baseOf),
  };
  return [
    times(mecha.BaseAttr, tables.Cfg_YanJia_Lev_Data[fitting(player)?.level ?? 0]),
    str2Array(star?.AttrPect).map(({ a, b }) => multiplied(boosted[a], b / WHOLE - 1)),
  ];
}

/** As the mecha's page has it, with the skins and without what is not worn. */
export const mechaWorth = (player: Player): number =>
  sumOf([mechaShare(player), skinsShare(player, FuncType.YanJa)]).FightValue;

function shareOf(player: Player): Share {
  const { cores } = state(player);
  const held = [
    piecesOf(player).map((piece) => times(tables.Cfg_Item_Data[piece.IId]?.AttrId, stepOf(piece, piece.Lev))),
    cores.map((core) => times(baseOf(core), tables.Cfg_YanJiaCore_Leve_Data[`${core.Id}_${core.Lev}`])),
    wholeSuits(player),
    soulShare(player),
  ];
  const mecha = tables.Cfg_YanJia_Data[attrs(player).Show_YanJiaId];
  if (!mecha) return held;
  const worn = cores.find(({ Wear }) => Wear);
  const star = worn && tables.Cfg_YanJiaCore_Star_Data[`${worn.Id}_${worn.Star}`];
  const skillLevel = String2Item(mecha.BaseSkills).num + (star?.SuitSkillLev ?? 0);
  return [held, mechaShare(player), sumOf(tables.Cfg_Config_YanJia.SuitSkillAttr, skillLevel)];
}

/** Stage 1: the first suit is worn and the mecha active. Stage 2: well on in every line. */
function bringUp(player: Player, stage: number): void {
  for (const slot of PARTS) put(player, make(player, pieceId(stage, slot), stage > 1 ? 5 + slot : 1));
  activate(player);
  if (stage < 2) return;
  for (const slot of [1, 2, 4]) make(player, pieceId(3, slot));
  state(player).cores = [
    { Id: 2, Lev: 8, Star: 2, Wear: 1 },
    { Id: 1, Lev: 20, Star: 5, Wear: 0 },
  ];
  for (const soul of state(player).souls) {
    soul.Lev = 2 + soul.Id;
    soul.Count = 3;
  }
  state(player).soulSkill = 1;
}

/** The mecha that follows the role shows how far its worn skin is cast. */
function showCasting(player: Player): void {
  const now = attrs(player);
  const lines = (userData(player).SkinsExt ?? []) as SkinsExtData[];
  const { Grade = 0, Level = 0 } = lines.find(({ Id }) => Id === now.Show_YanJia_Skin) ?? {};
  if (now.Show_YanJiaZJ_Grade !== Grade || now.Show_YanJiaZJ_Level !== Level)
    setAttrs(player, { Show_YanJiaZJ_Grade: Grade, Show_YanJiaZJ_Level: Level });
}

export default feature({
  client: 's/m/yanJia',
  strength: shareOf,
  afterChange: (player) => attrs(player).Show_YanJiaId > 0 && showCasting(player),
  rankings: [
    {
      param: AttrType.AttrType_YanJiaSysFV,
      contest: (player) => ({ own: mechaWorth(player), others: TOP_RIVAL }),
    },
  ],
  onVeteran(player) {
    const plenty = [MECHA_ITEM.iron, MECHA_ITEM.gears, MECHA_ITEM.coreOil, GUARD.stone];
    grant(player, [...MECHA_GOODS.map(({ Id }) => `${Id}:30`), ...plenty.map((id) => `${id}:600`)]);
  },
  visits: [
    { title: 'Mecha: just activated', query: { veteran: 1, mecha: 1 } },
    { title: 'Mecha: the second suit, two cores, soldier souls', query: { veteran: 1, mecha: 2 } },
  ],
  onVisit(player, { mecha }) {
    if (mecha && piecesOf(player).length === 0) player.quietly(() => bringUp(player, Math.min(Number(mecha), 2)));
  },
  equipment: {
    [FuncId]: {
      wear: (player, _, slot, id) =>
        changing(player, FuncType.YanJia, () =>
          put(
            player,
            piecesOf(player).findLast((piece) => slotOf(piece) === slot && (!id || piece.Id === id)),
          ),
        ).Tag,
      combine: () => TAG.failed,
      tell: (player) => isOpen(player, FuncType.YanJia) && tell(player),
    },
  },
  partners: { [FuncType.YanJia]: (player) => attrs(player).Show_YanJiaId },
  companions(player, role) {
    const { Show_YanJiaId, Show_YanJia_Skin, Show_FaZheng_YanJia } = attrs(player);
    const mecha = tables.Cfg_YanJia_Data[Show_YanJiaId];
    if (!mecha) return [];
    const { Name: name, AnimId } = tables.Cfg_Skin_Data[Show_YanJia_Skin] ?? mecha;
    const skills = atBest([...learntFrom(mecha.ActiveSkills), ...skinSkills(player, Show_YanJia_Skin)]);
    const look = { kind: UNIT_TYPE.YanJia, look: Number(AnimId), attrs: { Show_YanJia_Skin, Show_FaZheng_YanJia } };
    const raised = sumOf([shareOf(player), skinsShare(player, FuncType.YanJa)]).FightValue;
    return [{ name, ...look, ...besideRole(player, raised, role), skills }];
  },
  answers: {
    C2SYanJiaActive: (player, _, respond) => respond(changing(player, FuncType.YanJia, () => activate(player))),
    C2SYanJiaCompose: (player, { ItemId }, respond) =>
      respond(changing(player, MechaFn.suits, () => forge(player, ItemId))),
    C2SYanJiaUpLev(player, { Id }, respond) {
      const piece = piecesOf(player).find((each) => each.Id === Id);
      respond(changing(player, MechaFn.suits, () => raisePiece(player, piece)));
    },
    C2SYanJiaOneKeyUpLev: (player, { SuitType }, respond) =>
      respond(changing(player, MechaFn.suits, () => raiseSuit(player, SuitType))),
    C2SYanJiaCoreActive: (player, { CoreId }, respond) =>
      respond({
        CoreId,
        ...changing(player, MechaFn.cores, () => unlockCore(player, CoreId)),
      }),
    C2SYanJiaCoreLev: (player, { CoreId }, respond) =>
      respond({
        CoreId,
        ...changing(player, MechaFn.cores, () => raiseCore(player, CoreId, 'Lev')),
      }),
    C2SYanJiaCoreStar: (player, { CoreId }, respond) =>
      respond({
        CoreId,
        ...changing(player, MechaFn.cores, () => raiseCore(player, CoreId, 'Star')),
      }),
    C2SYanJiaCoreWear: (player, { CoreId }, respond) =>
      respond({
        CoreId,
        ...changing(player, MechaFn.cores, () => wearCore(player, CoreId)),
      }),
    C2SGetYanJiaSoldierSoulData: tellSouls,
    C2SYanJiaSoldierSoulEat: (player, { Id, Count }, respond) =>
      respond({
        Tag: changing(player, MechaFn.soldierSouls, () => feed(player, Id, Count)).Tag,
      }),
    C2SYanJiaSoldierSoulSkillUp: (player, _, respond) =>
      respond({
        Tag: changing(player, MechaFn.soldierSouls, () => raiseSoulSkill(player)).Tag,
      }),
  },
});
