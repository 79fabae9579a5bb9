import { test } from 'vitest';
import { Views } from '#m/ui/Views';
import { DungeonFn } from '#s/m/fuBen/ids';
import fsPass from '#s/m/newAct/fsPass/samples';
import { FsPassM } from '#s/m/newAct/fsPass/v/FsPassM';
import { SecretMall } from '#s/m/shop/SecretMall';
import { moveToFamily } from '#sandbox/sect/roster';
import { attrs, grant, itemsOf, removeItems, setAttrs } from '#sandbox/services';
import { disband } from '#sandbox/team/teams';
import { gearId, ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';

type Game = Awaited<ReturnType<typeof playHeadless>>;

interface Story {
  title: string;
  query?: Record<string, string | number>;
  ask(game: Game): Promise<void>;
  text: string;
  end(game: Game): void;
}

const at = (time: string) => Date.parse(`2025-06-${time}+08:00`) / 1000;

/** In server seconds. */
const when =
  (time: () => number) =>
  ({ player }: Game) =>
    player.setNow(time() * 1000 + 1000);

async function tapAll(game: Game, ...targets: Parameters<Game['tap']>[0][]): Promise<void> {
  for (const target of targets) await game.tap(target);
}

const PRECIOUS = gearId(0, 1, 5);

const STORIES: Story[] = [
  {
    title: 'the levels of a pass',
    query: { day: 92 },
    ask: async () => fsPass.PSBuyL.open(),
    text: '提升至',
    end: when(() => FsPassM.I.seasonEnd),
  },
  {
    title: 'the goods of the mystery shop',
    async ask(game) {
      await game.tap('ShopP');
      await game.tap({ text: '神秘商店' });
      await game.tap('btnRefresh');
      await game.tap('btnRefresh');
    },
    text: '是否花费',
    end: when(() => SecretMall.I.nextTime),
  },
  {
    title: 'an escort',
    query: { escort: 'running' },
    async ask(game) {
      await game.tap('bRiCh');
      await game.tap({ text: '活动', within: 'foot/tabs' });
      await game.tap({ text: '立即完成' });
    },
    text: '立即完成本次护送',
    end: when(() => at('11T12:30')),
  },
  {
    title: 'leaving a boss',
    query: { now: '2025-06-11T18:36' },
    async ask(game) {
      await game.tap('bBoss');
      await game.tap({ text: '跨服首领' });
      await game.tap({ text: '世界首领' });
      await game.tap('WrdBos/enter');
      await game.tap('exitBtn');
    },
    text: '是否',
    end: when(() => at('11T18:50')),
  },
  {
    title: 'a family that has expelled the player',
    ask: (game) => tapAll(game, 'btn_Sect', 'b_JZ', { text: '成员' }, 'bt_CZ', 'leave'),
    text: '确定退出家族吗',
    end: ({ player }) => moveToFamily(player, attrs(player).UserId, null),
  },
  {
    title: 'a team that is no more',
    async ask(game) {
      Views.CTMain.Show(DungeonFn.team, 1, 1);
      await tapAll(game, 'create', 'confirm', 'CTMyTm/exit');
    },
    text: '您是否解散队伍',
    end: ({ player }) => disband(player, DungeonFn.team),
  },
  {
    title: 'the price of all tries, one of which an earlier tap has bought',
    async ask(game) {
      await tapAll(game, 'bFBen', 'material1/buy');
      game.player.faults.busyMs = 4000;
      await tapAll(game, 'confirm', 'cancel', 'buyAll');
      game.player.faults.busyMs = 0;
    },
    text: '个副本各购买1次',
    end() {},
  },
  {
    title: 'precious things that have gone',
    async ask(game) {
      grant(game.player, [{ IId: PRECIOUS, N: 1 }]);
      await tapAll(game, 'btn_pkg', 'foot/buttons/sellBtn', `BagSell/page/list/view/content/item${PRECIOUS}`, 'sell');
    },
    text: '是否确定出售',
    end: ({ player }) =>
      removeItems(
        player,
        itemsOf(player).filter(({ IId }) => IId === PRECIOUS),
      ),
  },
  {
    title: 'the window that it was asked from',
    ask: (game) => tapAll(game, 'btn_pkg', 'bAddVol'),
    text: '格背包',
    end: () => Views.Bag.I?.colse(),
  },
];

test.each(STORIES)('a question closes with what it asks about: $title', async ({ query, ask, text, end }) => {
  const game = await playHeadless({ veteran: 1, ...query });
  await ask(game);
  await game.see({ text });
  end(game);
  await game.gone({ text }, 90);
});

test('money that comes in, and the level that it brings, leave a question about a price alone', async () => {
  const game = await playHeadless({ veteran: 1 });
  await tapAll(game, 'btn_pkg', 'bAddVol');
  const places = attrs(game.player).BagExtend;
  grant(game.player, [{ IId: ITEM.ingot, N: 500 }]);
  setAttrs(game.player, { Level: attrs(game.player).Level + 1 });
  await game.pass(2);
  await game.tap('confirm');
  await game.until('the new places', () => attrs(game.player).BagExtend > places);
});
