import { expect, onTestFinished, test } from 'vitest';
import { host } from '#m/sdk/host';
import { installMiniGame } from '#sandbox/page/shells.standin';
import { countOf, TAG } from '#sandbox/services';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';

const kit = (login: object) => ({ veteran: 1, kitLogin: JSON.stringify(login) });

test('cash packets: join, earn, exchange, withdraw, and change the role', async () => {
  const game = await playHeadless({ veteran: 1 });
  const jade = countOf(game.player, ITEM.jade);
  const spend = async (tier: string) => {
    await game.tap({ text: tier, within: 'LhbDep' });
    await game.tap('LhbDep/withdraw');
    await game.tap('LhbDOK/confirm');
  };
  await game.tap({ text: '更多活动' });
  await game.tap({ text: '现金红包' });
  game.player.faults.silent = true;
  await game.tap('LhbJon/join');
  await game.tap({ text: '确定' });
  game.player.faults.silent = false;
  game.player.send(ProtoId.S2CCpsRPPlayerJoin_ID, { Tag: TAG.failed });
  await game.pass(1);
  expect(game.shows('LhbInf'), 'the account page after a refused join').toBe(false);
  await game.tap('LhbJon/join');
  await game.tap({ text: '确定' });
  await game.see('LhbInf');
  while (game.shows('Lhb/get')) await game.tap('Lhb/get');
  const yuan = Number(game.texts('LhbInf/money')[0]);
  await game.tap('LhbInf/withdraw');
  await game.tap({ text: 'x500', within: 'LhbDep' });
  await game.tap('LhbDep/withdraw');
  await game.see({ text: '请选择提现档位' });
  await spend('x5');
  expect(game.texts('LhbDep/money')).toEqual([String(yuan - 0.5)]);
  await game.tap({ text: '微信提现' });
  await spend('0.3元');
  await game.tap('LhbDep/btn_close');
  await game.tap('LhbInf/records');
  await game.see({ text: '审核中' });
  await game.tap('LhbDRd/btn_close');
  await game.tap('LhbInf/change');
  await game.tap({ text: '确定' });
  await game.tap('selector');
  await game.tap({ text: '蓬莱仙岛  青衫剑客  12级' });
  await game.tap('LhbJon/join');
  await game.tap({ text: '确定' });
  await game.see({ text: '蓬莱仙岛', within: 'LhbInf' });
  expect(countOf(game.player, ITEM.jade)).toBe(jade + 5);
});

test('an unsubscribed player is invited, subscribes and claims', async () => {
  const game = await playHeadless(kit({ ext: { channel_name: 'vesk', veskNews: 0 } }));
  const jade = countOf(game.player, ITEM.jade);
  await game.tap('veskUI/subscribe');
  await game.tap('veskUI/btn_close');
  await game.tap('DYXXBtn');
  await game.tap('veskUI/get');
  await game.gone('DYXXBtn');
  expect(countOf(game.player, ITEM.jade)).toBe(jade + 50);
});

test('the follow gift leads to the account first, and pays a follower', async () => {
  const game = await playHeadless({ veteran: 1 });
  const jade = countOf(game.player, ITEM.jade);
  const press = async () => {
    await game.tap({ text: '更多活动' });
    await game.tap({ text: '关注有礼' });
    await game.tap('Gzhl1/get');
  };
  await press();
  await game.gone('Gzhl1');
  await game.visit({ veteran: 1 });
  await game.inGame();
  await press();
  await game.see('Gzhl1/taken');
  expect(countOf(game.player, ITEM.jade)).toBe(jade + 88);
});

test('a red-packet tier that is bought leaves the window', async () => {
  const game = await playHeadless(kit({ ext: { channel_name: 'qq' } }));
  const jade = countOf(game.player, ITEM.jade);
  await game.tap('RedPkgBtn');
  await game.tap({ text: '30元红包' });
  await game.see({ text: '1.5元' });
  await game.tap('RedBag/buy');
  await game.gone({ text: '30元红包' });
  expect(countOf(game.player, ITEM.jade)).toBe(jade + 300);
});

test('the platform pays a live-stream task', async () => {
  const game = await playHeadless({ veteran: 1, live: 1 });
  // A mini game's own start loads scripts, which only a browser can.
  installMiniGame('xiaomi', {});
  onTestFinished(() => void delete host.MiniGame);
  const ingots = countOf(game.player, ITEM.ingot);
  await game.tap({ text: '直播任务' });
  await game.tap('node_task/red');
  await game.see('img_yilingqu');
  expect(countOf(game.player, ITEM.ingot)).toBe(ingots + 50);
});
