import { expect, test } from 'vitest';
import { countOf } from '#sandbox/services';
import { ITEM } from '#table/items';
import { BACK } from '#table/returning';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';

test('a returning player is greeted, claims the gift without a tap, and gets recharges back', async () => {
  const game = await playHeadless({ veteran: 1, day: 78, away: 30, heralds: 1 });
  const jade = () => countOf(game.player, ITEM.jade);
  const before = jade();
  await game.see({ text: '山门依旧，故人归来' });
  await game.until('the gift', () => jade() === before + 300, 40);
  await game.gone('HGJML');
  expect(game.player.received(ProtoId.C2SGetBackActMeetGift_ID)).toHaveLength(1);

  await game.tap(`act${BACK.window}`);
  await game.see('rebate1/never');
  await game.tap('btn_back');
  await game.tap('BT_Recharge');
  await game.tap('charge9');
  await game.pass(1);
  await game.tap('btn_back');
  await game.tap(`act${BACK.window}`);
  // A recharge brings jade of its own.
  const paid = jade();
  await game.tap('rebate1/get');
  await game.until('the rebate', () => jade() === paid + 60);
  await game.see('rebate1/got');
  await game.tap({ text: '挂机加成' });
  await game.see({ text: '50%' });
  await game.tap('HGJC/go');
  await game.see('OnHook');
});
