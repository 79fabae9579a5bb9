import { expect, test } from 'vitest';
import { audio } from '#engine';
import { playHeadless } from '#tests/support/headless';
import { AudEng } from './AudEng';

test.each(['', 'shell=android', 'shell=ios'])('a returning player hears the game: ?%s', async (query) => {
  await playHeadless(query);
  expect([AudEng.I.roleMusicVol, AudEng.I.roleEffectVol]).toEqual([60, 80]);
  expect([audio.isMusicPlaying, audio.musicVolume]).toEqual([true, expect.closeTo(0.3)]);
});
