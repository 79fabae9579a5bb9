import { expect, test } from 'vitest';
import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { MailM } from '#s/m/mail/MailM';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { countOf } from '#sandbox/services';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { Msg, ProtoId } from '#types/proto';
import { AunHseM } from './AunHseM';
import { AuctionFn, PMH_TYPE } from './ids';

test('a lot is bid for, lost, won back from the lobby and delivered; another is bought at once', async () => {
  const game = await playHeadless({ veteran: 1 });
  const jade = () => countOf(game.player, ITEM.jade);
  const before = jade();
  const bid = async () => {
    await game.tap('lot201/bid');
    await game.tap('confirm');
  };
  for (const target of ['btn_Sect', 'b_MC', 'btnAuction']) await game.tap(target);
  await game.see({ text: '夜明珠' });
  await bid();
  await game.see({ text: '我领先：1件' });
  expect(jade()).toBe(before - 110);
  await game.until('the money is back', () => jade() === before);
  while (game.shows('btn_back')) await game.tap('btn_back');
  await game.tap('b_close');

  expect(RDM.I.isRed(RId.Auc_2)).toBe(true);
  await game.tap('paiBtn');
  await game.see({ text: '我领先：0件' });
  await game.until('the dot has been seen', () => !RDM.I.isRed(RId.Auc_2));
  await bid();
  await game.until('the money is back again', () => jade() === before);
  await game.see({ text: '我领先：0件' });
  await bid();
  await game.see({ text: '我领先：1件' });
  await game.pass(20);
  expect(jade()).toBe(before - 150);

  await game.tap({ text: '通天拍卖' });
  const lotus = countOf(game.player, ITEM.lotus);
  await game.tap('lot101/buy');
  await game.tap('confirm');
  await game.until('the lot is in the bag', () => countOf(game.player, ITEM.lotus) === lotus + 2);
  await game.tap('log');
  await game.see({ text: '【2025-06-11】' });
  await game.tap('btn_close');

  game.player.setNow(game.player.now() + 10 * 3_600_000);
  await game.see({ text: '本场已结束' });
  await game.tap('btn_back');
  await game.until('the mail', () => MailM.I.list().some(({ Title }) => Title === '竞拍成功'));
});

test('a lot that is led when its auction ends comes by mail, also to whoever returns during the next one', async () => {
  const game = await playHeadless({ veteran: 1 });
  Link.I.To(AuctionFn.sky);
  await game.tap('lot101/bid');
  await game.tap('confirm');
  await game.see({ text: '我领先：1件' });
  await game.visit({ veteran: 1, now: '2025-06-12T12:00' });
  await game.inGame();
  await game.until('the mail', () => MailM.I.list().some(({ Title }) => Title === '竞拍成功'));
});

test('nothing goes out once the price has risen under the question', async () => {
  const game = await playHeadless({ veteran: 1 });
  Link.I.To(AuctionFn.sky);
  await game.tap('lot101/bid');
  const [lot] = AunHseM.I.goodsList[PMH_TYPE.ONE] ?? [];
  E.I.onNE(ProtoId.S2CAucGoodsList_ID, new Msg.S2CAucGoodsList({ AucId: 1, GoodsList: [{ ...lot, Bid: 999 }] }));
  await game.tap('confirm');
  await game.see({ text: '已有人出价更高，请重新竞价' });
  expect(game.player.received(ProtoId.C2SBidding_ID)).toHaveLength(0);
});

test('the fixed price stands whoever bids meanwhile, and the question says what comes back', async () => {
  const game = await playHeadless({ veteran: 1 });
  const jade = countOf(game.player, ITEM.jade);
  Link.I.To(AuctionFn.sky);
  await game.tap('lot101/bid');
  await game.tap('confirm');
  await game.see({ text: '我领先：1件' });
  await game.tap('lot101/buy');
  await game.see({ text: '返还我的出价' });
  await game.gone({ text: '返还我的出价' });
  expect(countOf(game.player, ITEM.jade)).toBe(jade);
  await game.tap('confirm');
  await game.until('the lot is paid for', () => countOf(game.player, ITEM.jade) === jade - 600);
});
