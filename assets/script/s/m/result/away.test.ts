import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { BagM } from '#s/m/bag/BagM';
import { FuncType } from '#s/m/grade/FuncType';
import { playHeadless } from '#tests/support/headless';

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
