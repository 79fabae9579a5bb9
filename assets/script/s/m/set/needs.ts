/** What the settings and hosting ask of other features. Nothing imports this file for its values. */
import type { Option } from './extraSettings';

declare module '#s/uts/plugs' {
  interface DreamLandPlug {
    readonly MyTeamDt: { Team: { Users: readonly { UserId: number; TeamRole: number }[] } | null } | null;
  }

  interface DreamLandNetPlug {
    c_MyTeam(): void;
    c_DelTeam(): void;
    c_ExitTeam(userId: number): void;
  }

  interface TeamNetPlug {
    c_LeaveTm(teamId: number): void;
  }

  interface Plugs {
    DrmLndM: DreamLandPlug;
    DrmLndN: DreamLandNetPlug;
    CTeamN: TeamNetPlug;
    /** The boss tiers that can be chosen for hosting. */
    bossTiers(): Option[];

    // Views. `I` is null while they are closed.
    /** The hosting panel. */
    GamAst: { readonly I: { _startState: boolean; closePan(): void } | null };
    /** The rename window. */
    ChaNam: { readonly I: { colse(): void } | null };
    /** The hosting overlay. */
    LobAst: { Show(): void };
  }
}
