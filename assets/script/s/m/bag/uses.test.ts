/*
 * Checks the limits of `uses.ts` from both ends: what the client works out through
 * `usesLeftForMe`, and what the server does when `ShopN` or a similar class sends a request past
 * the windows. A test brings the player's things to a known place, empties the bag of the items in
 * question, and then compares counts or `Coin3` before and after a purchase. One test needs no
 * game and runs `usesLeft` over the item table with an owner who has everything.
 */
import { expect, test } from 'vitest';
import { Link } from '#m/mgr/Link';
import { Views } from '#m/ui/Views';
import { numbersOf } from '#m/uts/itemTexts';
import { FairyN } from '#s/m/fairy/FairyN';
import { FayBoyN } from '#s/m/fayBoy/FayBoyN';
import { BOY } from '#s/m/fayBoy/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { AunHseN } from '#s/m/newAct/aunHse/AunHseN';
import { AuctionFn, BidType } from '#s/m/newAct/aunHse/ids';
import { XBActN } from '#s/m/newAct/fndBao/XBActN';
import { PRESTIGE_ITEM, SECT_MALL } from '#s/m/sect/ids';
import { ShopTab } from '#s/m/shop/ids';
import { ShopN } from '#s/m/shop/ShopN';
import { YanJN } from '#s/m/yanJia/YanJN';
import { dragon } from '#sandbox/dragon/dragons';
import { canExchange, huntState } from '#sandbox/features/huntDraws';
import { ownedCircles } from '#sandbox/growth/circles';
import { ownedSkins } from '#sandbox/growth/ownedSkins';
import { couple, tellAll } from '#sandbox/marry/couple';
import { ownSect } from '#sandbox/sect/roster';
import { attrs, countOf, grant, itemsOf, removeItems, rowsOf, setAttrs, tables } from '#sandbox/services';
import { DRAGON_ITEM } from '#table/dragon';
import { Cfg_PetA, FRAGMENTS } from '#table/fairy';
import { KID_DRUGS, KID_ITEM, KID_SKINS, LOCKS_A_CONTRACT } from '#table/fayBoy';
import { ghostPiece } from '#table/ghost';
import { ITEM } from '#table/items';
import { KING_ITEM } from '#table/kingSuit';
import { WED_ITEM } from '#table/marry';
import { SECT_ITEM } from '#table/sect';
import { goodsId, MALL } from '#table/shelves';
import { TOP_LEVEL } from '#table/stage';
import { Cfg_SkinTitle } from '#table/title';
import { MECHA_ITEM } from '#table/yanJia';
import type { HeadlessGame } from '#tests/headless/HeadlessGame';
import { playHeadless } from '#tests/support/headless';
import { ItemType } from './itemKinds';
import { usesLeft as usesLeftForMe } from './ownUses';
import { type Owner, usesLeft } from './uses';

/** A veteran owns all fairies but the last two. */
const [owned] = Cfg_PetA.slice(1);
const [missing] = Cfg_PetA.slice(-1);
/**
 * Two titles with a token are taken in table order; the first will stand at its top and the second
 * one level below it.
 */
const [title, lowerTitle] = Cfg_SkinTitle.filter(({ UnlockItem }) => UnlockItem);
const [circle, lowerCircle] = rowsOf(tables.Cfg_FaZheng_Data);

/** A ride that the veteran has not. */
const LOOK = 3001;

/** By the item that is sold: whether it can still do something. */
const SOLD = {
  'a fairy who is there': [owned.UnlockItem, false],
  'a fairy who is not': [missing.UnlockItem, true],
  'the contract of a kid who is there': [KID_ITEM.boy, false],
  'a title at its top': [title.UnlockItem, false],
  'a title one below': [lowerTitle.UnlockItem, true],
  'a skin at its top': [KID_SKINS[0].item, false],
  'a skin that is not owned': [KID_SKINS[1].item, true],
  'a circle at its top': [circle.ItemId, false],
  'a circle one below': [lowerCircle.ItemId, true],
} as const;

/** The veteran's bag is full of tokens. */
async function throwAway(game: HeadlessGame, ...ids: number[]): Promise<void> {
  const { player } = game;
  // `usesLeft` subtracts what is held from what the steps still take, so tokens in the bag would
  // make a useful item look useless. Whole stacks go, and the rest afterwards comes before the
  // client is asked again.
  removeItems(
    player,
    itemsOf(player).filter(({ IId }) => ids.includes(IId)),
  );
  await game.rest();
}

test('what can do nothing more for the player is refused before its price is asked, by the server too', async () => {
  const game = await playHeadless(
    { veteran: 1, kids: 'top' },
    {
      before(player) {
        // The places are set before the game starts. A title at 10 has no step ahead, one at 9 has
        // a single step.
        ownedSkins(player).push({ Id: title.Id, L: 10, W: 0 }, { Id: lowerTitle.Id, L: 9, W: 0 });
        // A circle has one step for each number in `Costs`, so its level equals their count at the
        // top. With five costs the first circle would stand at 5 and the lower one at 4, where the
        // fifth step is still ahead.
        for (const { Id, Costs } of [circle, lowerCircle])
          ownedCircles(player).set(Id, {
            Id,
            Level: numbersOf(Costs).length - Number(Id === lowerCircle.Id),
            Stage: 0,
          });
      },
    },
  );
  const { player } = game;
  await throwAway(game, ...Object.values(SOLD).map(([item]) => item));
  const found: [string, boolean, boolean][] = [];
  for (const [what, [item]] of Object.entries(SOLD)) {
    // Asked before the purchase, because a bought token counts as held and would lower the answer.
    const isOfUse = usesLeftForMe(item) > 0;
    const before = attrs(player).Coin3;
    // Sent directly, so that no window can stop it and a price left unpaid shows the server's own
    // refusal.
    ShopN.I.cBuy(goodsId(MALL.looks, item));
    await game.pass(0.5);
    found.push([what, isOfUse, attrs(player).Coin3 < before]);
  }
  // The same flag is expected twice, for the client's answer and for the server's, so a
  // disagreement between them fails with the name of the case.
  expect(found).toEqual(Object.entries(SOLD).map(([what, [, isOfUse]]) => [what, isOfUse, isOfUse]));

  // The same refusal through the shop: tapping the goods gives the message, and the purchase
  // window stays shut.
  Views.ShopP.Show(ShopTab.jade, MALL.looks, owned.UnlockItem);
  await game.tap(`goods${owned.UnlockItem}`);
  await game.see({ text: '已拥有或已够用，再多也用不上' });
  expect(game.shows('WinFMi')).toBe(false);
});

test('a material is sold for as long as one of its companions takes it', async () => {
  const game = await playHeadless({ veteran: 1, mecha: 1, kids: 'top', dragon: 'grown' });
  const { player } = game;
  const { plan, pill } = MECHA_ITEM;
  const [{ ItemId: drug }] = KID_DRUGS;
  // Without this, leftovers of the veteran would count against the numbers expected below.
  await throwAway(game, plan, plan + 1, pill, drug, DRAGON_ITEM.scale);
  // Success is read from the item count, not from the price, as the shelves differ.
  const isSold = async (item: number, shelf = MALL.materials) => {
    const before = countOf(player, item);
    ShopN.I.cBuy(goodsId(shelf, item));
    await game.pass(0.5);
    return countOf(player, item) > before;
  };
  expect([usesLeftForMe(plan), await isSold(plan)], 'all six pieces are forged').toEqual([0, false]);
  // The next plan serves other steps than the first, so its six uses remain although the first
  // plan has none.
  expect([usesLeftForMe(plan + 1), await isSold(plan + 1)]).toEqual([6, true]);
  expect([usesLeftForMe(drug), await isSold(drug, MALL.supplies)]).toEqual([0, false]);
  expect([usesLeftForMe(DRAGON_ITEM.scale), await isSold(DRAGON_ITEM.scale)], 'one grade is ahead').toEqual([20, true]);
  expect(await isSold(DRAGON_ITEM.pill)).toBe(true);
  // Food is taken without limit up to the place of the last grade and level, here 100 * 3 + 30 =
  // 330. Once the dragon stands there, that step is no longer ahead, and no further grade asks for
  // scales.
  Object.assign(dragon(player).record, { Grade: 3, Lev: 30 });
  expect([await isSold(DRAGON_ITEM.pill), await isSold(DRAGON_ITEM.scale)], 'at its top').toEqual([false, false]);

  const needed = usesLeftForMe(pill);
  // One short of the need: the first purchase fills the gap, and the second has to be refused
  // although no pill has been eaten yet.
  grant(player, { IId: pill, N: needed - 1 });
  await game.rest();
  expect([await isSold(pill), await isSold(pill)]).toEqual([true, false]);
  // Eating moves pills from the bag into the soul's progress, so the need must remain zero
  // afterwards. The bound of 20 rounds lets a feeding that gets stuck end in a failed expectation
  // instead of an endless loop.
  for (let level = 0; countOf(player, pill) > 0 && level < 20; level++) {
    YanJN.I.feedSoul(1, needed);
    await game.pass(0.5);
  }
  expect([countOf(player, pill), usesLeftForMe(pill), await isSold(pill)]).toEqual([0, 0, false]);
});

test('nothing more is sold for a marriage or a sect skill at its top', async () => {
  const game = await playHeadless({ veteran: 1, marry: 'bound', sect: 'master' });
  const { player } = game;
  const { flower, ringStone, ringBook, timber, plan, thread, tokenBook } = WED_ITEM;
  // The ring three places further on stands for a better one than the couple wears, which matters
  // once the worn ring is at its top.
  const materials = [flower, ringStone, ringBook, timber, plan, thread, tokenBook, WED_ITEM.ring, WED_ITEM.ring + 3];
  await throwAway(game, ...materials, SECT_ITEM.manual);
  // Tries to buy one of each and returns what arrived. It reads bare counts, so the bag must hold
  // none of these items at the start; the purchases are thrown away at the end to keep that true
  // for the next call.
  const sold = async () => {
    const goods: number[] = [];
    for (const [shelf, items] of [
      [MALL.materials, materials],
      [SECT_MALL, [SECT_ITEM.manual]],
    ] as const)
      for (const item of items) {
        ShopN.I.cBuy(goodsId(shelf, item));
        await game.pass(0.5);
        if (countOf(player, item)) goods.push(item);
      }
    await throwAway(game, ...goods);
    return goods;
  };
  grant(player, `${PRESTIGE_ITEM}:1000`);
  expect(await sold()).toEqual([...materials, SECT_ITEM.manual]);

  const { room, ring, intimacy, tokens } = couple(player);
  Object.assign(room, { Gear: 4, Level: 40 });
  Object.assign(ring, { Level: 100, GmLevel: 5 });
  Object.assign(intimacy, { Level: 30 });
  for (const token of tokens) Object.assign(token, { Gear: 5, Level: 20 });
  for (const skill of [...ring.CommonSkills, ...ring.ExclusiveSkills]) skill.L = 10;
  for (const skill of tokens.flatMap(({ Skills }) => Skills)) skill.L = 5;
  tellAll(player);
  ownSect(player).Level = 10;
  // Exactly as many manuals as the skills still take, so what is left comes to zero without the
  // skills having been raised.
  grant(player, { IId: SECT_ITEM.manual, N: usesLeftForMe(SECT_ITEM.manual) });
  await game.rest();
  // Spare rings of the worn gear are useless once the resonance has no next level, but a ring of a
  // higher gear still is of use.
  const better = WED_ITEM.ring + 3;
  expect([...materials, SECT_ITEM.manual].filter((item) => usesLeftForMe(item))).toEqual([better]);
  const held = countOf(player, SECT_ITEM.manual);
  ShopN.I.cBuy(goodsId(SECT_MALL, SECT_ITEM.manual));
  await game.pass(0.5);
  expect(countOf(player, SECT_ITEM.manual), 'enough for all that the skills still take').toBe(held);
  // Manuals are of use again as soon as they are gone, because the skills themselves never moved.
  // That is why the manual is in the last list beside the better ring.
  await throwAway(game, SECT_ITEM.manual);
  expect(await sold()).toEqual([better, SECT_ITEM.manual]);
});

test.each([
  { what: 'a plan', tab: ShopTab.jade, mall: MALL.materials, item: MECHA_ITEM.plan, opensAt: '角色达到75级开启' },
  { what: 'a piece', tab: ShopTab.ingots, mall: MALL.gear, item: ghostPiece(1, 1), opensAt: '角色达到60级开启' },
  { what: 'a material', tab: ShopTab.jade, mall: MALL.materials, item: KING_ITEM.plume, opensAt: '角色达到80级开启' },
])('$what for a function that is still closed says when it opens', async ({ tab, mall, item, opensAt }) => {
  // Level 40 lies below the lowest of the three opening levels, 60.
  const game = await playHeadless({ level: 40 });
  Views.ShopP.Show(tab, mall, item);
  await game.see({ text: opensAt, within: `goods${item}` });
});

test('no more are sold than the player can use, what lies in the bag included', async () => {
  const game = await playHeadless({ veteran: 1 });
  const { player } = game;
  const { UnlockItem: token } = tables.Cfg_Skin_Data[LOOK]!;
  await throwAway(game, token);
  // A skin takes one token for each star, so for a skin not owned this is the number of its stars.
  const top = usesLeftForMe(token);
  // Leaves room for three. Ten more in the window go beyond that and bring up the message.
  grant(player, { IId: token, N: top - 3 });
  await game.rest();
  Views.BuyG.Show({ GoodsId: goodsId(MALL.looks, token) });
  await game.tap('Plus10');
  await game.see({ text: '再多就用不上了' });
  const before = attrs(player).Coin3;
  // Four is one too many, and the request is refused as a whole: no jade is taken for the three
  // that would have fitted.
  ShopN.I.cBuy(goodsId(MALL.looks, token), 4);
  await game.see({ text: '已拥有或已够用，再多也用不上' });
  expect(attrs(player).Coin3).toBe(before);
  // The window buys what it has cut the number down to: `top` - 3 held and 3 bought make `top`,
  // with no use left.
  await game.tap('BtnBuy');
  await game.gone('WinFMi');
  expect([countOf(player, token), usesLeftForMe(token)]).toEqual([top, 0]);
});

test('neither an auction nor a hunt exchange takes anything for what is of no use any more', async () => {
  const [, , , , , { UnlockItem: fairy = 0 }] = Cfg_PetA;
  const robe = rowsOf(tables.Cfg_Auction_Item).find(({ Id }) => Id === 106)!;
  // Finds the skin that the auctioned robe unlocks, so that it can be given to the player at its
  // top star.
  const { Id: skin = 0 } = rowsOf(tables.Cfg_Skin_Data).find(({ UnlockItem }) => UnlockItem === robe.ItemID) ?? {};
  const game = await playHeadless(
    { veteran: 1 },
    { before: (player) => void ownedSkins(player).push({ Id: skin, L: 10, W: 0 }) },
  );
  const { player } = game;
  await throwAway(game, robe.ItemID, fairy);
  const jade = attrs(player).Coin3;
  Link.I.To(AuctionFn.sky);
  await game.drag('lot103', 0, -600);
  for (const way of ['bid', 'buy']) {
    await game.tap(`lot${robe.Id}/${way}`);
    await game.see({ text: '已拥有或已够用，再多也用不上' });
    expect(game.shows('confirm')).toBe(false);
  }
  // The buttons were stopped by the client; these requests go out without them, so the unchanged
  // jade speaks for the server.
  for (const type of [BidType.bid, BidType.purchase]) AunHseN.I.Bidding(robe.AucId, robe.Id, type);
  await game.pass(1);
  expect(attrs(player).Coin3).toBe(jade);

  const row = rowsOf(tables.Cfg_ActXunExchange)
    .flat()
    .find(({ ItemId }) => ItemId === fairy)!;
  const hunt = huntState(player, row.ActId);
  // The score covers the price of the row exactly, so a lack of points cannot be what stops the
  // exchange.
  hunt.Score = row.Score;
  XBActN.I.xbExchange(row.ActId, row.Id, 1);
  await game.see({ text: '已拥有或已够用，再多也用不上' });
  expect([hunt.spent, canExchange(player, row.ActId)]).toEqual([0, true]);
});

/** Their text says what a step of something needs, and steps have prices of their own. */
const IS_MATERIAL = /时所需|^用于|点亮/;
/** It may run on for as long as one likes. */
const IS_PROLONGED = /持续\d+天/;

test('whatever says that it unlocks something is of no use to who has everything', () => {
  // Answers for whatever kind is asked: nothing held, and everything at Infinity. No step lies
  // beyond that, not even an endless one, since Infinity is not greater than itself.
  const everything = new Proxy({}, { get: (_, kind) => () => (kind === 'held' ? 0 : Infinity) }) as Owner;
  const unlocking = rowsOf(tables.Cfg_Item_Data).filter(
    ({ Type, Description }) =>
      /激活|解锁|获得后立即生效/.test(Description) &&
      !IS_MATERIAL.test(Description) &&
      !IS_PROLONGED.test(Description) &&
      Type !== ItemType.Equipment,
  );
  // Keeps the next check from passing on an empty or nearly empty list if the wording of the
  // descriptions changes.
  expect(unlocking.length).toBeGreaterThan(250);
  // An item without an entry in `USES` and without contents has Infinity uses left, so a forgotten
  // unlocking item turns up here by name.
  expect(unlocking.filter(({ Id }) => usesLeft(tables, Id, everything) > 0).map(({ Name }) => Name)).toEqual([]);
});

test('a second token comes as what its partner grows by, also when it was there first', async () => {
  const game = await playHeadless({ veteran: 1 });
  const { player } = game;
  const count = () => [owned.StarUpItem, missing.StarUpItem, KID_ITEM.lock].map((id) => countOf(player, id));
  const before = count();
  // One of the two tokens for the missing fairy is used up by unlocking her; the other becomes
  // fragments, as the owned fairy's token does.
  grant(player, `${owned.UnlockItem}:1|${missing.UnlockItem}:2|${KID_ITEM.boy}:1`);
  FairyN.I.CSUlockNPetA(missing.PetAId);
  FayBoyN.I.cUnlockNewPartner(BOY, FuncType.FairyBoy);
  await game.pass(1);
  expect(count()).toEqual([before[0] + FRAGMENTS, before[1] + FRAGMENTS, before[2] + LOCKS_A_CONTRACT]);
  expect([owned, missing].map(({ UnlockItem }) => countOf(player, UnlockItem))).toEqual([0, 0]);
});

// One level below the top there is still a step that takes experience; at the top there is none.
test.each([
  { level: TOP_LEVEL - 1, pills: 1 },
  { level: TOP_LEVEL, pills: 0 },
])('experience is sold to a role of level $level $pills times', async ({ level, pills }) => {
  const game = await playHeadless({ level });
  setAttrs(game.player, { Coin3: 100 });
  await game.tap('ShopP');
  await game.tap(`goods${ITEM.goldPill}`);
  if (pills > 0) await game.tap('BtnBuy');
  else await game.see({ text: '已够用', within: `goods${ITEM.goldPill}` });
  expect(countOf(game.player, ITEM.goldPill)).toBe(pills);
  // A second purchase past the window: it makes two pills below the top and still none at the top,
  // hence `2 * pills`.
  ShopN.I.cBuy(goodsId(MALL.bargains, ITEM.goldPill));
  await game.rest();
  expect(countOf(game.player, ITEM.goldPill)).toBe(2 * pills);
});
