import { test } from 'vitest';
import { FuncType } from '#s/m/grade/FuncType';
import { skillRows } from '#s/m/role/ghost/rows';
import { playHeadless } from '#tests/support/headless';
import { PInfoTab } from './ids';
import { PInfoM } from './PInfoM';
import { showPlayer } from './showPlayer';

const OWNS_ALL = 200_001;
const OWNS_NOTHING = 200_060;

async function visit(userId: number, tab: PInfoTab) {
  const game = await playHeadless({ veteran: 1 });
  showPlayer(userId, '', tab);
  return game;
}

test('a war god leads to his treasure, and that to its infusion', async () => {
  const game = await visit(OWNS_ALL, PInfoTab.partners);
  await game.tap('kinds/1');
  await game.tap('Bt_ZhanB');
  await game.see({ text: '战宝技能' });
  await game.tap('btnLng');
  await game.see({ text: `注灵Lv.${PInfoM.I.gZLLv(FuncType.MarsBaby)}` });
});

test("the tip of a hero's piece shows what its owner has developed, not the viewer", async () => {
  const game = await visit(OWNS_ALL, PInfoTab.partners);
  await game.tap('kinds/4');
  await game.tap('equipList/nItem');
  await game.see({ text: '【强化属性】', within: 'InfEqHero' });
});

test('the bond windows follow the chosen card', async () => {
  const game = await visit(OWNS_ALL, PInfoTab.partners);
  await game.tap('kinds/4');
  await game.tap('card5');
  await game.tap('bFormation');
  await game.see({ text: PInfoM.I.gBond(5)?.Name ?? '' });
});

test("a companion's skill tip names the level of its own row", async () => {
  const game = await visit(OWNS_ALL, PInfoTab.beasts);
  await game.tap('lines/1');
  await game.tap('head1');
  const [, second] = skillRows(2);
  PInfoM.I.currZVNData().Zorvan.Level = 0;
  await game.tap('laySkill/skill1');
  await game.see({ text: `Zorvan等级达到${second.Unlock}级` });
});

test('a player who has no partner gets a notice for each kind', async () => {
  const game = await visit(OWNS_NOTHING, PInfoTab.partners);
  for (const [at, name] of ['天仙', '战神', '仙童', '偃甲', '英雄', '异兽'].entries()) {
    await game.tap(`kinds/${at}`);
    await game.see({ text: `${name}未激活` });
  }
});
