import { afterEach, beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import { audio } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { drop } from '#m/uts/single';
import { storage } from '#m/uts/storage';
import { MemoryHost } from '#tests/support/memoryAssets';
import { AudEng, AudioEffectUri } from './AudEng';
import { bgMusicBackup, effSound } from './sounds';

let host: MemoryHost;
let music: MockInstance<typeof audio.playMusic>;
let effects: MockInstance<typeof audio.playEffect>;

const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms);
const heard = () => music.mock.calls.map(([clip]) => clip.name);

beforeEach(async () => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  music = vi.spyOn(audio, 'playMusic');
  effects = vi.spyOn(audio, 'playEffect');
  const tracks = bgMusicBackup.map((row) => `a/bgMusic/${row.Name}`);
  host = await MemoryHost.start({ sounds: [...tracks, ...effSound.map((row) => row.path)] });
  drop(AudEng);
  void AudEng.I;
  E.I.onE(EId.On_BGMusic_Change, 0.5);
  E.I.onE(EId.On_EffectMusic_Change, 0.8);
});

afterEach(() => {
  audio.stopAll();
  storage.remove('loginMusicState');
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test.each<[string, (player: AudEng) => void, string[], number]>([
  ['nothing happens', () => {}, ['tiangong'], 0.25],
  ['other music is asked for', (player) => player.playBgMusic(9), ['BJ_zhandou_02'], 0.1],
  ['an index without a row is asked for', (player) => player.playBgMusic(16), ['BJ_daiji_01'], 0.25],
  ['the music is switched off', (player) => player.setSwitch(0b10), ['tiangong'], 0],
  ['the game restarts', (player) => player.closeAllMusic(), [], 0.25],
])('while music downloads, %s', async (_, meanwhile, tracks, volume) => {
  const arrive = host.hold('tiangong');
  AudEng.I.playBgMusic(1);
  meanwhile(AudEng.I);
  await pass();
  arrive();
  await pass();
  expect([heard(), audio.musicVolume]).toEqual([tracks, volume]);
});

test('music asked for at volume 0 starts when the player turns it up', async () => {
  E.I.onE(EId.On_BGMusic_Change, 0);
  AudEng.I.playBgMusic(13);
  await pass();
  expect(heard()).toEqual([]);
  E.I.onE(EId.On_BGMusic_Change, 0.2);
  await pass();
  expect(heard()).toEqual(['long_gong']);
});

test('music begins anew with each wish, also where two places share a piece', async () => {
  for (const index of [7, 8]) {
    AudEng.I.playBgMusic(index);
    await pass();
  }
  expect(heard()).toEqual(['BJ_zhandou_02', 'BJ_zhandou_02']);
});

test('music without a loop is followed by other music without a loop', async () => {
  const onFinish = vi.spyOn(audio, 'setFinishCallback');
  AudEng.I.playBgMusic(13, false);
  await pass();
  onFinish.mock.calls[0][1]();
  await pass();
  expect(music.mock.calls[1]).toMatchObject([{ name: expect.stringMatching(/tiangong|BJ_daiji_01/) }, false]);
});

test('a throttled effect plays once in half a second', async () => {
  for (const ms of [499, 1, 0]) {
    AudEng.I.playEffectMusic(AudioEffectUri.effect58, true);
    await pass(ms);
  }
  expect(effects.mock.calls).toMatchObject(Array(2).fill([{ name: 'UI_effect58' }, false, 0.8]));
  expect(AudEng.I.playEffectMusic(47)).toBe(false);
});

test.each([
  ['{"bg":true,"eff":false}', 0],
  ['{"bg":false,"eff":true}', 1],
  ['{broken', 1],
])('before the role is known, the stored state %s lets %i effects through', async (state, count) => {
  storage.set('loginMusicState', state);
  AudEng.I.playEffectMusic(AudioEffectUri.effect19);
  await pass();
  expect(effects).toHaveBeenCalledTimes(count);
});
