import { expect, test } from 'vitest';
import { MapID } from '#m/cfg/mapKinds';
import type { Boss } from '#sandbox/boss/bosses';
import { countOf, GROUP, type Player, pay, type Query, sceneOf } from '#sandbox/services';
import { VOTE, VOTE_ITEM } from '#table/campVotes';
import { BEAST } from '#table/ssBoss';
import type { HeadlessGame } from '#tests/headless/HeadlessGame';
import { playHeadless } from '#tests/support/headless';

interface Story {
  query: Query;
  /** The button that sells, and the way to it. */
  way: string[];
  /** What it opens. */
  popup: string;
  /** Nobody can use it any more. */
  end(game: HeadlessGame): void;
  /** What the button says then. */
  refusal?: string;
}

/** The next blow of anybody fells it. */
function weaken(player: Player): void {
  for (const boss of (sceneOf(player)?.foes ?? []) as Boss[]) boss.wounds = boss.fighter.hp - 1;
}

const jumpTo = ({ player }: HeadlessGame, time: string) => player.setNow(Date.parse(`2025-06-11T${time}+08:00`));

const WORLD_BOSS = { now: '2025-06-11T18:21', map: MapID.WBos };

const STORIES: Record<string, Story> = {
  'a boss scene sells its bonus': {
    query: WORLD_BOSS,
    way: ['NodeInspire'],
    popup: 'BosIpe',
    end: ({ player }) => weaken(player),
  },
  'a boss scene sells its cure': {
    query: WORLD_BOSS,
    way: ['cureBtn'],
    popup: 'CureMb',
    end: ({ player }) => weaken(player),
  },
  'the sky tower sells a bonus for the team': {
    query: { now: '2025-06-11T20:25', map: MapID.TTBoss },
    way: ['teamInspire'],
    popup: 'MsgBox',
    end: ({ player }) => weaken(player),
    refusal: '首领已被击败，无需鼓舞',
  },
  'the beast sells tries': {
    query: { now: '2025-06-11T23:20' },
    way: [`act${GROUP.more}`, `act${BEAST.page}`, 'BtnAdd'],
    popup: 'MsgBox',
    end: (game) => jumpTo(game, '23:40'),
    refusal: '噬神兽今日不再现身',
  },
};

test.each(Object.entries(STORIES))('%s only until there is nothing left to use it on', async (_, story) => {
  const game = await playHeadless({ veteran: 1, ...story.query });
  for (const button of story.way) await game.tap(button);
  await game.see(story.popup);
  story.end(game);
  await game.gone(story.popup, 60);
  await game.tap(story.way.at(-1)!);
  if (story.refusal) await game.see({ text: story.refusal });
  expect(game.shows(story.popup)).toBe(false);
});

test('a vote that is being counted sells nothing more', async () => {
  const game = await playHeadless({ veteran: 1, day: 56, now: '2025-06-11T22:58' });
  const { player } = game;
  await game.tap({ text: '更多活动' });
  await game.tap({ text: '万仙争鸣' });
  await game.tap(`tab${VOTE.heat}`);
  await game.tap('join1');
  pay(player, { IId: VOTE_ITEM.spark, N: countOf(player, VOTE_ITEM.spark) });
  await game.tap('use0');
  await game.see('FBP');
  jumpTo(game, '23:01');
  await game.gone('FBP');
});
