import { expect, test } from 'vitest';
import { touches } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MailM } from '#s/m/mail/MailM';
import { PetM } from '#s/m/pet/PetM';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { weakenBoss } from '#sandbox/features/domain/search';
import { countOf } from '#sandbox/services';
import { type HeadlessGame, playHeadless } from '#tests/support/headless';
import type { Pet2 } from '#types/proto';
import { DOMAIN_ITEM } from '../ids';
import type { SYMap } from '../main/v/SYMap';
import { ShenYM } from '../ShenYM';
import { SearchPartnerType, SearchTaskType } from '../SYConfig';
import { SyMapM } from '../SyMapM';
import { ExploreRewardState } from './kinds';
import { SYSearchM } from './SYSearchM';
import { SYSearchN } from './SYSearchN';

const { Boss, SoulWell, Collect } = SearchTaskType;
/** The veteran has six fairies, this one and the next. */
const FIRST_FAIRY = 8101;
const view = () => SyMapM.SYMap as SYMap;
const model = () => SYSearchM.I;

async function enter(now = '2025-06-16T12:00'): Promise<HeadlessGame> {
  const game = await playHeadless({ veteran: 1, now });
  ShenYM.I.enterShenYu();
  await game.until('the map', () => view()?.begin.isPlaying === true);
  await game.rest();
  return game;
}

/** Opens the menu of a site and takes what its marker offers. */
async function act(game: HeadlessGame, kind: 'Boss' | 'SoulWell' | 'Collect', block: number): Promise<void> {
  const { x, y } = SyMapM.I.getTlByIndex(block);
  await game.pass(1.5);
  touches.tap(view().mapNode.toWorld(view().placeOf({ x, y })));
  await game.pass(0.4);
  await game.tap(`SBuild${kind}${x}_${y}/button`);
}

const essence = (game: HeadlessGame) => countOf(game.player, DOMAIN_ITEM.essence);

test('a boss is reached from the menu, fought by partners of all places, and falls', async () => {
  const game = await enter();
  await game.tap('img_btn_shenyuts');
  await game.tap({ text: '妖兽' });
  await game.tap('btn_go');
  await game.tap('SYTaskTargets/btn_to');
  // The last of the list lies in front.
  const { Block } = model().sitesOf(Boss).at(-1)!;
  await act(game, 'Boss', Block);
  const lineup = () => model().getBattleTaskInfo(Block);
  await game.tap('SYSLineup/rtclick');
  await game.see({ text: '协力伙伴' });
  await game.tap('btn_close');
  await game.tap('places/frame');
  await game.tap({ text: '0转20级' });
  // Fight values may come late, and leave the choice as it is.
  model().setPartnersFight(SearchPartnerType.Hero, { 1: 5 });
  await game.tap({ text: '确定' });
  await game.until('the first partner', () => lineup()?.fightEnlistInfo.length === 1);
  expect(lineup()?.CooperationLv).toBe(1);
  SYSearchN.I.c_C2JSZExploreTaskInfo(Boss, model().sitesOf(Boss)[0].Block);
  await game.pass(0.5);
  await game.see({ text: '挑战BOSS中...' });
  await game.tap('btn_auto');
  await game.until('all places', () => lineup()?.fightEnlistInfo.length === 5);
  const [chosen, ...others] = lineup()!.fightEnlistInfo.map(
    ({ PetId }) => PetM.I.petLis.find(({ Id }) => Id === PetId)!,
  );
  const powersOf = (pets: Pet2[]) => pets.map((pet) => PetM.I.figPt2(pet)).sort((a, b) => b - a);
  expect(powersOf(others)).toEqual(powersOf(PetM.I.petLis.filter((pet) => pet !== chosen)).slice(0, 4));
  await game.tap('places/minus');
  await game.until('a free place', () => lineup()?.fightEnlistInfo.length === 4);
  weakenBoss(game.player, model().sitesOf(Boss).length - 1, 50);
  await game.tap('btn_rank');
  await game.see({ text: ShenYM.I.getCampName(), within: 'SYSBossRank' });
  await game.tap('SpriteReward');
  await game.see({ text: '奖励展示' });
  await game.tap('btn_close');
  await game.tap('btn_close');

  const isDue = () => RDM.I.isRed(RId.SYSearch_TaskBoss_Reward);
  expect(isDue(), 'a reward while bosses stand').toBe(false);
  for (const at of [0, 1, 2]) weakenBoss(game.player, at, 0);
  await game.gone('SYSLineup');
  expect(isDue()).toBe(true);
  const { x, y } = SyMapM.I.getTlByIndex(Block);
  expect([game.shows(`SBuildBoss${x}_${y}`), lineup()]).toEqual([false, undefined]);
  await game.tap('tkstage');
  await game.tap({ text: '妖兽' });
  const before = essence(game);
  await game.tap('btn_reward');
  await game.see('btn_yilingqu');
  expect(essence(game)).toBe(before + 120);
});

test('partners seal a soul well, as many as one player may send', async () => {
  const game = await enter();
  const { Block } = model().sitesOf(SoulWell)[0];
  E.I.onE(EId.On_SYMap_MoveToGridPos, Block);
  await act(game, 'SoulWell', Block);
  const seals = () => model().getTaskMapInfoByBlock(SoulWell, Block)?.Progress ?? 0;
  const before = seals();
  const had = essence(game);
  for (const gain of [20, 40]) {
    const now = seals();
    await game.tap({ text: '点击封印' });
    await game.tap({ text: '0转20级' });
    await game.see({ text: '参与封印将获得封印奖励' });
    await game.tap({ text: '确定' });
    await game.until('the seal', () => seals() === now + 1);
    expect(essence(game)).toBe(had + gain);
  }
  expect(seals()).toBe(before + 2);
  await game.tap({ text: '点击封印' });
  await game.see({ text: '参与封印的伙伴已达上限' });
});

test('the player runs to every find; the exploration rises a level, whose reward is claimed', async () => {
  const game = await enter();
  const isDue = () => RDM.I.isRed(RId.SYSearch_Level_Reward);
  expect(isDue(), 'the first level has a reward too').toBe(true);
  for (const { Block } of [...model().sitesOf(Collect)]) {
    E.I.onE(EId.On_SYMap_MoveToGridPos, Block);
    await act(game, 'Collect', Block);
    await game.until('the find', () => !model().getTaskMapInfoByBlock(Collect, Block));
    const { x, y } = SyMapM.I.getTlByIndex(Block);
    expect(game.shows(`SBuildCollect${x}_${y}`)).toBe(false);
    await game.pass(6);
  }
  expect(model().getLevel()).toBe(2);
  await game.tap('tkstage');
  await game.see('btn_rewards');
  expect(RDM.I.isRed(RId.ShenYu_Menu_SYTS)).toBe(true);
  await game.tap('btn_rewards');
  const before = essence(game);
  for (const claimed of [1, 2]) {
    await game.tap({ text: '领取' });
    await game.until('a reward', () => [1, 2].filter((level) => model().isLingQuLevelReward(level)).length === claimed);
  }
  expect([essence(game) > before, isDue()]).toEqual([true, false]);
});

test('before its hours no task can be opened, and after them nothing is left on the map', async () => {
  const game = await enter('2025-06-16T09:00');
  await game.tap('img_btn_shenyuts');
  await game.tap({ text: '灵魂井' });
  await game.see({ text: '灵魂井未刷新' });
  game.player.setNow(Date.parse('2025-06-16T10:00:05+08:00'));
  await game.until('the sites', () => model().sitesOf(Boss).length === 3);
  await game.tap({ text: '灵魂井' });
  await game.see('btn_go');
  game.player.setNow(Date.parse('2025-06-16T22:00:05+08:00'));
  await game.until('the night', () => model().sitesOf(Boss).length === 0);
  await game.see({ text: '您未参与封印灵魂井，未完成任务' });
});

test('whoever comes in the truce still sees the level that he has reached', async () => {
  await enter('2025-06-21T22:30');
  expect(model().getLevel()).toBe(1);
});

test('a find that is under way is won although the line is cut, and the next one can be had', async () => {
  const game = await enter();
  const finds = () =>
    model()
      .sitesOf(Collect)
      .map(({ Block }) => Block);
  const [first, second] = finds();
  SYSearchN.I.c_C2JSZExploreCollect(first);
  await game.pass(2);
  await game.visit({});
  await game.until('the map', () => ShenYM.I.isShow && view()?.begin.isPlaying === true);
  await game.until('the find', () => !finds().includes(first));
  await game.pass(6);
  SYSearchN.I.c_C2JSZExploreCollect(second);
  await game.until('the next', () => !finds().includes(second));
  // The fights on the map go on too.
  const [boss] = model().sitesOf(Boss);
  const { Progress } = boss;
  await game.pass(25);
  expect(model().getTaskMapInfoByBlock(Boss, boss.Block)?.Progress).toBeLessThan(Progress);
});

test.each(['16:00', '22:00'])('the last find, begun just before %s, completes its task', async (end) => {
  const turn = Date.parse(`2025-06-16T${end}+08:00`);
  const game = await enter('2025-06-16T15:00');
  game.player.setNow(turn - 120_000);
  await game.pass(2);
  for (const { Block } of [...model().sitesOf(Collect)]) {
    if (model().sitesOf(Collect).length === 1) game.player.setNow(turn - 3000);
    SYSearchN.I.c_C2JSZExploreCollect(Block);
    await game.pass(16);
  }
  game.player.setNow(Date.parse('2025-06-17T00:00:05+08:00'));
  const letters = () => MailM.I.list().filter(({ Title }) => Title === '神域探索奖励');
  // Midnight brings much else.
  await game.until('the letter', () => letters().length);
  expect(letters()).toHaveLength(1);
});

/** One partner fights a boss; then all are beaten, or the camps end it as the sites go. */
test.each([
  ['done and not claimed', '2025-06-16T21:00', true, '2025-06-17T00:00:05'],
  ['done on the last day of the stage', '2025-06-21T21:00', true, '2025-06-21T22:00:05'],
  ['left to the camps', '2025-06-16T21:55', false, '2025-06-17T00:00:05'],
])('a task that is %s (from %s) brings a letter', async (_, now, isDone, end) => {
  const game = await enter(now);
  const [{ Block }] = model().sitesOf(Boss);
  SYSearchN.I.c_C2SSZExploreTaskEnlist({
    TaskType: Boss,
    Block,
    Pos: 1,
    PartnerType: SearchPartnerType.Fairy,
    PartnerId: FIRST_FAIRY,
    PetId: '',
    Power: 0,
    UnEnlist: 0,
  });
  await game.until('the partner', () => model().getRewardStatus(Boss) === ExploreRewardState.Join);
  if (isDone) for (const at of [0, 1, 2]) weakenBoss(game.player, at, 0);
  game.player.setNow(Date.parse(`${now.slice(0, 11)}22:00:05+08:00`));
  await game.until('the night', () => model().sitesOf(Boss).length === 0);
  game.player.setNow(Date.parse(`${end}+08:00`));
  await game.pass(3);
  await game.rest();
  expect(MailM.I.list().filter(({ Title }) => Title === '神域探索奖励')).toHaveLength(1);
  expect(model().getRewardStatus(Boss), 'a claim that is still offered').not.toBe(ExploreRewardState.Join);
});

test('who has been there before, and comes back in the evening, can still do each task', async () => {
  const game = await enter('2025-06-15T12:00');
  game.player.drop();
  game.player.setNow(Date.parse('2025-06-16T21:30+08:00'));
  await game.visit({});
  await game.until('the map', () => ShenYM.I.isShow && view()?.begin.isPlaying === true);
  expect(model().sitesOf(Boss)).toHaveLength(3);
  for (const { Progress } of model().sitesOf(SoulWell)) expect(Progress).toBeLessThan(8);
  for (const [at, { Block }] of model().sitesOf(Boss).entries()) {
    SYSearchN.I.c_C2SSZExploreTaskEnlist({
      TaskType: Boss,
      Block,
      Pos: 1,
      PartnerType: SearchPartnerType.Fairy,
      PartnerId: FIRST_FAIRY + at,
      PetId: '',
      Power: 0,
      UnEnlist: 0,
    });
    await game.pass(1);
  }
  game.player.setNow(Date.parse('2025-06-16T21:50+08:00'));
  await game.until('the end of the bosses', () => model().getCanShowBtnReward(Boss));
  expect(model().getRewardStatus(Boss)).toBe(ExploreRewardState.Join);
});
