import type { Row } from '#m/cfg/tables/index';
import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';

/** The share at which a fight on the field is heard: it goes on for hours. */
export const FIELD_LOUDNESS = 0.3;

/** A boss comes. */
export const soundAlarm = () => AudEng.I.playEffectMusic(AudioEffectUri.effect48);

/** A skill lands: with the sound that its row names, else with a plain blow. */
export function soundSkill(skill: Pick<Row<'Cfg_Skill_Data'>, 'SkillSound'> | undefined, loudness?: number): void {
  const sound = AudioEffectUri[skill?.SkillSound as keyof typeof AudioEffectUri] ?? AudioEffectUri.effect12;
  // Many blows land together, and one of a kind is enough.
  AudEng.I.playEffectMusic(sound, true, loudness);
}
