import { expect, test } from 'vitest';
import { NetMgr } from '#m/net/NetMgr';
import { ActComM } from '#s/com/actCom/ActComM';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { SetM } from '#s/m/set/SetM';
import { countOf, sceneOf, secondsOf, setAttrs } from '#sandbox/services';
import { ITEM } from '#table/items';
import { FIELD, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { BossFn } from '../ids';
import { ExmChlM } from './ExmChlM';
import { EXTREME_ACT } from './ids';

type Game = Awaited<ReturnType<typeof playHeadless>>;

async function openPage(query = {}): Promise<Game> {
  const game = await playHeadless({ veteran: 1, ...query });
  // The battle scene arrives after the lobby.
  await game.pass(5);
  await game.tap('bBoss');
  await game.tap({ text: '极限挑战' });
  return game;
}

const data = () => ExmChlM.I.currData!;

async function leave(game: Game): Promise<void> {
  await game.tap('exitBtn');
  await game.tap({ text: '确定' });
}

test('a fight raises the layer; layer and sect rewards are claimed, multiplied in a second run', async () => {
  const game = await openPage({ extreme: 2, clears: 1 });
  const held = () => [ITEM.forgeStone, ITEM.jadeChest, ITEM.purplePill].map((id) => countOf(game.player, id));
  const before = held();
  await game.tap('btnClaim');
  await game.tap('btnFight');
  await game.tap('btnChallenge');
  await game.see({ text: '第3境', within: 'ExChBt' }, 120);
  await game.see('newBoss', 30);
  await leave(game);
  await game.until('the claim', () => game.texts('claimText').join().includes('领取第2境'));
  await game.tap('btnClaim');
  await game.tap('btnAdd');
  await game.tap({ text: '确定' });
  await game.tap({ text: '取消' });
  expect(data().Count).toBe(5);

  expect(RDM.I.isRed(RId.ExmGft_tab)).toBeTruthy();
  await game.tap('btnSect');
  await game.tap({ text: '领取' });
  await game.pass(1);
  expect(held().map((count, at) => count - before[at])).toEqual([15, 2, 3]);
  expect(RDM.I.isRed(RId.ExmGft_tab)).toBeFalsy();
});

test('the last layer ends in its animation, after the result; then nothing is left to fight', async () => {
  const game = await openPage({ extreme: 10 });
  await game.tap('btnClaim');
  await game.tap('btnFight');
  await game.until('the boss', () => sceneOf(game.player)?.foes.length);
  const [boss] = sceneOf(game.player)!.foes;
  boss.wounds = boss.fighter.hp * 0.8;
  await game.tap('btnChallenge');
  await game.see('allPassed', 120);
  await leave(game);
  await game.tap('btnClaim');
  await game.see('allClaimed');
  await game.tap('btnRank');
  await game.tap({ text: '仙宗排行' });
  expect([game.texts('ownPlace'), game.shows('btnFight')]).toEqual([['1'], false]);
});

test('a role without a sect is sold no challenge', async () => {
  const game = await openPage({ sect: 'none' });
  const ingots = countOf(game.player, ITEM.ingot);
  await game.tap('btnAdd');
  await game.see({ text: '请先加入仙宗' });
  expect([game.shows({ text: '确定' }), countOf(game.player, ITEM.ingot)]).toEqual([false, ingots]);
});

test('before the opening the way in is refused, and the page turns by itself', async () => {
  const game = await openPage({ now: '2025-06-11T09:59:30' });
  await game.tap({ text: '尚未开启' });
  await game.see({ text: '活动尚未开启' });
  await game.see('ExmChl/opened', 40);
  await game.tap('btnFight');
  await game.see('ExChBt');
  game.player.setNow(Date.parse('2025-06-11T22:00:01+08:00'));
  await game.see('ExmChl/closed');
  const tomorrow = Date.parse('2025-06-12T10:00+08:00') / 1000;
  await game.until('the next hours', () => ActComM.I.ATime[EXTREME_ACT]?.timeS === tomorrow);
});

async function host(query = {}): Promise<Game> {
  const game = await playHeadless({ ...FIELD, veteran: 1, ...query });
  await game.pass(5);
  setAttrs(game.player, { Guard: secondsOf(game.player) + 3600 });
  NetMgr.I.sendMessage(ProtoId.C2SStartHelper_ID, { Cfg: [{ Id: 105, FuncId: BossFn.extreme, Status: 1 }] });
  await game.until('hosting', () => SetM.I.AutoHelperState);
  return game;
}

test('hosting spends all challenges and leaves', async () => {
  const game = await host();
  await game.until('its end', () => !SetM.I.AutoHelperState, 400);
  expect(data().Count).toBe(0);
  expect(sceneOf(game.player)).toBeUndefined();
});

test('hosting goes on when the challenge closes over its fights', async () => {
  const game = await host({ now: '2025-06-11T21:59:20' });
  await game.until('the scene', () => sceneOf(game.player));
  await game.until('its end', () => !SetM.I.AutoHelperState, 120);
});
