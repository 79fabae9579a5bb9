import { expect, test } from 'vitest';
import { countOf } from '#sandbox/services';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { MailM } from './MailM';

test('mail is read, claimed and deleted, and deleting spares what is unread or unclaimed', async () => {
  const game = await playHeadless();
  const ids = () => MailM.I.list().map(({ MailId }) => MailId);
  const [ingots, talismans] = [ITEM.ingot, ITEM.talisman].map((id) => countOf(game.player, id));
  await game.tap('btnEmail');
  await game.tap('mail6');
  // "删除" comes up under the finger, and the letter has not been read again.
  await game.tapHurriedly('btnClaim', 2, 0.3);
  await game.tap('btnDelete');
  await game.gone('MalDtl');
  expect(countOf(game.player, ITEM.ingot)).toBe(ingots + 50);

  await game.tap('mail5');
  await game.tap('btn_close');
  await game.tap('deleteRead');
  expect(ids()).toEqual([5, 4, 3, 2, 1]);
  await game.tap('claimAll');
  await game.tap('deleteRead');
  expect([ids(), countOf(game.player, ITEM.talisman)]).toEqual([[3, 1], talismans + 3]);
});
