import { expect, test } from 'vitest';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapMove } from '#m/map/MapMove';
import { Link } from '#m/mgr/Link';
import { MapMgr } from '#m/mgr/MapMgr';
import { getDateToMs } from '#m/uts/calendar';
import { SceQut } from '#s/com/SceQut';
import { unitsByDistance } from '#s/com/v/sceneTargets';
import { BossN } from '#s/m/boss/BossN';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { attrs, countOf, grant, startFight } from '#sandbox/services';
import { Cfg_Boss_Multi } from '#table/bossLairs';
import { KEYS } from '#table/demonGate';
import { ITEM } from '#table/items';
import { dropLine, say } from '#tests/support/cuts';
import { FIELD, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { SectM } from '../SectM';
import { YMBatM } from './YMBatM';
import { FB_STATE, GATE_FN, GATE_MAP, MONSTER_TYPE } from './YMConfig';

type Game = Awaited<ReturnType<typeof playHeadless>>;

const at = (time: string) => ({ veteran: 1, now: `2025-06-05T${time}` });
const setClock = (game: Game, time: string) => game.player.setNow(getDateToMs(`2025-6-5 ${time}`));
const keysOf = (game: Game) => KEYS.map((key) => countOf(game.player, key));
const ownPoints = () => YMBatM.I.ynRankData.Ranking.find(({ RankKey }) => RankKey === YMBatM.I.myCamp)?.RankValue ?? 0;
const shownKeys = (game: Game) => game.texts('Top1/keys').map((text) => Number(text.split('/')[0]));

/** Where a finger meets the nearest unit of that kind. */
function bodyOf(kind: MONSTER_TYPE) {
  const ids = YMBatM.I.getAllMonsterInfo().flatMap(({ Id, Type }) => (Type === kind ? Id : []));
  const [unit] = unitsByDistance(({ roleModel }) => ids.includes(roleModel.userID));
  return unit.toWorld({ x: 0, y: 20 });
}

test('a camp wins points and keys, fights the kings, opens chests, and is led out', async () => {
  const game = await playHeadless(at('20:00:05'));
  for (const target of ['btn_Sect', 'b_MC', { text: '异界妖门' }, 'btnGate']) await game.tap(target);
  await game.see('BtnExit');
  expect(attrs(game.player).MapId).toBe(GATE_MAP);

  await game.see({ text: '驱魔草' });
  await game.pass(2);
  await game.tap(bodyOf(MONSTER_TYPE.QMC));
  await game.until('a herb is collected', () => keysOf(game)[1] > 1, 60);
  await game.tap('NodeBattle');
  await game.until('monsters are slain', () => keysOf(game)[1] + keysOf(game)[2] > 3 && ownPoints() > 2, 120);

  await game.see('BtnExit', 60);
  setClock(game, '20:10:00');
  await game.see({ text: '赤焰妖王', within: 'kings' }, 60);
  await game.until('a king is fought', () => game.player.received(ProtoId.C2JYJAttackBoss_ID).length > 0, 120);
  await game.until('the points for it', () => ownPoints() > 0, 60);
  setClock(game, '20:18:00');
  await game.see('autOpen', 60);
  expect([YMBatM.I.fbState, YMBatM.I.isAutoFight, game.shows('NodeBattle')]).toEqual([FB_STATE.THREE, false, false]);
  const held = keysOf(game);
  expect(shownKeys(game)).toEqual(held);
  await game.tap('btn_pmh');
  await game.see('AunHse');
  grant(game.player, { IId: ITEM.ingot, N: 1 });
  await game.pass(1);
  expect([game.shows('Top1/money'), game.shows('Top1/keys')]).toEqual([true, false]);
  await game.tap('btn_back');
  await game.tap('autOpen');
  await game.until('the gold chest is open', () => YMBatM.I.openNum > 0, 60);
  await game.until('the top bar has a gold key less', () => shownKeys(game)[0] === held[0] - 1);

  setClock(game, '20:23:00');
  await game.until('the role is out', () => attrs(game.player).MapId !== GATE_MAP, 30);
  await game.see('btn_Sect');
});

test('whoever enters another scene has left the gate', async () => {
  const game = await playHeadless({ ...at('20:00:05'), reborn: '2|1' });
  say(ProtoId.C2SEnterYJYM_ID);
  await game.see('BtnExit');
  const [{ Id, MapId }] = Cfg_Boss_Multi;
  SceQut.Show(MapId, () => BossN.I.c2sMBJS(Id));
  await game.until('the other scene', () => attrs(game.player).MapId === MapId);
  await game.until('the client to know', () => !YMBatM.I.isFbing);
  expect(game.player.received(ProtoId.C2SLeaveYJYM_ID)).toEqual([]);
});

test('gate and domain can be left, also by whoever has come straight from the other', async () => {
  const game = await playHeadless(at('20:00:05'));
  const enterDomain = () => ShenYM.I.enterShenYu();
  const enterGate = () => say(ProtoId.C2SEnterYJYM_ID);
  for (const [enter, exit] of [
    [enterDomain, 'btn_exit'],
    [enterGate, 'BtnExit'],
    [enterDomain, 'btn_exit'],
  ] as const) {
    enter();
    await game.see('SYLoad');
    await game.gone('SYLoad', 60);
    await game.tap(exit);
    await game.tap({ text: '取消' });
  }
});

test('a fight of another feature puts nobody back at the entrance', async () => {
  const game = await playHeadless(at('20:00:05'));
  say(ProtoId.C2SEnterYJYM_ID);
  await game.see('BtnExit');
  const entrance = { ...MapMove.I.roleCellSerial };
  const walked = () => Math.hypot(MapMove.I.roleCellSerial.x - entrance.x, MapMove.I.roleCellSerial.y - entrance.y);
  await game.tap('NodeBattle');
  await game.until('the role is away from there', () => walked() > 10, 60);
  await game.tap('NodeBattle');
  startFight(game.player, { kind: BATTLE_TYPE.HJ_FB_HS, enemies: [{ name: '', hp: 1, atk: 0, def: 0 }] });
  await game.see('Battle');
  await game.gone('Battle', 60);
  expect(walked()).toBeGreaterThan(5);
});

test('a cut line leaves the kings their wounds and the top bar its keys', async () => {
  const game = await playHeadless({ ...at('20:10:10'), map: GATE_MAP });
  const wounds = () => YMBatM.I.getAllBossInfo().map(({ Hp, MaxHP }) => MaxHP - Hp);
  await game.until('a king is wounded', () => wounds().some((lost) => lost > 0), 60);
  const least = wounds();
  await game.tap('NodeBattle');
  await dropLine(game);
  await game.until('the kings are back', () => wounds().length === least.length, 60);
  expect(wounds().every((lost, at) => lost >= least[at])).toBe(true);
  await game.until('the keys', () => `${shownKeys(game)}` === `${keysOf(game)}`);
  await game.until('the role fights on', () => YMBatM.I.isAutoFight);
  setClock(game, '20:17:59');
  await dropLine(game);
  await game.until('the last stage', () => YMBatM.I.fbState === FB_STATE.THREE, 30);
  await game.pass(3);
  expect(YMBatM.I.isAutoFight, 'its chests wait for a tap').toBe(false);
});

test('the gate leaves the park behind, with its automatic search', async () => {
  const game = await playHeadless({ ...FIELD, ...at('20:00:30') });
  await game.see({ text: '立即前往' });
  while (game.shows({ text: '立即前往' })) await game.tap('btn_close');
  for (const target of ['btn_Sect', 'b_MC', 'btnEnter', 'autoCatch', 'choice1/box', 'AuoCth/start'])
    await game.tap(target);
  await game.until('it searches', () => SectM.I.park.aSchF);
  Link.I.To(GATE_FN);
  await game.until('the way in', async () => {
    if (attrs(game.player).MapId !== GATE_MAP && game.shows('btnGate')) await game.tap('btnGate');
    return attrs(game.player).MapId === GATE_MAP;
  });
  expect([SectM.I.park.aSchF, attrs(game.player).SectPastureAuto]).toEqual([false, 0]);
});

test('the gate calls its members when it opens, and no longer than it lasts', async () => {
  const game = await playHeadless(at('19:59:57'));
  const calls = () => RDM.I.isRed(RId.Sect_YJYM);
  await game.pass(1);
  expect(calls()).toBe(false);
  await game.until('it calls', calls, 15);
  setClock(game, '20:59:00');
  await game.until('it is silent', () => !calls(), 15);
});

test('a herb that could not be collected for want of an answer can be tried again', async () => {
  const game = await playHeadless({ ...at('20:00:05'), map: GATE_MAP });
  const asked = () => game.player.received(ProtoId.C2JYJCollect_ID).length;
  await game.see({ text: '驱魔草' });
  await game.pass(2);
  game.player.faults.deaf = true;
  await game.tap(bodyOf(MONSTER_TYPE.QMC));
  await game.until('it is asked for', () => asked() === 1, 30);
  await game.pass(13);
  game.player.faults.deaf = false;
  await game.tap(bodyOf(MONSTER_TYPE.QMC));
  await game.until('a herb is collected', () => keysOf(game)[1] > 1, 40);
});

test('the bars of monsters follow the server, and a gate that no longer answers lets the role out', async () => {
  const game = await playHeadless({ ...at('20:00:05'), map: GATE_MAP });
  await game.see('BtnExit');
  expect(YMBatM.I.getAllMonsterInfo().filter(({ Hp, MaxHP }) => MaxHP && !Hp)).toEqual([]);
  const wounded = () => YMBatM.I.getAllMonsterInfo().find(({ Hp, MaxHP }) => Hp > 0 && Hp < MaxHP);
  await game.until('others wound a monster', () => Boolean(wounded()), 60);
  expect(MapMgr.I.mapAllMonster.get(wounded()!.Id)?.hp).toBe(wounded()!.Hp);

  YMBatM.I.linkAnswers = () => {};
  await game.see({ text: '异界妖门网络断开了，请返回仙界！' }, 40);
  await game.tap({ text: '确定' });
  await game.until('the role is out', () => attrs(game.player).MapId !== GATE_MAP);
});

test('the end of a cool-down is sold only while there is one, however late the request comes', async () => {
  const game = await playHeadless({ ...at('20:01'), map: GATE_MAP });
  await game.see('BtnExit');
  const ingots = countOf(game.player, ITEM.ingot);
  say(ProtoId.C2JYJClearCD_ID, {});
  await game.pass(1);
  expect(countOf(game.player, ITEM.ingot)).toBe(ingots);
});
