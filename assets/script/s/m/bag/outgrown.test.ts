import { expect, test } from 'vitest';
import { Views } from '#m/ui/Views';
import { numbersOf } from '#m/uts/itemTexts';
import { FairyN } from '#s/m/fairy/FairyN';
import { FayBoyN } from '#s/m/fayBoy/FayBoyN';
import { BOY } from '#s/m/fayBoy/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { ShopTab } from '#s/m/shop/ids';
import { ShopN } from '#s/m/shop/ShopN';
import { ownedCircles } from '#sandbox/growth/circles';
import { ownedSkins } from '#sandbox/growth/ownedSkins';
import { attrs, countOf, grant, rowsOf, tables } from '#sandbox/services';
import { Cfg_PetA, FRAGMENTS } from '#table/fairy';
import { KID_ITEM, KID_SKINS, LOCKS_A_CONTRACT } from '#table/fayBoy';
import { goodsId, MALL } from '#table/shelves';
import { Cfg_SkinTitle } from '#table/title';
import { playHeadless } from '#tests/support/headless';
import { isOutgrownByMe } from './ownOutgrown';

/** A veteran owns all fairies but the last two. */
const [owned] = Cfg_PetA.slice(1);
const [missing] = Cfg_PetA.slice(-1);
const [title, lowerTitle] = Cfg_SkinTitle.filter(({ UnlockItem }) => UnlockItem);
const [circle, lowerCircle] = rowsOf(tables.Cfg_FaZheng_Data);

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

test('what can do nothing more for the player is refused before its price is asked, by the server too', async () => {
  const game = await playHeadless(
    { veteran: 1, kids: 'top' },
    {
      before(player) {
        ownedSkins(player).push({ Id: title.Id, L: 10, W: 0 }, { Id: lowerTitle.Id, L: 9, W: 0 });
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
  const found: [string, boolean, boolean][] = [];
  for (const [what, [item]] of Object.entries(SOLD)) {
    const isOfUse = !isOutgrownByMe(item);
    const before = attrs(player).Coin3;
    ShopN.I.cBuy(goodsId(MALL.looks, item));
    await game.pass(0.5);
    found.push([what, isOfUse, attrs(player).Coin3 < before]);
  }
  expect(found).toEqual(Object.entries(SOLD).map(([what, [, isOfUse]]) => [what, isOfUse, isOfUse]));

  Views.ShopP.Show(ShopTab.jade, MALL.looks, owned.UnlockItem);
  await game.tap(`goods${owned.UnlockItem}`);
  await game.see({ text: '已拥有且无法再提升，无需购买' });
  expect(game.shows('BuyG')).toBe(false);
});

test('a second token comes as what its partner grows by, also when it was there first', async () => {
  const game = await playHeadless({ veteran: 1 });
  const { player } = game;
  const count = () => [owned.StarUpItem, missing.StarUpItem, KID_ITEM.lock].map((id) => countOf(player, id));
  const before = count();
  grant(player, `${owned.UnlockItem}:1|${missing.UnlockItem}:2|${KID_ITEM.boy}:1`);
  FairyN.I.CSUlockNPetA(missing.PetAId);
  FayBoyN.I.cUnlockNewPartner(BOY, FuncType.FairyBoy);
  await game.pass(1);
  expect(count()).toEqual([before[0] + FRAGMENTS, before[1] + FRAGMENTS, before[2] + LOCKS_A_CONTRACT]);
  expect([owned, missing].map(({ UnlockItem }) => countOf(player, UnlockItem))).toEqual([0, 0]);
});
