import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { landOf } from '#sandbox/domain/land';
import { countOf } from '#sandbox/services';
import { type HeadlessGame, playHeadless } from '#tests/support/headless';
import { showSY } from './openers';
import { ShenYM } from './ShenYM';
import { ShenYN } from './ShenYN';
import { SYStage } from './stages';
import { SyMapM } from './SyMapM';

async function enterDomain(query: Record<string, string | number> = {}): Promise<HeadlessGame> {
  const game = await playHeadless({ veteran: 1, ...query });
  ShenYM.I.enterShenYu();
  await game.until('the domain', () => ShenYM.I.isShow);
  return game;
}

test('enter', async () => {
  const game = await enterDomain();
  await game.pass(3);
  console.log(ShenYM.I.getSYStage(), ShenYM.I.times.info, ShenYM.I.points.getStrength(), SyMapM.I.getMyBlock(), RoleM.I.d.MapId, game.screen());
  console.log(landOf(game.player).camps.size, landOf(game.player).altars.size);
  void [countOf, showSY, ShenYN, SYStage];
});
