/*
 * Plays the friends window headless against the sandbox server, by tapping nodes and reading
 * texts. The first test follows gifts, badge and recommendations, the second a gift whose sender
 * turns enemy, the third deletion and the blacklist. Each starts its own veteran game, so the
 * counts in one do not depend on another.
 */
import { expect, test } from 'vitest';
import { ChtM } from '#s/m/newCht/ChtM';
import { RDM } from '#s/m/redDot/RDM';
import { addEnemy, gifts, sendsGifts, ties } from '#sandbox/features/chat/friends';
import { countOf } from '#sandbox/services';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { FriM } from './FriM';
import { FriendBadge } from './ids';

const hasBadge = () => RDM.I.getDataById(FriendBadge.Friend_Entry).isShow;

test('gifts are given and received, pay, and put the badge out; the recommended are followed', async () => {
  const game = await playHeadless({ veteran: 1 });
  await game.until('the badge', hasBadge);
  const list = FriM.I.GetData()!;
  // Raises both counters to their limits, which makes both red checks false although gifts may
  // still be open or waiting.
  FriM.I.SetData({ ...list, R: list.Tr, S: list.Ts });
  await game.until("no badge when the day's gifts are used up", () => !hasBadge());
  FriM.I.SetData(list);
  const left = FriM.I.GetMyConcern().map(({ O }) => O);
  // `O` is 0 for those online, so the first must be 0 and the non-zero times must fall from there
  // on.
  expect([left[0], left.filter(Boolean)], 'online, then the last seen').toEqual([
    0,
    left.filter(Boolean).toSorted((a, b) => b - a),
  ]);
  await game.tap('btn_more');
  await game.tap('btnFriend');
  const silver = countOf(game.player, ITEM.silver);
  await game.tap('Fritem0/give');
  await game.see({ text: '赠送次数:1/20' });
  await game.tap('btn_yijianzengsong');
  // One gift went out singly and this tap sends the other 13, so the count goes from 1 to 14.
  await game.see({ text: '赠送次数:14/20' });
  await game.tap({ text: '粉丝' });
  await game.tap('receive');
  await game.tap('btn_yijianjieshou');
  await game.until('no badge', () => !hasBadge());
  // Each of the 14 gifts sent pays 500 silver and each one received 1000.
  expect(countOf(game.player, ITEM.silver) - silver).toBe(14 * 500 + gifts(game.player).received.size * 1000);
  await game.tap({ text: '推荐' });
  const [first] = FriM.I.GetRecommend();
  await game.tap('Fritem0/follow');
  expect(FriM.I.GetRecommend(), 'who is followed leaves the list').not.toContain(first);
  await game.tap('btn_yijianguanzhu');
  await game.see({ text: '我的关注:20/30' });
});

test('the gift of a fan who has become an enemy since still waits', async () => {
  const game = await playHeadless({ veteran: 1 });
  const { player } = game;
  // Not each fan sends gifts, so the test picks one who does; otherwise the last check would prove
  // nothing.
  const sender = [...ties(player).fans].find((id) => sendsGifts(player, id))!;
  addEnemy(player, sender);
  for (const target of ['btn_more', 'btnFriend', { text: '粉丝' }, 'btn_yijianjieshou']) await game.tap(target);
  expect([...gifts(player).received]).toContain(sender);
});

test('each deletion leads to the first page; an enemy is deleted; the card blocks into the same blacklist', async () => {
  const game = await playHeadless({ veteran: 1 });
  const remove = async () => {
    await game.tap('Fritem0/remove');
    await game.tap('btn_ok');
  };
  await game.tap('btn_more');
  await game.tap('btnFriend');
  await game.tap('btn_shanchu');
  await game.tap('btn_right');
  await game.tap('btn_right');
  // The 14 follows fill three pages of six, six and two.
  await game.see({ text: '3/3' });
  await remove();
  // Thirteen follows still need three pages, but the window has gone back from the third to the
  // first.
  await game.see({ text: '1/3' });
  await remove();
  // Twelve fill exactly two pages.
  await game.see({ text: '1/2' });
  await game.tap('foot/right');
  await game.tap({ text: '仇人' });
  await remove();
  // Two of 14 follows were removed, and the last removal took an enemy, not a follow.
  expect([ties(game.player).follows.size, ties(game.player).enemies.size]).toEqual([12, 1]);

  // From here on a player is blocked through the card and then lifted from the blacklist tab,
  // which shows that both work on the same list.
  await game.tap('Fritem0/face');
  await game.tap('pbBt');
  await game.see('noPbBt');
  await game.tap('PInfo/roleBtn');
  await game.see('RoleSe');
  await game.tap('RoleSe/btn_close');
  await game.tap('btn_back');
  await game.tap({ text: '黑名单' });
  await game.tap('Fritem0/lift');
  await game.see({ text: '黑名单:0/50' });
  // The chat model keeps its own copy of the counts, which must have followed.
  expect(ChtM.I.FriendInfos?.B).toBe(0);
});
