import { expect, test, vi } from 'vitest';
import { type Node, ScrollView } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { Now } from '#m/uts/serverClock';
import { GiftPkM } from '#s/com/giftPk/GiftPkM';
import { MLItem } from '#s/com/v/MLItem';
import { ScrollViewRecycle } from '#s/com/v/ScrollViewRecycle';
import { WinBB } from '#s/com/v/WinBB';
import { ShopN } from '#s/m/shop/ShopN';
import { GameRunTime } from '#s/reg/GameRunTime';
import type { Feature } from '#sandbox/feature';
import { countOf, secondsOf } from '#sandbox/services';
import { ITEM } from '#table/items';
import { SAMPLE_ACTIVITY } from '#table/sharedRewards';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { ActComM } from './ActComM';
import { ActComN } from './ActComN';
import samples from './samples';

test('the activity window keeps the chosen activity when others end, and closes with the last', async () => {
  const game = await playHeadless();
  WinBB.Show(
    9,
    [1, 2, 3, 4].map((ActId) => ({ ActId, title: `活动${ActId}`, onFunc() {} })),
  );
  await game.tap('tab3');
  const window = WinBB.I as WinBB;
  const end = (actId: number) => {
    E.I.onE(EId.On_ActivityClosed, actId, [actId]);
    return [window.currActId, window.currIndex];
  };
  expect([end(1), end(3)]).toEqual([
    [3, 1],
    [2, 0],
  ]);
  await game.tap('tab4');
  expect(end(2)).toEqual([4, 0]);
  end(4);
  await game.gone('WinBB');
  expect(UIMgr.I.winBBMap.size).toBe(0);
});

test('a window that is still on its way as the screen is cleared stays away', async () => {
  const game = await playHeadless();
  WinBB.Show(9, [{ ActId: 1, title: '活动', onFunc() {} }]);
  UIMgr.I.showWinFSmall1({ prefabName: 'p/m/set/GamAst' });
  GameRunTime.I.ClearAll();
  await game.pass(1);
  expect([game.shows('WinBB'), game.shows('WinFS1')]).toEqual([false, false]);
});

test('the next round is asked for until the server tells it, for the last goes on while one fights in it', async () => {
  const game = await playHeadless();
  const ask = vi.spyOn(ActComN.I, 'CSGetActTimes').mockReturnValue();
  const [AId] = ActComM.I.timed;
  game.player.send(ProtoId.S2CActTimes_ID, { Times: [{ AId, Start: Now() - 60, End: Now() - 1 }] });
  await game.pass(3);
  expect(ask.mock.calls).toEqual([[AId]]);
  await game.pass(60);
  expect(ask.mock.calls).toEqual([[AId], [AId]]);
});

test('activities that end together open none of one another', async () => {
  const game = await playHeadless();
  const opened = vi.fn();
  WinBB.Show(
    9,
    [1, 2, 3, 4].map((ActId) => ({ ActId, title: `活动${ActId}`, onFunc: () => opened(ActId) })),
  );
  await game.see('tab4');
  const end = (...ended: number[]) => {
    for (const actId of ended) E.I.onE(EId.On_ActivityClosed, actId, ended);
  };
  end(1, 2);
  end(3, 4);
  expect(opened.mock.calls).toEqual([[1], [3]]);
});

test('a milestone is claimed once until the server answers, and offers itself again after a refusal', async () => {
  const game = await playHeadless();
  samples.WinBB.open();
  await game.see({ text: '未达成' });
  const cell = (WinBB.I as WinBB).node.getComponentsInChildren(MLItem)[1];
  const claims = () => game.player.received(ProtoId.C2SGetTaskPrize_ID).length;
  cell.claim();
  cell.claim();
  await game.pass(1);
  expect(claims()).toBe(1);
  cell.claim();
  await game.pass(1);
  expect(claims()).toBe(2);
});

test('a recycling list holds few items, stays inside its records and follows when they shrink', async () => {
  const game = await playHeadless();
  samples.WinBB_draw.open();
  await game.see({ text: '声望达到100' });
  const [list] = (WinBB.I as WinBB).node.getComponentsInChildren(ScrollViewRecycle);
  const records = (length: number) =>
    Array.from({ length }, (_, param1) => ({ title: '第{0}档', param1, itemList: '' }));
  const shown = () => list.content.children.map(({ itemIndex }: Node) => itemIndex);
  list.handleData(records(50));
  expect(shown()).toEqual([0, 1, 2, 3, 4, 5]);
  list.node.need('', ScrollView).scrollToOffset({ x: 0, y: 99_999 });
  await game.see({ text: '第49档' });
  expect(shown().at(-1)).toBe(49);
  list.handleData(records(4));
  expect(shown()).toEqual([0, 1, 2, 3]);
});

test('an activity can be joined only during its round, and a gift pack that is bought is counted', async () => {
  let joined = 0;
  let Start = 0;
  const rules = { round: () => ({ Start, End: Start + 60 }), join: () => joined++ };
  const game = await playHeadless(
    { veteran: 1 },
    {
      before(player) {
        Start = secondsOf(player) + 600;
        (player.world.features as Feature[]).push({ timedActivities: { [SAMPLE_ACTIVITY]: rules } });
      },
    },
  );
  const tryJoining = async () => {
    ActComN.I.C2SJoinActive({ AId: SAMPLE_ACTIVITY });
    await game.pass(1);
    return [joined, ActComM.I.getRunningAct(SAMPLE_ACTIVITY)?.OT];
  };
  expect(await tryJoining()).toEqual([0, undefined]);
  Start = Now() - 5;
  ActComN.I.CSGetActTimes(SAMPLE_ACTIVITY);
  expect(await tryJoining()).toEqual([1, Start + 60]);

  const pills = countOf(game.player, ITEM.greenPill);
  ActComN.I.C2SGetActShopList(SAMPLE_ACTIVITY);
  ShopN.I.CActBuy(104_300, 2);
  ShopN.I.CActBuy(104_300, 2);
  await game.pass(1);
  expect([GiftPkM.I.gGoods(SAMPLE_ACTIVITY)[0].bTimes, countOf(game.player, ITEM.greenPill)]).toEqual([2, pills + 10]);
});
