import { expect, test } from 'vitest';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapMgr } from '#m/mgr/MapMgr';
import { member } from '#sandbox/domain/member';
import { type HeadlessGame, playHeadless } from '#tests/support/headless';
import { ShenYM } from '../../ShenYM';
import { GuideTag } from '../../SYConfig';
import { SYFBM } from '../SYFBM';
import { SYFBMap } from './SYFBMap';

async function enter(now: string): Promise<HeadlessGame> {
  const game = await playHeadless({ veteran: 1, now });
  member(game.player).guides = [GuideTag.SY, GuideTag.NY, GuideTag.GQ, GuideTag.TG];
  ShenYM.I.enterShenYu();
  await game.until('the domain', () => ShenYM.I.isShow, 40);
  await game.pass(3);
  SYFBM.I.enterFB();
  await game.until('the dungeon', () => MapCfg.I.isEnterSYFBMap, 40);
  await game.pass(3);
  return game;
}

test('probe', async () => {
  const game = await enter('2025-06-13T20:30');
  console.log(
    SYFBM.I.getMySite(),
    MapMgr.I.mapAllRole.size,
    MapMgr.I.mapAllMonster.size,
    SYFBMap.I.crowd.mapAllVMPlayerIds.length,
  );
  console.log(game.screen().slice(0, 3000));
  expect(1).toBe(1);
});
