import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { Views } from '#m/ui/Views';
import { BagM } from '#s/m/bag/BagM';
import { MJMap } from '#s/m/fuBen/mjtx/v/map/MJMap';
import { FuncType } from '#s/m/grade/FuncType';
import { FIELD, playHeadless } from '#tests/support/headless';

test('automatic fights say nothing over an open window, and tell of all their wins in the lobby', async () => {
  const game = await playHeadless({ stage: 40, level: 60, map: '' });
  await game.pass(8);
  await game.tap('btnAtF');
  await game.tap('btn_pkg');
  const cleared = RoleM.I.d.CurrStage;
  const worn = () => Object.keys(BagM.I.getEquipedDataByType(FuncType.RoleEquip)).length;
  const before = worn();
  await game.until(
    'two wins',
    () => {
      const notices = ['BatGKW', 'EquipToast', 'Ame', 'LevelUp', 'ZhanLiUp'].filter((name) => game.shows(name));
      expect([...notices, ...game.texts('tipsUI')]).toEqual([]);
      return RoleM.I.d.CurrStage === cleared + 2;
    },
    90,
  );
  await game.tap('btn_back');
  await game.see({ text: '自动挑战共胜', within: 'BatGKW' }, 30);
  // Nor does a gain that the panel has listed rise over the lobby once more.
  await game.gone('BatGKW');
  expect(game.texts('tipsUI')).toEqual([]);
  await game.until('the better pieces are worn between the fights', () => worn() > before, 90);
});

test('a missed win does not lie under the result of a fight that the player has begun meanwhile', async () => {
  const game = await playHeadless({ stage: 31, level: 45, map: '' });
  await game.pass(8);
  await game.tap('btnAtF');
  await game.tap({ text: '首领' });
  const cleared = RoleM.I.d.CurrStage;
  await game.until('a win', () => RoleM.I.d.CurrStage > cleared, 90);
  game.player.faults.delayMs = 400;
  await game.tap('BtnChall');
  await game.until('a result', () => game.shows({ text: '挑战成功' }) || game.shows({ text: '挑战失败' }), 90);
  await game.pass(1);
  expect(game.texts('BatGKW').join()).not.toMatch(/第\d+关|共胜/);
  await game.tap('btnGet');
  await game.tap('btn_back');
  await game.see({ text: '落英涧', within: 'BatGKW' }, 30);
});

test('nor does a win come over the chat', async () => {
  const game = await playHeadless({ stage: 31, level: 45, map: '' });
  await game.pass(8);
  await game.tap('btnAtF');
  Views.NewCht.Show();
  const cleared = RoleM.I.d.CurrStage;
  await game.until('a win', () => RoleM.I.d.CurrStage > cleared, 90);
  await game.pass(2);
  expect([game.shows('NewCht'), game.shows('BatGKW')]).toEqual([true, false]);
  await game.tap('NewCht/btn_Close');
  await game.see('BatGKW');
});

test('a missed win is told after an exploration, not over its map', async () => {
  const game = await playHeadless({ ...FIELD, level: 70, stage: 45 });
  await game.tap('bFBen', 60);
  await game.drag({ text: '组队' }, -400, 0);
  await game.tap({ text: '探险' });
  const cleared = RoleM.I.d.CurrStage;
  await game.until('a win', () => RoleM.I.d.CurrStage > cleared, 90);
  await game.tap('stage1/explore');
  await game.see('MJMap');
  await game.pass(3);
  expect(game.shows('BatGKW')).toBe(false);
  MJMap.I?.close();
  await game.see('BatGKW');
});

test('a fight whose end is lost with the line tells after the next login what it has brought', async () => {
  const game = await playHeadless({ veteran: 1 }, { weather: 'cut' });
  await game.pass(5);
  await game.tap('bBoss');
  await game.tap('boss1/BtnChall');
  await game.see({ text: '断线期间获得', within: 'Reward1' }, 120);
  await game.see({ text: '5000', within: 'Reward1' });
  expect(game.player.frames.filter(({ name }) => name === 'C2SEndFight')).toHaveLength(1);
  await game.gone('Reward1');
});
