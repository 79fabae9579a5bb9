/** A dropped line and a reload in the middle of whatever goes on: the player has there again what he had. */
import { expect, test } from 'vitest';
import { MapID } from '#m/cfg/mapKinds';
import { HOUR, MINUTE } from '#m/uts/timeUnits';
import { NBAActId } from '#s/m/arena/topCpt/ids';
import { BossFn, WORLD_BOSS_ACT } from '#s/m/boss/ids';
import { SKY_ACT } from '#s/m/boss/ttBoss/ids';
import { MailM } from '#s/m/mail/MailM';
import { SectM } from '#s/m/sect/SectM';
import { SEEKERS } from '#sandbox/features/marry/rings';
import {
  attrs,
  countOf,
  isFighting,
  itemsOf,
  matchesFor,
  NEIGHBOURS,
  type Player,
  secondsOf,
  setAttrs,
} from '#sandbox/services';
import { WED_ITEM } from '#table/marry';
import { SEARCH_ITEMS, TRAP_ITEMS } from '#table/park';
import { Cfg_GameAssistant } from '#table/settings';
import { dropLine, reload, say } from '#tests/support/cuts';
import { type HeadlessGame, playHeadless } from '#tests/support/headless';
import { Msg, ProtoId } from '#types/proto';

/** What can be tapped in the bars of the lobby and of the scene, without what comes and goes with the fights. */
const controls = (game: HeadlessGame) =>
  [...game.screen().matchAll(/(?:LobUI|Top1)\n(?: {4}texts.*\n)?(?:(?! {2,4}\w+\/| {4}to tap).*\n)* {4}to tap: (.*)/g)]
    .flatMap(([, names]) => names.split(' | '))
    .filter((name) => !/^(template|clearCD|\d+$|pet\d|btn_close|qipaoNode)/.test(name))
    .sort();

test.each<[scene: string, mapId: number, query: Record<string, string | number>, join: () => void]>([
  ['the world boss', 2004, { now: '2025-06-02T18:25' }, () => say(ProtoId.C2SJoinActive_ID, { AId: WORLD_BOSS_ACT })],
  ['the sky tower', 2611, { now: '2025-06-02T20:01' }, () => say(ProtoId.C2SJoinActive_ID, { AId: SKY_ACT })],
  ['a multi-person boss', 2010, {}, () => say(ProtoId.C2SMultiBossJoinScene_ID, { Id: 1 })],
  ['the boss home', 2050, {}, () => say(ProtoId.C2SBossHomeJoinScene_ID, { HomeId: 1 })],
  ['the secret realm', 2601, {}, () => say(ProtoId.C2SBossMiJingJoinScene_ID, { LayerId: 1 })],
  ['the boss area', 2554, {}, () => say(ProtoId.C2SZVJoinScene_ID, { InsId: 11 })],
  ['a beast land', 2555, {}, () => say(ProtoId.C2SXsdJoinScene_ID, { XsdId: 1, BossId: 1 })],
  ['the beast park', 2341, { now: '2025-06-02T21:30' }, () => say(ProtoId.C2SEnterAniPark_ID)],
  ['the pasture', 2342, { now: '2025-06-02T14:00' }, () => say(ProtoId.C2SEnterPasture_ID)],
  ['the extreme challenge', 2400, { now: '2025-06-02T10:00' }, () => say(ProtoId.C2SJoinLimitFight_ID)],
  ['extreme survival', 2331, { now: '2025-06-02T13:00' }, () => say(ProtoId.C2SJXSCSignUp_ID)],
  ['the relic contest', 2450, { now: '2025-06-02T16:20' }, () => say(ProtoId.C2SYiJiJoinScene_ID, { Id: 1 })],
  ['the demon gate', 2701, { now: '2025-06-05T20:00' }, () => say(ProtoId.C2SEnterYJYM_ID)],
  ['the hall of champions', 3003, {}, () => say(ProtoId.C2SShenYuHallEnter_ID)],
  ['the divine domain', 3002, {}, () => say(ProtoId.C2SEnterShenYu_ID)],
  ['the god-beast trial', 2104, { now: '2025-06-03T19:00' }, () => say(ProtoId.C2SGodAnimalEnter_ID)],
  ['a trial', 2321, {}, () => say(ProtoId.C2SEnterSLFB_ID, { Id: 1 })],
  ['an encounter', 2501, { luck: 3 }, () => say(ProtoId.C2SActLuckEnter_ID, { ActId: 1 })],
  [
    'the city war',
    2551,
    { family: 'head', now: '2025-06-07T20:31' },
    () => say(ProtoId.C2SCityWarJoin_ID, { CityId: 1 }),
  ],
  ['the sect war', 2567, { now: '2025-06-06T20:31' }, () => say(ProtoId.C2SSectWarJoin_ID, { CityId: 1 })],
  [
    'the peak contest',
    2410,
    { peak: 'in', now: '2025-06-07T20:01' },
    () => say(ProtoId.C2SJoinActive_ID, { AId: NBAActId.Act_NBA_2 }),
  ],
])('%s stands again, with all its bars', async (_, mapId, query, join) => {
  const game = await playHeadless({ veteran: 1, ...query });
  join();
  await game.until('the scene', () => attrs(game.player).MapId === mapId);
  await game.pass(4);
  await game.fightEnds();
  const before = controls(game);
  expect(before.length).toBeGreaterThan(3);
  for (const cut of [dropLine, reload]) {
    await cut(game);
    await game.until(`${before} after ${cut.name}`, () => `${controls(game)}` === `${before}`, 40);
    expect(attrs(game.player).MapId).toBe(mapId);
  }
});

interface Undertaking {
  what: string;
  query?: Record<string, string | number>;
  begin(game: HeadlessGame): unknown;
  /** What it must still come to. */
  ends(player: Player): unknown;
}

const UNDERTAKINGS: Undertaking[] = [
  {
    what: 'a proposal',
    query: { marry: 'single' },
    begin({ player }) {
      const ring = itemsOf(player).find(({ IId }) => IId === WED_ITEM.ring)!;
      say(ProtoId.C2SPropose_ID, { UserId: SEEKERS[0].UserId, RingId: ring.Id, GiftIds: [] });
    },
    ends: (player) => attrs(player).MarryPartner === SEEKERS[0].UserId,
  },
  {
    what: 'a commission',
    begin({ player }) {
      const UserId = matchesFor(2 * attrs(player).FightValue, 8, NEIGHBOURS)[0].UserId;
      say(ProtoId.C2SReceiveEntrust_ID, { EntrustId: BossFn.beastLand, UserId });
    },
    ends: () => MailM.I.list().some(({ Title }) => Title === '委托完成'),
  },
  {
    what: 'a trap',
    query: { now: '2025-06-02T12:00', map: MapID.zooKFBat },
    begin: () => say(ProtoId.C2SPastureUseTrap_ID, { ItemId: TRAP_ITEMS[3] }),
    ends: () => SectM.I.pasture.YBTrapList[0]?.PetId,
  },
  {
    what: 'the automatic search of the beast park',
    query: { map: MapID.zooBat },
    begin: () => say(ProtoId.C2SAniParkAutoSearch_ID, { ItemIds: SEARCH_ITEMS }),
    ends: (player) => countOf(player, SEARCH_ITEMS[0]) < 197,
  },
  {
    what: 'hosting',
    begin({ player }) {
      setAttrs(player, { Guard: secondsOf(player) + HOUR });
      const chores = Cfg_GameAssistant.filter(({ Id = 0 }) => [502, 501].includes(Id));
      say(ProtoId.C2SStartHelper_ID, { Cfg: chores.map(({ Id, FunId }) => new Msg.GamAstTask({ Id, FuncId: FunId })) });
    },
    ends: (player) => attrs(player).Respect && attrs(player).RespectUnion,
  },
  {
    what: 'an application to a family',
    query: { family: 'none' },
    begin({ player }) {
      const kin = NEIGHBOURS.find(({ SectId }) => SectId === attrs(player).SectId)!;
      say(ProtoId.C2SFamilyApplyJoin_ID, { FamilyId: kin.FamilyId });
    },
    ends: (player) => attrs(player).FamilyId,
  },
  {
    what: 'the countdown to a final',
    query: { peak: 'in', now: '2025-06-08T20:00' },
    begin: () => say(ProtoId.C2SNBAMatch_ID),
    ends: (player) => isFighting(player),
  },
];

test.each(UNDERTAKINGS)('$what goes on over a dropped line and a reload', async ({ query, begin, ends }) => {
  const game = await playHeadless({ veteran: 1, ...query });
  await begin(game);
  await game.rest();
  await dropLine(game);
  await reload(game);
  game.player.setNow(game.player.now() + 2 * MINUTE * 1000);
  await game.until('its end', () => ends(game.player), 60);
});
