import { expect, test } from 'vitest';
import { Toggle } from '#engine';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { CommonNet } from '#s/com/CommonNet';
import { MatchTab } from '#s/m/arena/hubTabs';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { GameRunTime } from '#s/reg/GameRunTime';
import { countDeed, couple, today } from '#sandbox/features/marry/couple';
import { attrs, CAST, countOf, grant, pay } from '#sandbox/services';
import { ITEM } from '#table/items';
import { WED_DEED, WED_ITEM } from '#table/marry';
import { playHeadless } from '#tests/support/headless';
import { tapEntry } from '#tests/support/lobby';
import { ProtoId } from '#types/proto';
import { MarryBadge } from './ids';
import { MarryM } from './MarryM';

type Game = Awaited<ReturnType<typeof playHeadless>>;

async function openWindow(marry: string, tab?: string): Promise<Game> {
  const game = await playHeadless({ veteran: 1, marry });
  await game.pass(5);
  await tapEntry(game, 'btn_XianYuan');
  if (tab) await game.tap({ text: tab });
  return game;
}

/** Does the steps, and expects that they cost so much of the item and make the role stronger. */
async function expectGrowth({ player }: Game, itemId: number, cost: number, steps: () => Promise<unknown>) {
  const held = countOf(player, itemId);
  const power = attrs(player).FightValue;
  await steps();
  expect(held - countOf(player, itemId)).toBe(cost);
  expect(attrs(player).FightValue).toBeGreaterThan(power);
}

const isLit = (badge: number) => RDM.I.isRed(badge);

test('a proposal from the wall ends in a wedding, a red bag and three more tabs', async () => {
  const game = await openWindow('single');
  const { player } = game;
  await game.tap('seek');
  await game.see({ text: '共有30位道友在此祈缘' });
  for (let pull = 0; pull < 8; pull++) await game.drag('FndPtn/list', 0, -600);
  const wall = MarryM.I.M_WedTie_Data.flat();
  expect(new Set(wall.map(({ UserId }) => UserId)).size).toBe(30);

  const proposeTo = async (nick: string) => {
    await game.type('FndPtn/field', nick);
    await game.tap('find');
    await game.tap('propose');
    await game.tap('spares/choose');
    await game.tap('send');
  };
  const ingots = countOf(player, ITEM.ingot);
  await proposeTo(wall[4].Nick);
  await game.see({ text: `${wall[4].Nick}婉拒了你的求缘` });
  expect([countOf(player, ITEM.ingot), countOf(player, WED_ITEM.ring)]).toEqual([ingots, 3]);

  await proposeTo(wall[0].Nick);
  await game.see({ text: '结缘天数:0天' });
  expect([countOf(player, ITEM.ingot), countOf(player, WED_ITEM.ring)]).toEqual([ingots - 520, 2]);
  await game.see({ text: wall[0].Nick, within: 'seat1' });
  await game.tap({ text: '房屋' });
  await game.see({ text: '竹篱小舍·1阶' });
  await game.tap('btn_back');
  await game.tap('btn_xi');
  await game.see('MrRBag');
  GameRunTime.I.ClearAll();
  await game.tap('btn_xi');
  await game.tap('enter');
  expect(countOf(player, ITEM.ingot)).toBe(ingots - 520 + 188);
});

test('a vow draws proposals; a refused one stays away, an accepted one binds', async () => {
  const game = await openWindow('single');
  const postVow = async () => {
    await game.tap('postVow');
    await game.tap('gifts/1');
    await game.tap('btn_push');
  };
  await game.tap('seek');
  await postVow();
  await game.tap('refuse');
  expect(MarryM.I.MarrNotify).toBeNull();
  const ingots = countOf(game.player, ITEM.ingot);
  await postVow();
  await game.tap('accept');
  await game.tap('windowFrameSmall/confirm');
  await game.see({ text: '结缘天数:0天' });
  expect(countOf(game.player, ITEM.ingot)).toBe(ingots + 1314);
});

test('a second proposal leaves the first one to be answered', async () => {
  const game = await playHeadless({ veteran: 1, marry: 'proposed' });
  await game.see('MarGft');
  const { UserId, Nick } = CAST[5];
  game.player.send(ProtoId.S2CProposeNotify_ID, { UserId, Nick, Ring: { IId: WED_ITEM.ring } });
  await game.see({ text: Nick, within: 'MarGft' });
  await game.tap('refuse');
  await game.tap('accept');
  await game.tap('windowFrameSmall/confirm');
  await game.until('the wedding', () => MarryM.I.isBound());
});

test('a proposal closed unanswered comes again with the next map; a better ring is offered as it comes', async () => {
  const game = await playHeadless({ veteran: 1, marry: 'proposed' });
  await game.tap('MarGft/btn_close');
  E.I.onE(EId.On_LoadG_Complete);
  await game.tap('accept');
  await game.tap('windowFrameSmall/confirm');
  await game.until('the wedding', () => MarryM.I.isBound());
  grant(game.player, `${WED_ITEM.ring + 4}:1`);
  await game.see('MGeaUp');
  await game.tap({ text: '确定' });
  await game.until('the better ring', () => MarryM.I.getRingGear() === 5);
});

test('intimacy, its rewards and the tasks', async () => {
  const game = await openWindow('fresh');
  const { player } = game;
  await game.until('the badge', () => isLit(MarryBadge.Marry_Intimacy) && isLit(RId.Marry_Icon));
  await expectGrowth(game, WED_ITEM.flower, 60, () => game.tap('bt_Up'));
  await game.see({ text: '100/175' });
  await game.tap('rewards');
  await game.tap({ text: '领取' });
  await game.tap({ text: '领取' });
  expect(couple(player).intimacy.Received.toSorted()).toEqual([2, 5]);
  await game.until('no badge', () => !isLit(MarryBadge.Marry_Intimacy) && !isLit(MarryBadge.Marry_IntimacyReward));
  await game.tap('btn_close');

  await game.tap('tasks');
  const timber = countOf(player, WED_ITEM.timber);
  await game.tap('claim');
  expect(countOf(player, WED_ITEM.timber)).toBe(timber + 10);
  await game.tap({ text: '情缘历程' });
  await game.tap('claim');
  expect(countOf(player, WED_ITEM.token + 1)).toBe(3);
  await game.until('no badge', () => !isLit(MarryBadge.Marry_Tasks));
  expect(MarryM.I.getWedonceTask().at(-1)?.reward.TargetCount).toBe(500);
});

test('a single player has the tasks too, and counts alone', async () => {
  const game = await openWindow('single');
  countDeed(game.player, WED_DEED.runs);
  await game.tap('tasks');
  await game.see({ text: '1/2' });
  countDeed(game.player, WED_DEED.runs);
  await game.until('the badge', () => isLit(RId.Marry_Icon));
});

test('feeding takes nothing beyond the top level', async () => {
  const game = await openWindow('fresh');
  Object.assign(couple(game.player).intimacy, { Level: 29, Exp: 750 });
  await expectGrowth(game, WED_ITEM.flower, 3, () => game.tap('bt_Up'));
  await game.see({ text: '已满级' });
  await game.tap('tasks');
  await game.see({ text: '10/10' });
  await game.tap('claim');
  expect(countOf(game.player, ITEM.ingot), 'the day can still be completed').toBe(1_000_050);
});

test('the ring: levels, skills, resonance and a higher ring', async () => {
  const game = await openWindow('bound', '缘戒');
  const { player } = game;
  // 145 of 205 are lacking, at 10 for each stone.
  await expectGrowth(game, WED_ITEM.ringStone, 15, () => game.tap('bt_AutoUp'));
  await game.see({ text: '等级 13/50' });

  await game.tap('common/skill');
  await game.tap('activate');
  await game.see({ text: '缘戒等级达到40级可激活' });
  await game.tap({ text: 'Lv.2', within: 'MSkill' });
  await expectGrowth(game, WED_ITEM.ringBook, 4, () => game.tap('raise'));
  await game.tap('btn_close');

  grant(player, `${WED_ITEM.ring + 2}:1`);
  await game.see('MGeaUp');
  await expectGrowth(game, WED_ITEM.ring + 2, 1, () => game.tap({ text: '确定' }));
  await game.see({ text: '紫霞缘戒', within: 'MRing' });

  await game.tap('toGM');
  await game.tap('MRGM/choose');
  await game.tap({ text: '确定' });
  await game.see({ text: '0(+30)/20' });
  await expectGrowth(game, WED_ITEM.ring + 1, 1, () => game.tap('consume'));
  await game.see({ text: '等级 13/60' });
});

test('a refused skill is not called a success by the next refresh', async () => {
  const game = await openWindow('bound', '缘戒');
  await game.tap({ text: 'Lv.2', within: 'common' });
  game.player.quietly(() => pay(game.player, `${WED_ITEM.ringBook}:20`));
  await game.tap('raise');
  grant(game.player, `${WED_ITEM.flower}:1`);
  await game.pass(0.5);
  expect(game.shows({ text: '升级成功' })).toBe(false);
});

test('a token is activated, levelled, graded, and gains its skill and buff; the house grows', async () => {
  const game = await openWindow('fresh', '信物');
  const token = couple(game.player).tokens[1];
  await expectGrowth(game, WED_ITEM.token + 1, 1, () => game.tap('bt_ACorUp'));
  await game.see('SknGet');
  await game.gone('SknGet');
  await expectGrowth(game, WED_ITEM.thread, 80, async () => {
    await game.tap('MToken/bt_AutoUp');
    await game.see('FBP', 40);
  });
  expect([token.Level, token.Gear]).toEqual([8, 1]);
  await game.tap('btn_close');

  await game.tap('MToken/tabs/1');
  await expectGrowth(game, WED_ITEM.token + 1, 1, () => game.tap('bt_ACorUp'));
  await game.tap({ text: '可激活' });
  await expectGrowth(game, WED_ITEM.tokenBook, 0, () => game.tap('activate'));
  await expectGrowth(game, WED_ITEM.tokenBook, 2, () => game.tap('raise'));
  await game.tap('btn_close');
  await game.tap('buff');
  await expectGrowth(game, WED_ITEM.tokenBook, 0, () => game.tap('MTknUp/bt_Up'));
  await game.see({ text: '双方[相思扇]都达到2阶（2/2)' });
  await game.tap('btn_close');

  await game.tap({ text: '房屋' });
  await expectGrowth(game, WED_ITEM.plan, 1, () => game.tap('MHouse/gearUp'));
  await expectGrowth(game, WED_ITEM.timber, 108, () => game.tap('MHouse/bt_AutoUp'));
  await game.see({ text: '听雨别院·2阶' });
});

test('the instance: inviting, sweeping, and being invited', async () => {
  const game = await openWindow('bound', '缘戒');
  const { player } = game;
  const stones = countOf(player, WED_ITEM.ringStone);
  await game.tap('instance');
  await game.tap('invite');
  await game.until('the fight', () => BtlCfg.I.fightType === BATTLE_TYPE.Marry_FB);
  await game.until('the prize', () => countOf(player, WED_ITEM.ringStone) > stones, 600);
  expect(countOf(player, WED_ITEM.ringStone)).toBe(stones + 2 * couple(player).bestStage);
  expect(player.received(ProtoId.C2SWeddingInsReport_ID).length).toBeGreaterThan(1);

  today(player).runs = 0;
  // The ring's page comes back after the run.
  await game.tap('instance', 30);
  await game.tap('sweep');
  expect(countOf(player, WED_ITEM.ringStone)).toBe(stones + 4 * couple(player).bestStage);
  await game.see('FBInvt', 30);
  await game.until('the fight', () => BtlCfg.I.fightType === BATTLE_TYPE.Marry_FB);
});

test('a refused invitation leaves later fights alone', async () => {
  const game = await playHeadless({ veteran: 1, marry: 'bound', partner: 'invites' });
  await game.see('FBInvt');
  await game.tap({ text: '取消' });
  await game.pass(8);
  expect([CommonNet.I.fightNeedCloseAll, today(game.player).runs]).toEqual([false, 0]);
});

test("the partner's coming leads to the couple's chat, and the role window shows the ring", async () => {
  const game = await playHeadless({ veteran: 1, marry: 'bound', partner: 'comes' });
  await game.tap('btn_pkg');
  await game.tap('btn_ZH');
  await game.tap('NewCht/Bt_BQ');
  expect(game.shows({ text: '尚未缔结仙缘' })).toBe(false);
  await game.visit({ veteran: 1, marry: 'bound' });
  await game.inGame();
  await game.tap('btn_MainRole');
  await game.tap('bRing');
  await game.see({ text: '碧海缘戒' });
});

test.each([
  ['fresh', 0],
  ['bound', 999],
  ['old', 0],
])('parting when %s costs %i ingots, and the tabs go', async (marry, cost) => {
  const game = await openWindow(marry);
  const ingots = countOf(game.player, ITEM.ingot);
  await game.tap('dissolve');
  await game.tap('part');
  await game.see('seek');
  expect(ingots - countOf(game.player, ITEM.ingot)).toBe(cost);
  expect(Views.MarPan.I?.winframe.btns.map(({ active }) => active)).toEqual([true, false, false, false]);
  expect(MarryM.I.getCanGMRing()[0]).toMatchObject({ IId: WED_ITEM.ring + 1, State: 1 });
});

test("another couple's red bag leads a single player to the wall, where a head opens the card", async () => {
  const game = await playHeadless({ veteran: 1, marry: 'guest' });
  await game.tap('btn_xi');
  await game.tap('wish');
  expect(countOf(game.player, WED_ITEM.flower)).toBe(69);
  await game.tap({ text: '3', within: 'face' });
  await game.see('PInfUI');
});

test.each([true, false])(
  'a skipped run pays as a watched one; matches go on by themselves behind it if their page was shown: %s',
  async (isShown) => {
    const game = await playHeadless({ veteran: 1, marry: 'bound', partner: 'invites' });
    Views.MatchP.Show(MatchTab.king);
    await game.see('FBInvt');
    game.find('WZZB/auto')?.getComponent(Toggle)?.check();
    if (!isShown) Views.MatchP.Show(MatchTab.arena);
    await game.tap({ text: '确定' });
    await game.until('the fight', () => BtlCfg.I.fightType === BATTLE_TYPE.Marry_FB);
    E.I.onE(EId.On_STOP_FIGHT);
    await game.until('the prize', () => countOf(game.player, WED_ITEM.ringStone) > 200, 40);
    expect(countOf(game.player, WED_ITEM.ringStone)).toBe(200 + 2 * couple(game.player).bestStage);
    await game.pass(20);
    expect(BtlCfg.I.fightType === BATTLE_TYPE.WZZB).toBe(isShown);
  },
);
