import type { Row } from '#m/cfg/tables/index';
import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';
import { GmMgr } from '#m/mgr/GmMgr';
import { isSeen } from '#m/ui/mapCover';

/** The share at which a fight on the field is heard: it goes on for hours. */
export const FIELD_LOUDNESS = 0.3;

/** The stage's fights go on behind the window that the player reads, and are heard from afar there. */
const loudnessNow = () => (isSeen(GmMgr.current?.fightUI ?? null) ? 1 : FIELD_LOUDNESS);

/** A boss comes. */
export const soundAlarm = () => AudEng.I.playEffectMusic(AudioEffectUri.effect48, false, loudnessNow());

/** A skill lands: with the sound that its row names, else with a plain blow. */
export function soundSkill(
  skill: Pick<Row<'Cfg_Skill_Data'>, 'SkillSound'> | undefined,
  loudness = loudnessNow(),
): void {
  play(AudioEffectUri[skill?.SkillSound as keyof typeof AudioEffectUri] ?? AudioEffectUri.effect12, loudness);
}

/** Many blows land together, and one of a kind is enough. */
const play = (sound: AudioEffectUri, loudness: number) => AudEng.I.playEffectMusic(sound, true, loudness);
