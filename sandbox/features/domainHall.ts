/** The champions of the divine domain's seasons: worship, the daily blessing and the old rankings. */
import { toAttrLists } from '#m/mgr/RoleMD';
import { DOMAIN_ITEM } from '#s/m/newAct/shenYu/ids';
import { SYStage } from '#s/m/newAct/shenYu/stages';
import { meritOf } from '#sandbox/domain/people';
import { onSeason, stageOf, termOf } from '#sandbox/domain/season';
import { CAST, daily, feature, grant, type Player, slice, TAG } from '#sandbox/services';
import { type Person, shownAttrs } from '#sandbox/world/cast';
import { type HallChampion, ProtoId } from '#types/proto';

const LISTED = 20;
const BLESSING = `${DOMAIN_ITEM.essence}:50`;

/**
 * Both flags here start false. Only a visit with a hall query changes isFirstSeason, and
 * lastSeason then answers 0 whatever the term is.
 */
const visited = slice(() => ({ isFirstSeason: false }));
const today = daily(() => ({ Prayed: false, Blessed: false }));

/** The last season that is decided; 0 for none. */
const lastSeason = (player: Player) =>
  visited(player).isFirstSeason ? 0 : termOf(player) - Number(stageOf(player) < SYStage.SY_OVER);

/** Best first. Each season has another champion than the one before. */
function standings(season: number): Person[] {
  // Turns the list by 7 places a season. As 7 and 20 share no factor, the start passes through all
  // 20 places before it repeats: season 3 gives 21 % 20 = 1, so CAST[1] leads and CAST[0] comes
  // last.
  const first = (season * 7) % LISTED;
  return [...CAST.slice(first, LISTED), ...CAST.slice(0, first)];
}

const idOf = ({ UserId }: Person) => `SY${UserId}`;

function championOf(player: Player, Season: number): HallChampion | undefined {
  // Season 0 stands for no decided season, so it has no champion.
  if (Season < 1) return undefined;
  const who = standings(Season)[0];
  return {
    ...{
      Season,
      UserId: who.UserId,
      ShenYuId: idOf(who),
      RankValue: who.FightValue,
      ShenWei: meritOf(player, who.UserId),
    },
    Show: { UserId: who.UserId, ...toAttrLists(shownAttrs(who)) },
  };
}

function tellHall(player: Player): void {
  // In term 4 this is 3 before SY_OVER and 4 from then on. In term 1 before SY_OVER it is 0, and
  // Top is then undefined.
  const Season = lastSeason(player);
  player.send(ProtoId.S2CShenYuHallTopPlayer_ID, { Season, Top: championOf(player, Season), ...today(player) });
}

/**
 * Without a decided season the deed is refused and stays unused for the day. The deed is marked
 * before its gain is granted; praying passes no gain and only sets its mark.
 */
function doOnce(player: Player, deed: 'Prayed' | 'Blessed', gain = ''): number {
  if (!lastSeason(player)) return TAG.closed;
  if (today(player)[deed]) return TAG.taken;
  today(player)[deed] = true;
  if (gain) grant(player, gain);
  return TAG.done;
}

onSeason(tellHall);

export default feature({
  visits: [{ title: 'Divine domain: no champion yet', query: { veteran: 1, hall: 'new' } }],
  onVisit(player, { hall }) {
    if (hall) visited(player).isFirstSeason = hall === 'new';
  },
  onDomain: tellHall,
  onNewDay: tellHall,
  answers: {
    C2SShenYuHallTopPlayer: tellHall,
    C2SShenYuHallPray(player, { Season }) {
      // A season other than the last decided one fails before doOnce runs, so it does not use up
      // the day's prayer.
      const Tag = Season === lastSeason(player) ? doOnce(player, 'Prayed') : TAG.failed;
      player.send(ProtoId.S2CShenYuHallPray_ID, { Tag });
    },
    C2SShenYuHallBless: (player) =>
      player.send(ProtoId.S2CShenYuHallBless_ID, { Tag: doOnce(player, 'Blessed', BLESSING) }),
    C2SShenYuHallSeasonRank(player, { Season }) {
      // Each place has 7% less than the one above: a merit of 1000 gives 1000, 930 and 865.
      const Ranks = standings(Season).map((who, at) => ({
        ...{ Rank: at + 1, Name: who.Nick, ShenYuId: idOf(who) },
        Military: Math.round(meritOf(player, CAST[0].UserId) * 0.93 ** at),
      }));
      player.send(ProtoId.S2CShenYuHallSeasonRank_ID, { Season, Ranks });
    },
    C2SShenYuHallSeasonTop: (player) =>
      player.send(ProtoId.S2CShenYuHallSeasonTop_ID, { Top: championOf(player, lastSeason(player)) }),
  },
});
