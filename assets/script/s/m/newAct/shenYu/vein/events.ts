import type { J2CSZLMChallenge } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** The monsters and counts of the own vein are in the model. */
    On_SYLM_Update: [];
    On_SYLM_KillMonsterUpdate: [reply: J2CSZLMChallenge];
    /** The own vein has ended. */
    On_SYLM_End: [];
    On_SYLM_GuWuResult: [];
    On_SYLM_ResetMonster: [];
    /** An elite has changed. */
    On_SYLM_UpdateMonster: [monsterId: number];
    On_SYLM_UpdateProgress: [];
  }
}
