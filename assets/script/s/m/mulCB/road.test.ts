import { expect, test } from 'vitest';
import { Link } from '#m/mgr/Link';
import { countOf, GROUP, NEIGHBOURS } from '#sandbox/services';
import { FLOWER, GIFT_RANK } from '#table/giftRank';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { MulFn } from './ids';
import { MulM, MulRankT } from './MulM';

async function openBoard() {
  const game = await playHeadless({ veteran: 1 });
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${GIFT_RANK.window}`);
  return game;
}

test('a gift to a player who was searched moves both boards, and the log leads to another', async () => {
  const game = await openBoard();
  const friend = NEIGHBOURS[2];
  await game.tap(`tab${GIFT_RANK.given}`);
  await game.tap('upBtn');
  await game.tap('toSearch');
  await game.type('SrhMCB/field', friend.Nick);
  await game.tap('SrhMCB/search');
  await game.tap('SrhMCB/search');
  expect(game.player.received(ProtoId.C2SSearchPlayer_ID)).toHaveLength(1);
  await game.tap('SrhMCB/send');
  for (let tens = 0; tens < 3; tens++) await game.tap({ text: '+10' });
  await game.tap('MCBSed/give');
  await game.see({ text: '赠送成功' });
  expect([countOf(game.player, FLOWER), MulM.I.gMyData(GIFT_RANK.given).SortValue]).toEqual([968, 31]);

  await game.drag('people', 0, -300);
  await game.tap({ text: '选择', within: 'people' });
  await game.gone({ text: `S1.${friend.Nick}`, within: 'receiver' });
  await game.tap('MCBSed/log');
  await game.tap('FndRcd/rtclick');
  await game.see({ text: `S1.${friend.Nick}`, within: 'receiver' });
  const received = () => MulM.I.gCurD(GIFT_RANK.received, MulRankT.MainRk).find(({ uId }) => uId === friend.UserId);
  const before = received()?.fv ?? 0;
  await game.tap('MCBSed/give');
  await game.until('the board', () => received()?.fv === before + 31);
});

test('a shout waits for its cool-down, and the prizes can be previewed', async () => {
  const game = await openBoard();
  for (let shouts = 0; shouts < 2; shouts++) {
    await game.tap('shoutBtn');
    await game.tap({ text: '跨服', within: 'PrbShw' });
  }
  expect(game.player.received(ProtoId.C2SCommonShout_ID)).toMatchObject([{ NoticeId: 289, Param1: '魅力榜' }]);
  await game.tap(`tab${GIFT_RANK.preview}`);
  await game.see({ text: '第 1 名奖励' });
  await game.tap(`tab${GIFT_RANK.received}`);
  await game.tap('prizeBtn');
  await game.see({ text: '第一名奖励' });
  Link.I.To(MulFn.giveToShouter, GIFT_RANK.received, NEIGHBOURS[0].UserId);
  await game.see({ text: `S1.${NEIGHBOURS[0].Nick}`, within: 'receiver' });
  await game.tap({ text: '当前榜单' });
  await game.until('the places', () => game.texts('places').some((text) => text.startsWith('积分：')));
});

test('at the end of the week the giver is paid by mail', async () => {
  const game = await openBoard();
  await game.tap(`tab${GIFT_RANK.given}`);
  await game.tap('upBtn');
  await game.drag('people', 0, -300);
  await game.tap({ text: '选择', within: 'people' });
  for (let tens = 0; tens < 3; tens++) await game.tap({ text: '+10' });
  for (let gifts = 0; gifts < 20; gifts++) await game.tap('MCBSed/give');
  await game.visit({ veteran: 1, now: '2025-06-18T12:00' });
  await game.tap('btnEmail');
  await game.see({ text: '护花榜奖励' });
});
