import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { NetMgr } from '#m/net/NetMgr';
import { MailM } from '#s/m/mail/MailM';
import { SetM } from '#s/m/set/SetM';
import { countOf, sceneOf, secondsOf, setAttrs } from '#sandbox/services';
import { BOUNTY_ITEM } from '#table/bossContests';
import { ITEM } from '#table/items';
import { FIELD, PLACES, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { BossM } from '../BossM';
import { BossN } from '../BossN';
import { BossFn } from '../ids';

type Game = Awaited<ReturnType<typeof playHeadless>>;

async function openPage(query = {}): Promise<Game> {
  const game = await playHeadless({ veteran: 1, ...query });
  // The battle scene arrives after the lobby.
  await game.pass(5);
  await game.tap('bBoss');
  await game.tap({ text: '悬赏首领' });
  return game;
}

const state = () => BossM.I.xs_bossInfo!;

test.each(PLACES)('a bounty is rolled, raised, accepted, won with allies and rewarded, $place', async ({ where }) => {
  const game = await openPage(where);
  await game.tap('BT_MF');
  await game.tap('BT_MF');
  await game.see({ text: '2/3' });
  expect(game.player.received(ProtoId.C2SXuanShangBossRefresh_ID)).toHaveLength(1);
  expect(game.shows(`quality${state().XuanShangID}/chosen`)).toBe(true);
  await game.tap('BT_OKey');
  await game.tap({ text: '确定' });
  expect([state().XuanShangID, countOf(game.player, BOUNTY_ITEM.seal)]).toEqual([5, 7]);

  await game.tap('BT_XS');
  await game.fightEnds();
  await game.tap('BT_GO');
  await game.tap('BT_ZH');
  await game.tap('BT_OK');
  await game.until('an ally', () => game.texts('nde_TipP').join().includes('前来助战'));
  await game.see('PstBos', 180);
  expect(state()).toMatchObject({ Status: 0, XuanShangID: 1, CurScore: 50, LeftKillTimes: 2 });

  const pills = countOf(game.player, ITEM.greenPill);
  await game.tap('BT_JF');
  await game.tap('BT_get');
  await game.see('SpriteGain');
  expect(countOf(game.player, ITEM.greenPill)).toBe(pills + 2);

  await game.tap('btn_close');
  await game.tap('BT_OKey');
  await game.tap({ text: '确定' });
  await game.tap('BT_XS');
  await game.fightEnds();
  await game.tap('BT_GO');
  await game.see('BT_ZH');
});

test('a bounty that is given up, left or overdue falls to the lowest quality', async () => {
  const game = await openPage();
  const endings = [
    async () => {
      await game.tap('FQ_Task');
      await game.tap({ text: '确定' });
    },
    async () => {
      await game.tap('BT_GO');
      await game.tap('exitBtn');
      await game.tap({ text: '确定' });
    },
    async () => game.player.setNow(game.player.now() + 16 * 60_000),
  ];
  for (const end of endings) {
    await game.tap('BT_OKey');
    await game.tap({ text: '确定' });
    await game.tap('BT_XS');
    await game.see('XS_Time');
    await end();
    await game.see('BT_XS');
    await game.pass(1);
    expect(state()).toMatchObject({ Status: 0, XuanShangID: 1, LeftKillTimes: 3 });
  }
});

test('news of the bounty leaves a fight alone that its leader has stopped', async () => {
  const game = await openPage();
  await game.tap('BT_XS');
  await game.tap('BT_GO');
  await game.tap('atFgt');
  BossN.I.xs_c_info();
  await game.pass(5);
  expect([game.shows('atFgt'), RoleM.I.isFighting]).toEqual([true, false]);
});

test('called allies outlast a dropped line, and unclaimed score rewards come by mail at midnight', async () => {
  const game = await playHeadless({ veteran: 1, bounty: 4, map: 2354, now: '2025-06-11T23:50' });
  await game.tap('BT_ZH');
  await game.tap('BT_OK');
  await game.until('two allies', () => sceneOf(game.player)?.members.length === 3);
  await game.visit({});
  await game.see('PtBsCl');
  expect([sceneOf(game.player)?.members.length, game.shows({ text: '虚位以待' }), game.shows('BT_ZH')]).toEqual([
    3,
    false,
    false,
  ]);
  game.player.setNow(game.player.now() + 11 * 60_000);
  await game.until('the new day', () => state().CurScore === 0);
  await game.rest();
  expect(MailM.I.list().map(({ Title }) => Title)).toContain('悬赏积分奖励');
});

test('between two automatic fights there is time to go', async () => {
  const game = await playHeadless({ veteran: 1, bounty: 5, map: 2355 });
  // It outlasts a fight.
  sceneOf(game.player)!.foes[0].fighter.hp *= 9;
  await game.tap('atFgt');
  await game.tap('BatGKF/paper', 120);
  await game.pass(0.5);
  await game.tap('exitBtn');
  await game.tap({ text: '确定' });
  await game.until('the way out', () => !sceneOf(game.player));
});

test('a line that drops in the winning fight leads out of the scene that has become empty', async () => {
  const game = await playHeadless({ veteran: 1, bounty: 1, map: 2351 });
  const scene = sceneOf(game.player)!;
  scene.attack(scene.role, scene.foes[0], true);
  game.player.drop();
  await game.tap('HearBeatTip/sure');
  await game.see('bBoss', 40);
  expect([sceneOf(game.player), state().LeftKillTimes]).toEqual([undefined, 2]);
});

test('the purchase box follows from the item to ingots to the day’s limit, with its action', async () => {
  const game = await openPage({ vip: 1 });
  await game.tap('Bt_J');
  for (const words of ['是否使用', '100元宝']) {
    await game.until(words, () => game.texts('MsgBox').join().includes(words));
    await game.pass(1);
    await game.tap({ text: '确定' });
  }
  expect([state().LeftKillTimes, countOf(game.player, BOUNTY_ITEM.warrant)]).toEqual([5, 0]);
  expect(game.texts('MsgBox').join()).toContain('(0/1)');
  await game.tap({ text: '确定' });
  expect(game.player.received(ProtoId.C2SXuanShangBossBuyTimes_ID)).toHaveLength(2);
});

test('hosting wins one bounty after the other while there are tries, and rolls what is free', async () => {
  const game = await playHeadless({ ...FIELD, veteran: 1 });
  await game.pass(5);
  setAttrs(game.player, { Guard: secondsOf(game.player) + 3600 });
  NetMgr.I.sendMessage(ProtoId.C2SStartHelper_ID, { Cfg: [{ Id: 104, FuncId: BossFn.bounty, Status: 1 }] });
  await game.until('hosting', () => SetM.I.AutoHelperState);
  await game.until('its end', () => !SetM.I.AutoHelperState, 400);
  expect(state()).toMatchObject({ LeftFreeRefreshTimes: 0, LeftKillTimes: 0 });
  expect(state().CurScore).toBeGreaterThanOrEqual(30);
  expect(sceneOf(game.player)).toBeUndefined();
});
