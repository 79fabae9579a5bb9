import { test } from 'vitest';
import { Views } from '#m/ui/Views';
import { playHeadless } from '#tests/support/headless';

test('a commission is given, and ended in its place in the list', async () => {
  const game = await playHeadless({ veteran: 1 });
  Views.Entrust.Show(1, () => true, '攻打凶灵岛', 3, 1);
  const [first] = (await game.until('players', () => game.find('ask') && game.find('Entrust/content'))).children;
  await game.tap(`${first.name}/ask`);
  await game.tap({ text: '确定' });
  await game.tap(`${first.name}/end`);
  await game.tap({ text: '确定' });
  await game.see(`${first.name}/ask`);
});
