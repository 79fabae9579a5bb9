import { expect, test } from 'vitest';
import { Link } from '#m/mgr/Link';
import { RoleM } from '#m/mgr/RoleM';
import { FuncType } from '#s/m/grade/FuncType';
import { ChtM } from '#s/m/newCht/ChtM';
import { contentOf } from '#s/m/newCht/chatTexts';
import { CCType } from '#s/m/newCht/kinds';
import { GameRunTime } from '#s/reg/GameRunTime';
import { type HeadlessGame, playHeadless } from '#tests/support/headless';
import { LADDER, PInfoTab } from './ids';
import { PInfoM } from './PInfoM';
import { showPlayer } from './showPlayer';
import { categories } from './v/compare/categories';

const RICHEST = 200_001;
const POOREST = 200_060;

/** What the window of a function says it is worth; 0 while it is closed. */
async function shownPower(game: HeadlessGame, functionId: number): Promise<number> {
  Link.I.To(functionId);
  await game.pass(1);
  await game.rest();
  const power = Number(game.texts('defaultUI/ZhanLiNode/value').at(0) ?? 0);
  GameRunTime.I.ClearAll();
  await game.rest();
  return power;
}

const { Horse, Wing, Weapon, Precious, FaQi, Warrior, WarriorPet, GodClass, MarsBaby, YanJBW, FairyCx } = FuncType;
const GROWN = { veteran: 1, dressed: 1, heroes: 1, kids: 1, mecha: 2, merged: 1, beasts: 1, swords: 1 };

test.each([
  ['a beginner', { level: 12, stage: 6 }, 1],
  ['a middling role', { level: 60, stage: 25 }, 8],
  ['a veteran with skins and merged partners', GROWN, 20],
])('the own card of %s equals the own role in every category, and the own pages', async (_, query, least) => {
  const game = await playHeadless(query);
  showPlayer(RoleM.I.userID, '', PInfoTab.comparison);
  await game.see({ text: '总战力' });
  await game.pass(2);
  await game.rest();
  const rows = categories()
    .map((work) => work())
    .flatMap(({ title, tleVal, child = [title], value = [tleVal] }) =>
      child.map((name, at) => ({ name, ...value[at] })),
    );
  expect(rows.filter(({ self, oth }) => self !== oth)).toEqual([]);
  expect(rows.filter(({ self }) => self > 0).length).toBeGreaterThan(least);
  const worth = Object.fromEntries(rows.map(({ name, self }) => [name, self]));

  const card: Record<string, number> = {};
  showPlayer(RoleM.I.userID, '', PInfoTab.partners);
  for (const name of ['天仙', '战神', '偃甲', '英雄', '异兽']) {
    await game.tap({ text: name, within: 'PPrtnr' });
    const power = Number(game.texts('PPrtnr/ZhanLiNode/value').at(0) ?? 0);
    if (power) card[name] = power;
  }
  GameRunTime.I.ClearAll();
  await game.rest();

  const pages: Record<string, number> = {};
  const LINES = { 坐骑: Horse, 羽翼: Wing, 光武: Weapon, 法宝: Precious, 法器: FaQi, 战骑: WarriorPet, 神阶: GodClass };
  const PARTNERS = { 战神: Warrior, 战宝: MarsBaby, 兵卫: YanJBW, 合体天仙: FairyCx, 偃甲: FuncType.YanJia };
  for (const [name, functionId] of Object.entries({ ...LINES, ...PARTNERS }))
    if (worth[name]) pages[name] = await shownPower(game, functionId);
  expect(worth).toMatchObject(pages);
  if (card.天仙) expect(card.天仙).toBe(pages.合体天仙);
  for (const name of ['战神', '偃甲']) expect(card[name], name).toBe(pages[name]);
  for (const [name, functionId] of Object.entries({ 英雄: FuncType.Hero, 异兽: FuncType.YIShow }))
    if (card[name]) expect(card[name], name).toBe(await shownPower(game, functionId));
});

async function openFromFriends() {
  const game = await playHeadless({ veteran: 1 });
  await game.tap('btn_more');
  await game.tap('btnFriend');
  await game.tap('Fritem0/face');
  await game.see('PInfo');
  return game;
}

test('equipment: the tips are the owner’s, and souls and king suits each take the page', async () => {
  const game = await playHeadless({ veteran: 1 });
  showPlayer(RICHEST);
  await game.tap({ text: '装备' });
  await game.tap('part1/BgItem');
  expect(game.texts('InfEqp').join()).toMatch(/镀金属性.*神锻属性.*精炼属性.*强化\+/s);
  await game.tap('btnClose');
  for (const [slot, tip] of ['GemTip', 'GemTip', 'AlaTip', 'RigTip'].entries()) {
    await game.tap(`special${slot + 1}`);
    await game.tap(`${tip}/${tip === 'RigTip' ? 'btn_close' : 'btnClose'}`);
  }

  await game.tap('swdBtn');
  expect(['rolBtn', 'speBtn', 'kngBtn'].filter((header) => game.shows(header))).toEqual([]);
  await game.tap('slot2');
  expect(game.texts('chosen')).toContain(game.texts('slot2')[0]);
  await game.tap('swdBtn');
  await game.tap('kngBtn');
  await game.tap('suit2');
  await game.tap('king1/BgItem');
  expect(game.texts('InfEqpWZ').join()).toContain('(10/10)');
});

test("the own spouse's card names the role, and shows the couple's ring", async () => {
  const game = await playHeadless({ veteran: 1, marry: 'bound' });
  showPlayer(RoleM.I.d.MarryPartner);
  await game.see({ text: `S1.${RoleM.I.d.Nick}`, within: 'PInfo' });
  await game.tap({ text: '装备' });
  await game.tap('special4');
  await game.see('RigTip');
});

test('a greeting without a word reaches the player', async () => {
  const game = await openFromFriends();
  await game.tap('chatBt');
  await game.tap('Bt_Send');
  await game.until(
    'an answer',
    () => ChtM.I.listOf(CCType.CCT_Cross).length + ChtM.I.listOf(CCType.CCT_Sect).length > 1,
  );
});

test('pets: positions, the attribute tip, a piece, the beast spirit and the totems', async () => {
  const game = await playHeadless({ veteran: 1 });
  showPlayer(RICHEST);
  await game.tap({ text: '宠物' });
  await game.tap('petZ2');
  const pet = PInfoM.I.pets?.Pets[1];
  expect(pet?.DTalent).toBeGreaterThan(0);
  await game.tap('PetOthP/btn_help');
  await game.see({ text: `${pet?.DTalent}/${pet?.MaxDTalent}` });
  await game.tap('PetPTp/btn_close');
  await game.tap('Btn_ZS');
  await game.tap({ text: '跨服', within: 'PrbShw' });
  expect(JSON.stringify(ChtM.I.listOf(CCType.CCT_Cross).map(contentOf))).toContain('展示了宠物');
  await game.tap('PrbShw/outside');

  await game.tap('part2');
  await game.tap('InfPEq/btnClose');
  await game.tap('Bt_TuT');
  await game.tap({ text: '青木图腾' });
  await game.tap('PTotem/btn_close');
  await game.tap('Bt_Shou');
  await game.see({ text: '兽灵技能', within: 'PetSho' });
});

test('the comparison unfolds, opens no line panel, and leads to where the role is behind', async () => {
  const game = await openFromFriends();
  await game.drag({ text: '宠物' }, -300, 0);
  await game.tap({ text: '对比' });
  await game.tap('进阶/btnOP');
  expect(game.texts('进阶')).toEqual(expect.arrayContaining(['收起列表', '坐骑', '法宝']));
  expect(game.shows('PetSho')).toBe(false);
  const before = game.texts('进阶').join();
  await game.tap('进阶/btnUp');
  await game.gone('PEvlPn');
  await game.tap({ text: '自动升阶' });
  await game.pass(10);
  await game.tap('btn_back');
  await game.until('the mount to catch up', () => game.texts('进阶').join() !== before);
});

test('the ladder teams show only from the ladder, and never those of the player before', async () => {
  const game = await playHeadless({ veteran: 1 });
  showPlayer(RICHEST, LADDER);
  await game.tap({ text: '阵容' });
  await game.see({ text: '神龙' });
  showPlayer(POOREST, LADDER, PInfoTab.teams);
  await game.see('noTeam');
  showPlayer(RICHEST);
  await game.see('PInfo');
  expect(game.shows({ text: '阵容' })).toBe(false);
});

test('the card tells the place that the ranking of the own server tells', async () => {
  const game = await playHeadless({ veteran: 1 });
  Link.I.To(180);
  await game.see({ text: '我的排名' });
  await game.rest();
  const place = game.texts('defaultUI').find((text) => text.startsWith('我的排名'));
  GameRunTime.I.ClearAll();
  showPlayer(RoleM.I.userID);
  await game.see({ text: `全服战力第${place?.match(/\d+/)?.[0]}` });
});
