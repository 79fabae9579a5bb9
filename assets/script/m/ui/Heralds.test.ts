/*
 * Plays the line of self-opening windows through headless games: logins, a request of the
 * server's, and bare nodes lined up by hand. The tests let time pass while something holds a
 * window back, then remove it and look at what the line does next.
 */
import { expect, test } from 'vitest';
import { isValid, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { Heralds } from './Heralds';

test('what opens by itself at a login waits for the window before it, and for what that has opened', async () => {
  const game = await playHeadless({ stage: 50, level: 70, reborn: '2|1', day: 14, heralds: 1 });
  await game.see('SYS2Op');
  expect(game.shows('ThmGft')).toBe(false);
  await game.tap('SYS2Op/BtnGo');
  await game.see('SYWelc');
  await game.pass(1);
  expect(game.shows('ThmGft')).toBe(false);
  await game.tap('btn_back');
  await game.see('ThmGft');
});

test('what the server asks in the middle of a window waits until the player has closed it', async () => {
  const game = await playHeadless({ veteran: 1 });
  await game.tap('btn_pkg');
  game.player.send(ProtoId.S2CAskAppRating_ID, { Title: '' });
  await game.pass(3);
  expect(game.shows('Score')).toBe(false);
  await game.tap('btn_back');
  await game.see('Score');
});

test('who has gone there meanwhile is not called any more', async () => {
  const game = await playHeadless();
  let isThere = false;
  const call = (isDue?: () => boolean) => {
    const node = new Node();
    GmMgr.I.topUI.addChild(node);
    Heralds.I.lineUp(node, 'urgent', isDue);
    return node;
  };
  const first = call();
  const second = call(() => !isThere);
  // The urgent first one finds the line empty and shows at once. The second does not count as its
  // copy, so it has to wait hidden.
  expect([first.active, second.active]).toEqual([true, false]);
  isThere = true;
  first.destroy();
  // Must cover at least one look of `advance`, which destroys a waiting node as soon as its
  // occasion is over, without counting free looks first.
  await game.pass(2);
  expect([isValid(second), isValid(call(() => !isThere))]).toEqual([false, false]);
});

test('popups of one kind lie on each other, and another kind comes when all of them are gone', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-05-30T21:00', heralds: 1, map: '' });
  await game.pass(3);
  for (const activity of [105501, 114600, 13]) {
    // Closing one copy leaves the next still active, and free looks count only while the whole
    // line is hidden, so the other kind cannot come in between.
    expect([game.shows('ActPsh13'), game.shows('ZSFour')]).toEqual([true, false]);
    await game.tap(`ActPsh${activity}/btn_close`);
  }
  await game.see('ZSFour');
});

test('who logs in inside an event scene sees them in the lobby', async () => {
  const game = await playHeadless({ stage: 50, level: 70, reborn: '2|1', day: 14, heralds: 1, map: 2301 });
  // Either window will do: the order of the two is not what is tested here.
  const isTold = () => game.shows('SYS2Op') || game.shows('ThmGft');
  await game.pass(5);
  expect(isTold()).toBe(false);
  await game.tap('leave');
  await game.tap({ text: '确定' });
  await game.until('an announcement', isTold);
});
