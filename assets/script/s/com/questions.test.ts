import { test } from 'vitest';
import { Views } from '#m/ui/Views';
import fsPass from '#s/m/newAct/fsPass/samples';
import { FsPassM } from '#s/m/newAct/fsPass/v/FsPassM';
import { SecretMall } from '#s/m/shop/SecretMall';
import { playHeadless } from '#tests/support/headless';

type Game = Awaited<ReturnType<typeof playHeadless>>;

interface Story {
  title: string;
  query?: Record<string, string | number>;
  ask(game: Game): Promise<void>;
  text: string;
  /** In server seconds. */
  ends(): number;
}

const at = (time: string) => Date.parse(`2025-06-${time}+08:00`) / 1000;

const STORIES: Story[] = [
  {
    title: 'the levels of a pass',
    query: { day: 92 },
    ask: async () => fsPass.PSBuyL.open(),
    text: '提升至',
    ends: () => FsPassM.I.seasonEnd,
  },
  {
    title: 'a sweep of the arena',
    query: { now: '2025-06-11T23:50' },
    async ask(game) {
      Views.MatchP.Show();
      await game.tap('sweep');
    },
    text: '扫荡剩余的',
    ends: () => at('12T00:00'),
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
    ends: () => SecretMall.I.nextTime,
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
    ends: () => at('11T12:30'),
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
    ends: () => at('11T18:50'),
  },
];

test.each(STORIES)('a question closes with what it asks about: $title', async ({ query, ask, text, ends }) => {
  const game = await playHeadless({ veteran: 1, ...query });
  await ask(game);
  await game.see({ text });
  game.player.setNow(ends() * 1000 + 1000);
  await game.gone({ text }, 90);
});
