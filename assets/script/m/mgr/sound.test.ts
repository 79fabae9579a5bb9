import { expect, test, vi } from 'vitest';
import { audio } from '#engine';
import { FIELD, playHeadless } from '#tests/support/headless';
import { AudEng } from './AudEng';

test.each(['', 'shell=android', 'shell=ios'])('a returning player hears the game: ?%s', async (query) => {
  const game = await playHeadless(query);
  await game.until('the music', () => audio.isMusicPlaying && audio.musicVolume > 0);
  expect([AudEng.I.roleMusicVol, AudEng.I.roleEffectVol]).toEqual([60, 80]);
  expect(audio.musicVolume).toBeCloseTo(0.3);
});

test('a fight on the field is heard, more softly than any other', async () => {
  const effects = vi.spyOn(audio, 'playEffect');
  const game = await playHeadless({ ...FIELD, autoStage: 0 });
  await game.until('a blow', () => effects.mock.calls.some(([clip]) => /skill|cwu/.test(clip.name)));
  for (const [{ name }, , volume] of effects.mock.calls) if (/skill|cwu/.test(name)) expect(volume).toBeCloseTo(0.24);
});
