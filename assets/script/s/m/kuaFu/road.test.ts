import { expect, test } from 'vitest';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { getDateToMs } from '#m/uts/calendar';
import { goFor, unitsByDistance } from '#s/com/v/sceneTargets';
import { EntrustN } from '#s/m/com/entrust/EntrustN';
import { MailM } from '#s/m/mail/MailM';
import { MatchFn } from '#s/m/match/ids';
import { SectFn } from '#s/m/sect/ids';
import { attrs, healthOf, isFighting, sceneOf } from '#sandbox/services';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { KuaFuFn } from './ids';
import { RlcFgtM } from './rlcFgt/RlcFgtM';
import { ProvincesFn } from './zzjz/ids';

const at = (time: string) => getDateToMs(`2025-6-11 ${time}`);

/** Rows are named alike, and the last of them lies outside the list. */
async function tapRow(game: Awaited<ReturnType<typeof playHeadless>>, list: string, index: number, part: string) {
  const rows = game.find(list)?.children.toSorted((a, b) => b.y - a.y) ?? [];
  rows[index].name = 'chosenRow';
  await game.tap(`chosenRow/${part}`);
}

test('a survivor signs up, wins both keys, and opens a box', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-11T13:04:30' });
  const role = () => attrs(game.player);
  await game.tap('bkFu');
  await game.tap('signUp');
  await game.tap('btnChg');
  await game.until('the disguise is changed', () => role().JXSC_SkinId > 0);
  expect(role().JXSC_Join_Times).toBe(1);

  await game.until('the silver key', () => role().JXSC_Have_Silverkey > 0, 200);
  await game.until('the own score', () => Number(game.texts('scoreLb')[0]) > 0);
  const fought = game.player.received(ProtoId.C2SStartFight_ID).map(({ Id }) => Id);
  expect(fought.filter((id, at) => id === fought[at - 1])).toEqual([]);
  game.player.setNow(at('13:10:00'));
  await game.tap({ text: '进入下层' });
  await game.until('the second layer', () => role().MapId === 2332);
  await game.until('the gold key', () => role().JXSC_Have_Goldenkey > 0, 200);
  game.player.setNow(at('13:15:00'));
  await game.see({ text: '进入下层(5s)' });
  await game.until('the third layer, untouched', () => role().MapId === 2333, 6);
  await game.see({ text: '即可开启' });
  await game.pass(2);
  goFor(unitsByDistance(() => true)[0]);
  await game.until('a box is opened', () => sceneOf(game.player)?.things.length === 5);
  expect(game.player.received(ProtoId.C2SJXSCOpenBox_ID)).toHaveLength(1);
});

test('a tapped head is fought', async () => {
  const game = await playHeadless({ veteran: 1, survival: 1, now: '2025-06-11T13:06' });
  await game.tap('noAtNd');
  await game.see('ExmPHd', 40);
  await tapRow(game, 'Nearlt/content', 0, 'ExmPHd');
  await game.until('the duel', () => sceneOf(game.player)?.role.kills === 1, 60);
});

test('a layer that ends without a key sends the player out', async () => {
  const game = await playHeadless({ veteran: 1, survival: 1, now: '2025-06-11T13:06' });
  await game.tap('noAtNd');
  await game.see('ExmPHd', 40);
  game.player.setNow(at('13:10:00'));
  await game.tap({ text: '传出场景' });
  await game.until('the role is out', () => attrs(game.player).MapId !== 2331);
});

test('a survivor who goes home early has the prize for his points when the layer ends', async () => {
  const game = await playHeadless({ veteran: 1, survival: 1, now: '2025-06-11T13:06' });
  await game.until('points', () => (sceneOf(game.player)?.role.score ?? 0) > 0, 100);
  await game.tap('btnExt');
  await game.tap('confirm');
  await game.until('the role is out', () => attrs(game.player).MapId !== 2331);
  game.player.setNow(at('13:10:00'));
  await game.until('the letter', () => MailM.I.list().some(({ Title }) => Title === '极限生存排名奖励'));
});

test('in a relic the role takes the ownership from a rival, gives it up, calls for help, and leaves', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-11T16:21' });
  const owner = () => RlcFgtM.I.RlcOwnerPlayer?.Player?.UserId;
  await game.tap('bkFu');
  await game.tap({ text: '遗迹争夺' });
  await game.tap('join');
  await game.tap('atFgt');
  await game.until('a rival owns the boss', () => Boolean(owner()) && !isFighting(game.player), 40);
  await game.tap('btn_pvp');
  await game.until('the role owns it', () => owner() === attrs(game.player).UserId, 60);
  await game.see('btn_givp', 60);
  await game.tap('btn_givp');
  await game.until('it is given up', () => owner() !== attrs(game.player).UserId);

  await game.tap('btn_Quest');
  await game.pass(1);
  await game.tap('btn_Quest');
  expect(game.player.received(ProtoId.C2SYiJiCallHelp_ID)).toHaveLength(1);
  await game.tap('atFgt');
  await game.until('the boss is hurt', () => Boolean(sceneOf(game.player)?.role.damage), 60);
  await game.see('nde_FlyCnt/prize');
  await game.see('atFgt', 60);
  await game.tap('atFgt');
  await game.tap('btn_wthR');
  await game.see({ text: 'S1.太虚仙宗', within: 'RFRank' });
  await game.tap('btn_close');
  // Nobody leaves in a fight, and a rival may begin one at any time.
  await game.until('a rival attacks', () => isFighting(game.player), 60);
  await game.until('the attack is over', () => !isFighting(game.player), 60);
  await game.tap('exitBtn');
  await game.tap({ text: '确定' });
  await game.see('RlcFgt');
});

test('a commission is posted, taken and ended', async () => {
  const game = await playHeadless({ veteran: 1 });
  await game.tap('bkFu');
  await game.tap({ text: '遗迹争夺' });
  await game.tap('commissions');
  await game.tap('post');
  await game.tap('plus');
  await game.tap({ text: '确定' });
  await game.see({ text: '自己的委托' });
  // On another server's wall the own commission stands, too, and somebody has begun it.
  const own = { EntrustTimes: 2, LeftTimes: 1, user: { UserId: RoleM.I.d.UserId } };
  const wall = { EntrustId: RlcFgtM.I.EntrustId, List: [own] };
  game.player.send(ProtoId.S2CGetEntrustWallList_ID, wall);
  await game.pass(1);
  expect(game.texts('wall')).toContain('委托2次(余1)');
  EntrustN.I.wt_wallDt(wall.EntrustId);
  await game.pass(1);
  await tapRow(game, 'wall/content', 1, 'take');
  await game.see({ text: '已接取' });
  await game.gone({ text: '自己的委托' }, 30);
  await game.tap({ text: '我的委托' });
  await game.tap('end');
  await game.tap({ text: '确定' });
  await game.gone('end');
  await game.see({ text: '委托进行中…' });
});

test("a relic's boss falls to its owner, and the closing scene sends everybody out", async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-11T16:21' });
  await game.tap('bkFu');
  await game.tap({ text: '遗迹争夺' });
  await game.tap('join');
  await game.see('atFgt');
  const scene = sceneOf(game.player)!;
  const [boss] = scene.foes;
  await game.until('the boss is down', () => healthOf(boss) === 0, 600);
  await game.tap('btn_wthR');
  await game.until('the kill is scored', () => game.texts('RFRank').some((text) => /^[2-9]\d\d$/.test(text)));
  await game.tap('btn_close');

  game.player.setNow(at('16:49:00'));
  await game.see({ text: '场景关闭倒计时' }, 60);
  game.player.setNow(at('16:50:00'));
  await game.until('the role is out', () => attrs(game.player).MapId !== scene.mapId, 60);
  await game.gone('RFBat');
});

test('a beaten survivor waits, and rises again', async () => {
  const game = await playHeadless({ veteran: 1, survival: 1, now: '2025-06-11T13:06' });
  await game.tap('noAtNd');
  const scene = sceneOf(game.player)!;
  await game.until(
    'the role falls',
    () => {
      if (scene.role.health) scene.role.health = 0.001;
      scene.attack(scene.role, scene.members.at(-1)!, true);
      return attrs(game.player).LifeState === 1;
    },
    60,
  );
  await game.see('deadNd', 40);
  await game.gone('deadNd', 40);
  await game.until('it lives', () => attrs(game.player).LifeState === 0);
});

test.each<{ event: string; id: number; button: string | { text: string }; query: Record<string, string> }>([
  { event: 'the survival', id: KuaFuFn.survival, button: 'signUp', query: { now: '2025-06-11T13:03' } },
  { event: 'a relic', id: KuaFuFn.relic, button: 'join', query: { now: '2025-06-11T16:30' } },
  { event: 'the city war', id: KuaFuFn.cityWar, button: { text: '进入' }, query: { now: '2025-06-14T20:31' } },
  { event: 'the preliminaries', id: MatchFn.peak, button: 'S_BtnJR', query: { now: '2025-06-14T20:02', peak: 'in' } },
])('whoever enters $event has no window in front of it', async ({ id, button, query }) => {
  const game = await playHeadless({ veteran: 1, ...query });
  const { MapId } = attrs(game.player);
  for (const each of [SectFn.shop, id]) {
    Link.I.To(each);
    await game.pass(2);
  }
  await game.tap(button);
  await game.until('the scene', () => attrs(game.player).MapId !== MapId);
  await game.gone('WinFrm');
});

test('the window of a team shows the stars that it fights for', async () => {
  const game = await playHeadless({ veteran: 1 });
  Link.I.To(ProvincesFn.war);
  for (const target of ['fight', 'create', 'confirm']) await game.tap(target);
  await game.see({ text: '开始征战' });
  await game.tap('ZJZFIT/1');
  await game.see({ text: '九尾天狐', within: 'ZJZFIT' });
});
