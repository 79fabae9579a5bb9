import { test } from 'vitest';
import { petsOf } from '#sandbox/features/pet/pets';
import { GROUP } from '#sandbox/services';
import { GROUP_TASKS, PET_MASTER } from '#table/petMaster';
import { playHeadless } from '#tests/support/headless';

test('a cleared group brings its pet, and opens the next', async () => {
  const game = await playHeadless({ veteran: 1, day: 85 });
  const [first, second] = GROUP_TASKS.map((tasks) => tasks.map(({ Id }) => Id));
  // Whatever the first tasks ask for has been done; the grand prize still asks for them.
  for (const list of game.player.world.tasks) {
    const isFirst = list.rows(game.player).some(({ Id }) => Id === first[0]);
    if (isFirst) list.progress = (_player, { Id, Param }) => (Id === first[6] ? undefined : Param);
  }
  const pets = () => petsOf(game.player).length;
  const before = pets();
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${PET_MASTER}`);
  for (const id of first.slice(0, 6)) await game.tap(`task${id}/get`);
  await game.tap('PetMst/grand');
  await game.until('the pet', () => pets() === before + 1);
  await game.see(`task${second[0]}`);
  await game.tap({ text: '初识灵宠' });
  await game.see({ text: '初识灵宠 任务全部完成' });
});
