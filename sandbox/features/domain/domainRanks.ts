/** The divine domain's rankings: of players, of the own camp, of sects and of camps, by war merit and by essence. */
import { CAMPS, DOMAIN_TAG } from '#s/m/newAct/shenYu/ids';
import { SYStage } from '#s/m/newAct/shenYu/stages';
import { attrs, CAST, feature, grant, type Player, rowsOf, SERVERS, TAG, tables } from '#sandbox/services';
import type { SZRanking } from '#types/proto';
import { peopleOf } from './land';
import { campOf, fame, ownCamp } from './member';
import { meritOf, showOf } from './people';
import { goodsOf, prizeOf } from './rewards';
import { hasTakenPart, perSeason, stageOf } from './season';

/** The types from 5 on measure the relic essence. */
const BY_ESSENCE = 4;
enum Kind {
  all = 1,
  camp,
  sects,
  camps,
}

const claims = perSeason(() => ({ taken: [] as number[] }));

const essenceOf = (player: Player, userId: number) =>
  userId === attrs(player).UserId ? fame(player).essence : Math.ceil(meritOf(player, userId) * 0.6);

type Place = Partial<SZRanking> & { RankValue: number; isOwn: boolean };

export function standingsOf(
  player: Player,
  type: number,
  scoreOf = (userId: number) => (type > BY_ESSENCE ? essenceOf : meritOf)(player, userId),
): (Place & { Sort: number })[] {
  const kind = type > BY_ESSENCE ? type - BY_ESSENCE : type;
  const own = attrs(player);
  const all = [own, ...CAST];
  const sumOf = (members: readonly { UserId: number }[]) =>
    members.reduce((sum, { UserId }) => sum + scoreOf(UserId), 0);
  const personal = (who: (typeof all)[number]): Place => ({
    Name: who.Nick,
    Camp: campOf(who.UserId),
    UserId: who.UserId,
    Xianzong: who.SectName,
    AreaId: who.ShowAreaId,
    RankValue: scoreOf(who.UserId),
    isOwn: who === own,
    Show: showOf(player, who.UserId) as SZRanking['Show'],
  });
  const places: Record<Kind, () => Place[]> = {
    [Kind.all]: () => all.map(personal),
    [Kind.camp]: () => [own, ...peopleOf(ownCamp(player))].map(personal),
    [Kind.sects]: () =>
      SERVERS.map(({ id, sect }) => ({
        Name: sect,
        Xianzong: sect,
        AreaId: id,
        isOwn: own.SectId === id,
        RankValue: sumOf(all.filter(({ SectId }) => SectId === id)),
      })),
    [Kind.camps]: () =>
      CAMPS.map((camp) => ({
        Name: tables.Cfg_SectionMap_Data[5101 + camp]?.Name,
        Camp: camp,
        isOwn: camp === ownCamp(player),
        RankValue: sumOf(all.filter(({ UserId }) => campOf(UserId) === camp)),
      })),
  };
  return (places[kind as Kind]?.() ?? [])
    .filter(({ RankValue }) => RankValue > 0)
    .sort((a, b) => b.RankValue - a.RankValue)
    .map((place, at) => ({ ...place, Sort: at + 1 }));
}

const ownPlace = (player: Player, type: number) => standingsOf(player, type).find(({ isOwn }) => isOwn)?.Sort ?? 0;

/** The reward of the own place or, beyond the list, of taking part; empty once it was taken. */
function take(player: Player, type: number): string {
  const { taken } = claims(player);
  const place = taken.includes(type) ? 0 : ownPlace(player, type);
  if (!place) return '';
  taken.push(type);
  const group = tables.Cfg_GodRankPrize_AwardId[`${type}_${place}`];
  return group ? goodsOf(player, group) : (tables.Cfg_GodRank_Data[type]?.Prize ?? '');
}

function claim(player: Player, type: number) {
  if (stageOf(player) < SYStage.SY_OVER || !tables.Cfg_GodRank_Data[type]) return { Tag: DOMAIN_TAG.closed };
  if (claims(player).taken.includes(type)) return { Tag: TAG.taken };
  const goods = take(player, type);
  if (!goods) return { Tag: TAG.failed };
  grant(player, goods);
  return { Tag: TAG.done, Type: type, Prize: prizeOf(goods) };
}

export default feature({
  client: 's/m/newAct/shenYu',
  seasonPrizes: (player) =>
    hasTakenPart(player) ? rowsOf(tables.Cfg_GodRank_Data).map(({ Id }) => take(player, Id)) : '',
  answers: {
    C2JSZRanking: (player, { Type, Start, Count }, respond) =>
      respond({
        Type,
        Start,
        SelfPos: ownPlace(player, Type),
        IsGet: Number(claims(player).taken.includes(Type)),
        Ranks: standingsOf(player, Type)
          .slice(Start, Start + Count)
          .map(({ isOwn: _isOwn, ...place }) => place),
      }),
    C2JSZGetRankPrize: (player, { Type }, respond) => respond(claim(player, Type)),
  },
});
