import { type RoleAttrs, RoleMD, toAttrLists } from '#m/mgr/RoleMD';
import { getL } from '#m/uts/packedNumbers';
import { RankFn, RankScope } from '#s/m/rank/ids';
import { feature, type Player } from '#sandbox/feature';
import { gearWorth } from '#sandbox/features/forge/parts';
import { randomFor } from '#sandbox/services/luck';
import { TAG } from '#sandbox/services/tags';
import { CAST, NEIGHBOURS, type Person, shownAttrs } from '#sandbox/world/cast';
import { ITEM } from '#table/items';
import type { Sent, SimpleRank } from '#types/proto';
import { grant } from './bag';
import { levelOf } from './level';
import { attrs, setAttrs } from './role';

export interface Contest {
  /** The player's value. Nobody is ranked with 0. */
  own: number;
  /** Each person's value, or about what the best has: the others follow by their might, in an order of this value's own. */
  others: number | ((who: Person) => number);
  /** The neighbours when absent; `CAST` across servers. */
  people?: readonly Person[];
  /** A second value of each place: rounds, a time. */
  detail?(who: Readonly<RoleAttrs>): number;
  /** Further fields of a place in an activity's ranking. */
  more?(userId: number): Sent<SimpleRank>;
}

/** One of the rankings that `C2SAllRank` asks for. */
export interface Ranking {
  /** 1, a role attribute, when absent. */
  type?: number;
  param: number;
  contest(player: Player): Contest;
}

const BY_ATTRIBUTE = 1;
const PARAM = { fightValue: 9999, gear: 828, level: 830 };
/** The share of a person's fight value that comes from equipment. */
const GEAR_SHARE = 0.2;
/** How far a person may fall short of what their might promises. */
const SPREAD = 0.25;
const RESPECT = { attrs: ['Respect', 'RespectUnion'], prize: { IId: ITEM.ingot, N: 20 } } as const;

function placeOf(who: Readonly<RoleAttrs>, SortValue: number, SortValue1 = 0) {
  const { UserId: Id, Nick: Name, WorldName: World, FightValue: Fv, Show_Head: Head, Show_HeadFrame: HeadFrame } = who;
  return { who, R: 0, Id, Name, World, SortValue, SortValue1, Fv, Level: getL(who.Level), Head, HeadFrame };
}

export type Place = ReturnType<typeof placeOf>;

/** Best first, with the player's real place; of equals, the player is the last. `own.R` is 0 for the unranked. */
export function ranking(player: Player, { own, others, people = NEIGHBOURS, detail }: Contest) {
  const scoreOf = (who: Person) =>
    typeof others === 'number'
      ? Math.ceil(others * who.might ** 2 * (1 - SPREAD * randomFor(`${others}/${who.UserId}`)()))
      : others(who);
  const mine = placeOf(attrs(player), own, detail?.(attrs(player)));
  const places = [...people.map((who) => placeOf(who, scoreOf(who), detail?.(who))), mine]
    .filter(({ SortValue }) => SortValue > 0)
    .sort((a, b) => b.SortValue - a.SortValue);
  for (const [index, place] of places.entries()) place.R = index + 1;
  return { places, own: mine };
}

/** The places that a request asks for, in the fields that the replies of all rankings share. */
export function rankReply(
  player: Player,
  contest: Contest,
  asked: { FullDataRank: readonly number[]; SimpleDataRank: readonly number[] },
) {
  const { places, own } = ranking(player, contest);
  const full = ({ R, Id, who }: Place) => ({ R, Id, Pet: { IId: who.Show_PetId1 }, ...toAttrLists(shownAttrs(who)) });
  return {
    FullDataRank: places.filter(({ R }) => asked.FullDataRank.includes(R)).map(full),
    SimpleDataRank: places.filter(({ R }) => asked.SimpleDataRank.includes(R)),
    MyData: own,
  };
}

/** A ranking that no feature has declared goes by the role attribute of that key, and is empty if there is none. */
function contestOf(player: Player, type: number, param: number): Contest {
  const declared = player.world.features
    .flatMap(({ rankings = [] }) => rankings)
    .find((each) => (each.type ?? BY_ATTRIBUTE) === type && each.param === param);
  if (declared) return declared.contest(player);
  const name = type === BY_ATTRIBUTE ? RoleMD.AttrType[param] : undefined;
  const scoreOf = (who: Readonly<RoleAttrs>) => (name && Number(who[name])) || 0;
  return { own: scoreOf(attrs(player)), others: scoreOf };
}

function payRespect(player: Player, type: number): number {
  const name = RESPECT.attrs[type];
  if (!name) return TAG.failed;
  if (attrs(player)[name]) return TAG.noTimes;
  setAttrs(player, { [name]: 1 });
  grant(player, RESPECT.prize);
  return TAG.done;
}

/** Answers for the `rankings` of all features, and the daily respect to the best. */
export default feature({
  client: 's/m/mainRk',
  rankings: [
    {
      param: PARAM.fightValue,
      contest: (player) => ({ own: attrs(player).FightValue, others: (who) => who.FightValue }),
    },
    { param: PARAM.level, contest: (player) => ({ own: levelOf(player), others: (who) => who.Level }) },
    {
      param: PARAM.gear,
      contest: (player) => ({
        own: gearWorth(player),
        others: (who) => Math.round(who.FightValue * GEAR_SHARE),
      }),
    },
  ],
  hosted: {
    [RankFn.worship]: (player) => (payRespect(player, RankScope.server) ? [] : RESPECT.prize),
    [RankFn.crossServer]: (player) => (payRespect(player, RankScope.cross) ? [] : RESPECT.prize),
  },
  onNewDay: (player) => setAttrs(player, { Respect: 0, RespectUnion: 0 }),
  answers: {
    C2SAllRank(player, request, respond) {
      const { Type, Param, DataType } = request;
      const reply = rankReply(
        player,
        { people: DataType ? CAST : NEIGHBOURS, ...contestOf(player, Type, Param) },
        request,
      );
      const withGear = (place: Place) => ({ ...place, EquipFv: Param === PARAM.gear ? place.SortValue : 0 });
      const short = { SimpleDataRank: reply.SimpleDataRank.map(withGear), MyData: withGear(reply.MyData) };
      respond({ Type, Param, DataType, ...reply, ...short });
    },
    C2SRespect: (player, { Type }, respond) => respond({ Type, Tag: payRespect(player, Type) }),
  },
});
