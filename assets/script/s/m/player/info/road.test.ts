import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { ChtM } from '#s/m/newCht/ChtM';
import { contentOf } from '#s/m/newCht/chatTexts';
import { CCType } from '#s/m/newCht/kinds';
import { playHeadless } from '#tests/support/headless';
import { LADDER, PInfoTab } from './ids';
import { PInfoM } from './PInfoM';
import { showPlayer } from './showPlayer';
import { categories } from './v/compare/categories';

const [RICHEST, POOREST] = [200_001, 200_060];

test('the own card, worked out by the rules for others, equals the own role in every category', async () => {
  const grown = { dressed: 1, heroes: 1, kids: 1, mecha: 2, merged: 1, beasts: 1, swords: 1 };
  const game = await playHeadless({ veteran: 1, ...grown });
  showPlayer(RoleM.I.userID);
  await game.see({ text: '3转3重', within: 'PInfo' });
  expect(game.texts('PInfo')).toContain('100');
  showPlayer(RoleM.I.userID, '', PInfoTab.comparison);
  await game.see({ text: '总战力' });
  await game.rest();
  const rows = categories()
    .map((work) => work())
    .flatMap(({ title, tleVal, child = [title], value = [tleVal] }) =>
      child.map((name, at) => ({ name, ...value[at] })),
    );
  expect(rows.filter(({ self, oth }) => self !== oth)).toEqual([]);
  expect(rows.filter(({ self }) => self > 0).length).toBeGreaterThan(12);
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

test('a greeting without a word reaches the player, and the chat leads back to the card', async () => {
  const game = await openFromFriends();
  await game.tap('chatBt');
  await game.tap('Bt_Send');
  await game.until(
    'an answer',
    () => ChtM.I.listOf(CCType.CCT_Cross).length + ChtM.I.listOf(CCType.CCT_Sect).length > 1,
  );
  await game.tap('btn_Close');
  await game.see('PInfo');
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
