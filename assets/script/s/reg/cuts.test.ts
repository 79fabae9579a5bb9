/** A dropped line and a reload in the middle of whatever goes on: the player has there again what he had. */
import { expect, test } from 'vitest';
import { MapCfg, MapID } from '#m/cfg/MapCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { isSeen } from '#m/ui/mapCover';
import { HOUR, MINUTE } from '#m/uts/timeUnits';
import { BossFn } from '#s/m/boss/ids';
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
import type { Target } from '#tools/browser/Sight';
import { Msg, ProtoId } from '#types/proto';

/** What can be tapped in the bars of the lobby and of the scene, without what comes and goes with the fights. */
const controls = (game: HeadlessGame) =>
  [...game.screen().matchAll(/(?:LobUI|Top1)\n(?: {4}texts.*\n)?(?:(?! {2,4}\w+\/| {4}to tap).*\n)* {4}to tap: (.*)/g)]
    .flatMap(([, names]) => names.split(' | '))
    .filter((name) => !/^(template|clearCD|\d+$|pet\d|btn_close|qipaoNode)/.test(name))
    .sort();

interface Scene {
  scene: string;
  query?: Record<string, string | number>;
  /** What the player taps in the lobby to get in. */
  door: Target[];
  /** What leads out again, the outermost last. */
  exits?: string[];
}

const SCENES: Scene[] = [
  {
    scene: 'the world boss',
    query: { now: '2025-06-02T18:25' },
    door: ['bBoss', { text: '跨服首领' }, { text: '世界首领' }, 'WrdBos/enter'],
  },
  {
    scene: 'the sky tower',
    query: { now: '2025-06-02T20:01' },
    door: ['bBoss', { text: '通天首领' }, 'TTBoss/enter'],
  },
  { scene: 'a multi-person boss', door: ['bBoss', { text: '多人首领' }, 'fgtBtn'] },
  {
    scene: 'the boss home',
    door: ['bBoss', { text: '跨服首领' }, { text: '首领之家' }, 'btn_fht'],
  },
  { scene: 'the secret realm', door: ['bBoss', { text: '跨服首领' }, { text: '首领禁地' }, 'btnFight'] },
  { scene: 'the boss area', door: ['bBoss', { text: '跨服首领' }, 'CrSBos/subTabs/3', 'btnGo'] },
  {
    scene: 'a beast land',
    door: ['bBoss', { text: '跨服首领' }, 'CrSBos/subTabs/2', 'islands/1', 'BstLand/head5', 'btnFgt'],
  },
  {
    scene: 'the beast park',
    query: { now: '2025-06-02T21:30' },
    door: ['btn_Sect', 'b_MC', 'btnEnter'],
  },
  {
    scene: 'the pasture',
    query: { now: '2025-06-02T14:00' },
    door: ['btn_Sect', 'b_MC', 'Zoo/pasture', 'btnCrsEnter'],
  },
  {
    scene: 'the extreme challenge',
    query: { now: '2025-06-02T10:00' },
    door: ['bBoss', { text: '极限挑战' }, 'btnFight'],
  },
  {
    scene: 'extreme survival',
    query: { now: '2025-06-02T13:00' },
    door: ['bkFu', 'signUp'],
    exits: ['btnExt'],
  },
  {
    scene: 'the relic contest',
    query: { now: '2025-06-02T16:20' },
    door: ['bkFu', { text: '遗迹争夺' }, 'join'],
  },
  {
    scene: 'the demon gate',
    query: { now: '2025-06-05T20:00' },
    door: ['btn_Sect', 'b_MC', { text: '异界妖门' }, 'btnGate'],
    exits: ['BtnExit'],
  },
  { scene: 'a tower', door: ['bFBen', 'right', { text: '爬塔' }, 'challenge'], exits: ['Bt_Tui'] },
  { scene: 'the treasure dig', door: ['bFBen', { text: '挖宝' }, 'enter'], exits: ['TreSce/leave'] },
  { scene: 'the divine domain', door: ['act450', 'BtnGo'], exits: ['btn_exit'] },
  {
    scene: 'the hall of champions',
    door: ['act450', 'BtnGo', 'img_btn_diantang', 'BtnGo', { text: '确定' }],
    exits: ['BtnExit', 'btn_exit'],
  },
  {
    scene: 'the god-beast trial',
    query: { now: '2025-06-03T19:00' },
    door: ['btn_Sect', 'b_SS', { text: '试炼' }, 'btnFight'],
    exits: ['btnLeave'],
  },
  { scene: 'a trial', door: ['bFBen', { text: '试炼' }, 'trial1/challenge'], exits: ['TstBat/leave'] },
  {
    scene: 'an encounter',
    query: { luck: 3 },
    door: ['BtnQiYuan', 'BtnOk'],
    exits: ['btnLeave'],
  },
  {
    scene: 'the city war',
    query: { family: 'head', now: '2025-06-07T20:31' },
    door: ['bkFu', { text: '城池争夺' }, 'city1/enter'],
    exits: ['goBack'],
  },
  {
    scene: 'the sect war',
    query: { now: '2025-06-06T20:31' },
    door: ['btn_Sect', 'b_ZZ', { text: '仙宗战' }, 'city1/enter'],
    exits: ['goBack'],
  },
  {
    scene: 'the peak contest',
    query: { peak: 'in', now: '2025-06-07T20:01' },
    door: ['bJinJi', { text: '巅峰竞技' }, 'S_BtnJR'],
    exits: ['Bt_Tui'],
  },
];

test.each(SCENES)(
  '$scene stands again, with all its bars, and lets go of the lobby',
  async ({ query, door, exits = ['exitBtn'] }) => {
    const game = await playHeadless({ veteran: 1, ...query });
    const home = attrs(game.player).MapId;
    const toTheLobby = async () => {
      for (const way of ['btn_close', 'btn_back']) while (game.shows(way)) await game.tap(way);
    };
    const enter = async () => {
      await toTheLobby();
      for (const target of door) await game.tap(target, 60);
      await game.until('the scene', () => attrs(game.player).MapId !== home);
      await game.pass(4);
      await game.fightEnds();
    };
    const leave = async () => {
      // Ends the automatic fights, but for one that has been asked for: that keeps him, and he tries again.
      E.I.onE(EId.On_Click_Ground, true);
      const canBeTapped = (name: string) => typeof game.reach(name) !== 'string';
      for (let tries = 0; tries < 6 && attrs(game.player).MapId !== home; tries++) {
        await game.tap(await game.until('a way out', () => ['confirm', ...exits].find(canBeTapped), 60), 60);
        await game.pass(2);
      }
      await game.until('the way back', () => MapCfg.I.currentMap?.MapId === home, 60);
      await game.pass(4);
    };
    await enter();
    const inside = attrs(game.player).MapId;
    const before = controls(game);
    expect(before.length).toBeGreaterThan(3);
    for (const cut of [dropLine, reload]) {
      await cut(game);
      await game.until(`${before} after ${cut.name}`, () => `${controls(game)}` === `${before}`, 40);
      expect(attrs(game.player).MapId).toBe(inside);
    }
    await leave();
    await enter();
    await leave();
    await toTheLobby();
    await game.until('the map', () => isSeen(GmMgr.I.map));
    await game.tap('btn_pkg');
    await game.see('Bag');
  },
);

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
