/** The main road. `SCREEN=390x844` plays it on another screen; its pictures are shots/road-*.png. */
import { expect, test } from 'vitest';
import { countOf } from '#sandbox/features/bag';
import { raiseLevel } from '#sandbox/features/level';
import { attrs, setAttrs } from '#sandbox/features/role';
import { ITEM } from '#table/items';
import { FastForward } from '#tools/browser/FastForward';
import { ProtoId } from '#types/proto';
import { type Client, enterGame } from './support/journey';

const DAY_MS = 86_400_000;
const [width, height] = (process.env.SCREEN ?? '720x1280').split('x').map(Number);

/** Taking a picture may last longer than a panel's countdown. */
function holdCountdown(_: Client, name: string): void {
  const view = __probe.find(name)?.getComponent(name);
  if (view) view.timersPaused = true;
}

test('the first hour: a stage, a reward, a new function, auto-fight, a loss, the bag, the next day', async () => {
  // Enough health that no fight is lost by bad luck.
  const game = await enterGame({ size: { width, height }, before: (player) => setAttrs(player, { Hp: 9000 }) });
  const { player } = game;
  const role = attrs(player);
  const fast = new FastForward(game);
  let pictures = 0;
  async function look(name: string, afterSeconds = 0.4): Promise<void> {
    await fast.pass(afterSeconds);
    await game.shot(`road-${width}-${String(++pictures).padStart(2, '0')}-${name}`);
  }
  async function lookAtPanel(name: string): Promise<void> {
    await fast.until(name);
    await game.evaluate(holdCountdown, name);
    await look(name);
  }

  await look('lobby', 2);
  await game.tap('btnGKa');
  await game.see({ text: '凌波仙子' });
  await look('stage');
  await game.tap('GuanKa/btnGo');
  await fast.until('btn_skip');
  expect(await game.shows('GuanKa')).toBe(false);
  await look('fight', 1);
  await lookAtPanel('BatGKW');
  expect(await game.texts('BatGKW')).toEqual(expect.arrayContaining(['桃源溪谷 第1关', '500', '120']));
  expect(role).toMatchObject({ CurrStage: 1, Level: 1, Coin1: 0 });
  await game.tap('BatGKW/btnGet');
  await look('rewards-fly', 0.2);
  await fast.until('FlyIcn/bgNode');
  expect(role).toMatchObject({ Level: 2, Coin1: 500 });
  await look('new-function', 1);
  await game.tap('FlyIcn/bgNode');
  await fast.until({ text: '第2关' });

  // Automatic fighting, from the end of the first map into the second.
  raiseLevel(player, 20);
  setAttrs(player, { CurrStage: 8, FirstRechargeDate: '2025-06-01' });
  for (let icons = 0; icons < 7; icons++) {
    await fast.until('FlyIcn/bgNode');
    await fast.tap('FlyIcn/bgNode');
    await fast.pass(1.2);
  }
  await game.tap('btnAtF');
  await lookAtPanel('ChnMap');
  await game.tap('ChnMap/btnGo');
  // One more function has opened, and its icon has waited behind the picture.
  await fast.until('FlyIcn/bgNode');
  await fast.tap('FlyIcn/bgNode');
  await fast.pass(1.2);
  await look('auto', 1);
  await fast.until({ text: '流萤幻林 第11关' });
  expect(role).toMatchObject({ CurrStage: 11, MapId: 2, AutoStage: 1, StageDrawTimes: 1 });

  setAttrs(player, { Hp: 1, Atk: 1 });
  await fast.until('BatGKF');
  await look('lost', 0.8);
  await game.tap('BatGKF/node_1');
  await game.until('auto-fight to stop', () => role.AutoStage === 0);
  expect(role.CurrStage).toBe(11);

  const pouches = countOf(player, ITEM.pouch);
  await game.tap('btn_pkg');
  await game.tap('btnItm');
  await game.tap(`item${ITEM.pouch}`);
  await look('item');
  await game.tap('NumSel/buttons/submit');
  await game.until('the pouches to open', () => countOf(player, ITEM.pouch) < pouches);
  for (const once of [ProtoId.C2SStageFight_ID, ProtoId.C2SEndFight_ID, ProtoId.C2SGetBattlePrize_ID]) {
    expect(player.frames.filter(({ id }) => id === once)).toHaveLength(5);
  }

  player.setNow(player.now() + DAY_MS);
  await game.visit();
  await game.inGame();
  const { Coin1, Level, AFKCoin } = role;
  await fast.pass(1);
  await game.tap('btnIdle');
  await game.see({ text: '已满' });
  await look('idle');
  await game.tap('BtnInc');
  await game.see('Reward1');
  await look('collected');
  expect(AFKCoin).toBeGreaterThan(40_000);
  expect(role).toMatchObject({ Coin1: Coin1 + AFKCoin, AFKCoin: 0 });
  expect(role.Level).toBeGreaterThan(Level);
});
