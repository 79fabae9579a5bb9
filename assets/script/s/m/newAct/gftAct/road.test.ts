import { expect, test } from 'vitest';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { attrs, countOf, GROUP, grant, setAttrs } from '#sandbox/services';
import { ITEM } from '#table/items';
import { FIRST_GOODS, PAID } from '#table/paidOffers';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { OneSalM } from './OneSalM';

/** From the lobby, through a group's entrance and one of its tabs. */
async function enter(entrance: number, ...ways: string[]) {
  const game = await playHeadless({ veteran: 1 });
  const role = attrs(game.player);
  const jade = role.Coin3;
  await game.tap(`act${entrance}`);
  for (const text of ways) await game.tap({ text });
  const recharge = (yuan: number) => {
    for (const { onCharged } of game.player.world.features) onCharged?.(game.player, yuan);
    game.player.send(ProtoId.S2CPayNotify_ID, {});
  };
  return { game, recharge, gained: () => role.Coin3 - jade };
}
const isLit = (actId: number) => RDM.I.isRed(RId.ActBase + actId);

test('a day gift, the daily-claim pack and SVIP packs are paid and then claimed', async () => {
  const { game, gained } = await enter(PAID.dayGift);
  E.I.onE(EId.On_ActivityTimeChange, []);
  await game.tap('OneSal/gift0/buy');
  await game.until('the badge', () => isLit(PAID.dayGift));
  await game.tap('OneSal/gift0/get');
  await game.tap('OneSal/daily');
  await game.tap('SupSal/buy');
  await game.tap('SupSal/get');
  await game.gone('SupSal');
  const dots = [isLit(PAID.dayGift), RDM.I.isRed(RId.ActArea_301)];
  expect([gained(), ...dots, OneSalM.I.gSecInf(PAID.dayGift)?.buyDay]).toEqual([110, false, false, 2]);
  game.player.setNow(game.player.now() + 6 * 86_400_000);
  await game.tap('OneSal/daily');
  for (let day = 2; day <= 7; day++) {
    await game.tap('SupSal/get');
    await game.gone('SupSal');
    if (day < 7) await game.tap('OneSal/daily');
  }
  await game.tap('OneSal/daily');
  await game.see('SupSal/day7/SpriteState');
  await game.tap('SupSal/btn_close');
  expect(game.shows({ text: '至尊礼包', within: 'WinFrm' })).toBe(false);
  await game.tap('btn_back');
  setAttrs(game.player, { VipLevel: 11 });
  await game.tap(`act${PAID.svipGift}`);
  await game.tap('SvpGft/whole/buy');
  await game.see({ text: 'SVIP等级不足' });
  setAttrs(game.player, { VipLevel: 13, VipExp: 1_000_000 });
  game.player.runHooks('onVip');
  await game.gone({ text: 'SVIP3可购买' });
  await game.tap('SvpGft/whole/buy');
  await game.tap('SvpGft/whole/get');
  expect(gained()).toBe(710 + 1660);
});

test('the discount shop sells to the limit; shop gifts and the single pack are claimed', async () => {
  const { game, gained } = await enter(GROUP.more, '超值礼包', '折扣商店');
  const pill = `goods${FIRST_GOODS.discount + 1}`;
  for (let times = 0; times < 3; times++) {
    await game.tap(`${pill}/buy`);
    await game.pass(0.5);
  }
  await game.see(`${pill}/HasBuy`);
  await game.tap({ text: '珍宝礼盒' });
  await game.tap({ text: '60仙玉' });
  await game.tap('QDSC/get');
  await game.pass(1);
  await game.tap({ text: '1元' });
  await game.tap('QDSC/get');
  // Its purchases have met another goods' condition.
  await game.tap({ text: '折扣商店' });
  await game.see(`goods${FIRST_GOODS.discount + 7}/buy`);
  await game.tap({ text: '神兽礼包' });
  await game.tap('ZXTP/press');
  await game.see({ text: '领取', within: 'ZXTP/press' });
  await game.tap('ZXTP/press');
  await game.see('ZXTP/taken');
  await game.tap('ZXTP/get');
  expect([gained(), isLit(PAID.shopGifts), isLit(PAID.singlePack)]).toEqual([300 - 3 * 40 - 60, false, false]);
});

test('two of the pack cards can be bought, and a claimed one no longer reads "claim"', async () => {
  const { game, gained } = await enter(GROUP.more);
  const [first, second, third] = [0, 1, 2].map((at) => `pack${FIRST_GOODS.packCards + at}`);
  await game.tap(`act${PAID.packCards}`);
  for (const pack of [first, second]) {
    await game.tap(`${pack}/Btn`);
    await game.pass(1);
  }
  await game.tap(`${third}/Btn`);
  await game.see({ text: '购买次数已用完' });
  await game.tap(`${first}/Btn`);
  await game.see(`${first}/SpriteGet`);
  expect(gained()).toBe(420);
});

test('an investment pays only after its stake; the rebate wheel pays what it shows', async () => {
  const { game, gained } = await enter(GROUP.more, '充值返利', '仙玉投资');
  await game.tap('MulRtn/invest');
  expect(gained()).toBe(-300);
  await game.tap('MulRtn/get');
  expect(gained()).toBe(0);
  setAttrs(game.player, { VipLevel: 1 });
  await game.tap({ text: '成长基金' });
  await game.tap('MulRtn/invest');
  await game.see('MulRtn/invested');
  await game.drag({ text: '成长基金' }, 250, 0);
  await game.tap({ text: '返利转盘' });
  await game.see({ text: '转动转盘' });
  await game.tap('RebateTurnTable/press');
  await game.tap('BtnSure');
  await game.gone('RebateTurnTableReward');
  const { angle, children } = game.find('RebateTurnTable/face')!;
  const onTop = children.findIndex((slot) => Math.abs((slot.angle + angle) % 360) < 1);
  expect(game.texts('RebateTurnTable/face')[onTop]).toBe(`${gained() / 30}倍`);
  await game.tap('RebateTurnTable/log');
  await game.see({ text: attrs(game.player).Nick, within: 'RebateTurnTableLog' });
  await game.tap('RebateTurnTableLog/page');
  await game.gone('RebateTurnTableLog');
});

test('the chosen wheel wants its slots filled, and holds a prize until it has been shown', async () => {
  const { game, recharge } = await enter(GROUP.more, '幸运转盘', '天赐洪福');
  const claims = () => game.player.received(ProtoId.C2SGetBattlePrize_ID).length;
  recharge(66);
  await game.tap('btnXB1');
  await game.see({ text: '请先选择自选栏位后再进行后续操作' });
  for (const [slot, item] of [
    [1, ITEM.lotus],
    [5, ITEM.ruby],
  ]) {
    await game.tap(`slot${slot}/choose`);
    await game.tap(`choice${item}`);
    await game.tap('selBtn');
  }
  const before = claims();
  const { faults } = game.player;
  faults.silent = true;
  await game.tap('btnXB1');
  faults.silent = false;
  game.player.send(ProtoId.S2CActXunBaoDraw_ID, { ActId: PAID.chosenWheel });
  await game.rest();
  await game.tap('btnXB1');
  await game.see('Reward1');
  expect(claims()).toBe(before);
  const [amount, name] = game.texts('Reward1');
  await game.pass(5);
  await game.tap('Reward1/bConf');
  await game.pass(0.6);
  expect(game.texts('')).not.toContain(`${name}x${amount}`);
  await game.tap('btnXB10');
  await game.see('Reward1');
  await game.tap('Reward1/bConf');
  await game.tap('btnXB1');
  await game.see({ text: '抽奖次数不足' });
  await game.tap('reach1/get');
  await game.tap('reach10/get');
  expect([claims() - before, isLit(PAID.chosenWheel)]).toEqual([2, false]);
});

test('three cards of the grand prize lead to the next floor', async () => {
  const { game } = await enter(GROUP.more, '仙境探秘', '翻牌探宝');
  grant(game.player, `${ITEM.pearl}:12`);
  const [pearls, pills] = [ITEM.pearl, ITEM.goldPill].map((id) => countOf(game.player, id));
  let flips = 0;
  while (countOf(game.player, ITEM.goldPill) === pills) {
    if (game.shows('Reward1')) await game.tap('Reward1/bConf');
    await game.tap(`card${++flips}/back`);
  }
  await game.see({ text: '2', within: 'FlopFloor/LabLay' });
  expect([countOf(game.player, ITEM.pearl), countOf(game.player, ITEM.goldPill)]).toEqual([pearls - flips, pills + 3]);
});
