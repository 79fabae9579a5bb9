import { AudioEffectUri, bgMusicBackup, effSound, TASK_DONE_SOUND } from '#m/mgr/sounds';

/** The effects that nothing asks for, by the reason. Other servers' skill tables may name any of them. */
export const SPARE: Record<string, string[]> = {
  'no skill here shoots': ['effect33'],
  'what is bought is told in words': ['effect27'],
  'who falls leaves at once, and its blow is heard': ['effect56'],
  'nothing flies up or bursts in the sky': ['effect35', 'effect36'],
  'a refusal is told in words, and a sound with each would scold': ['effect51'],
  'all that counts down does so for minutes': ['effect52'],
  'a role that rides or walks does so for hours': ['effect55', 'effect58'],
};

export interface SoundRows {
  Cfg_Skill: { SkillId: number; SkillSound?: string }[];
  Cfg_MapBgm: { Id: number; Name: string }[];
}

const DECLARED_IN = 'assets/script/m/mgr/sounds.ts';

/** Sounds that no clip answers, clips that nothing asks for, and what is excused although it is asked for by now. */
export function checkSounds(
  sources: Record<string, string>,
  { Cfg_Skill, Cfg_MapBgm }: SoundRows,
  stored: readonly string[],
  spare: Record<string, string[]>,
): string[] {
  const texts = Object.entries(sources).filter(([file]) => file !== DECLARED_IN && !file.endsWith('.test.ts'));
  const words = new Set([
    ...texts.flatMap(([, text]) => text.match(/\bAudioEffectUri\.\w+|\bTASK_DONE_SOUND\b/g) ?? []),
    ...Cfg_Skill.map(({ SkillSound }) => `AudioEffectUri.${SkillSound}`),
  ]);
  const nameOf = (id: number) => (id === TASK_DONE_SOUND ? 'TASK_DONE_SOUND' : AudioEffectUri[id]);
  const isAsked = (name: string) => words.has(name) || words.has(`AudioEffectUri.${name}`);
  const music = [...Cfg_MapBgm, ...bgMusicBackup].map(({ Name }) => `a/bgMusic/${Name}`);
  const clips = new Set([...effSound.map(({ path }) => path), ...music]);
  const excused = Object.values(spare).flat();
  const unasked = effSound.map(({ index }) => nameOf(index)).filter((name) => !isAsked(name));
  return [
    ...Cfg_Skill.filter(
      ({ SkillSound }) => SkillSound && typeof AudioEffectUri[SkillSound as keyof typeof AudioEffectUri] !== 'number',
    ).map(({ SkillId, SkillSound }) => `skill ${SkillId} sounds like ${SkillSound}, which is no sound`),
    ...[...clips].filter((path) => !stored.includes(path)).map((path) => `${path} is asked for, and not stored`),
    ...stored.filter((path) => !clips.has(path)).map((path) => `nothing asks for ${path}`),
    ...unasked.filter((name) => !excused.includes(name)).map((name) => `nothing asks for the sound ${name}`),
    ...excused.filter((name) => !unasked.includes(name)).map((name) => `${name} is asked for: take it off the list`),
  ];
}
