import { expect, test } from 'vitest';
import { bgMusicBackup, effSound } from '#m/mgr/sounds';
import { checkSounds, type SoundRows } from './sounds';

const ALL = effSound.map(({ index }) => index);
const stored = [...effSound.map(({ path }) => path), ...new Set(bgMusicBackup.map(({ Name }) => `a/bgMusic/${Name}`))];
const spare = { all: [] as string[] };
const quiet = checkSounds({}, { Cfg_Skill: [], Cfg_MapBgm: [] }, stored, spare);
spare.all = quiet.map((problem) => problem.split(' ').at(-1)!);

test.each<[string, Partial<SoundRows>, string[], string[]]>([
  ['', {}, stored, []],
  ['play(AudioEffectUri.effect24)', {}, stored, ['effect24 is asked for: take it off the list']],
  ['', { Cfg_Skill: [{ SkillId: 3, SkillSound: '14' }] }, stored, ['skill 3 sounds like 14, which is no sound']],
  ['', { Cfg_MapBgm: [{ Id: 1, Name: 'new' }] }, stored, ['a/bgMusic/new is asked for, and not stored']],
  ['', {}, [...stored, 'a/bgMusic/old'], ['nothing asks for a/bgMusic/old']],
])('%s %o', (code, rows, clips, problems) => {
  expect(quiet).toHaveLength(ALL.length);
  expect(checkSounds({ 'a.ts': code }, { Cfg_Skill: [], Cfg_MapBgm: [], ...rows }, clips, spare)).toEqual(problems);
});
