/** Teams whose fights are those of a boss scene. */
import { inspiredTeam } from '#sandbox/features/sceneAids';
import { alliesIn, isLeader, type Keys, type Team, type TeamRules, teamIn } from '#sandbox/features/team/teams';
import { perStay, type Scene } from '#sandbox/scene/Scene';
import { attrs, healthOf, type Player, person, sceneOf, TAG } from '#sandbox/services';
import { LAND_TAG } from '#table/bossLands';

const LEADS_EVERY_MS = 15_000;

/** The rules of such a team. `isThere`: the player is in the scene that these keys name. */
export function sceneTeam(functionId: number, isThere: (player: Player, keys: Keys) => boolean): TeamRules {
  /** The team whose leader fights on in this stay. */
  const stay = perStay(() => ({ team: undefined as Team | undefined }));

  /** A computer-played leader goes for one boss after another, for as long as the player follows him. */
  function leadOn(player: Player, team: Team, scene: Scene): void {
    if (sceneOf(player) !== scene || teamIn(player, functionId) !== team) {
      if (stay(scene).team === team) stay(scene).team = undefined;
      return;
    }
    const boss = scene.foes.find(healthOf);
    if (boss) scene.attack(scene.role, boss, true);
    player.after(LEADS_EVERY_MS, () => leadOn(player, team, scene));
  }

  return {
    refusal: (player, keys) => (isThere(player, keys) ? TAG.done : LAND_TAG.notInScene),
    lead(player, team) {
      const scene = sceneOf(player);
      if (!scene || stay(scene).team === team) return;
      stay(scene).team = team;
      leadOn(player, team, scene);
    },
  };
}

export const fightersIn = (functionId: number) => (player: Player) =>
  inspiredTeam(player, alliesIn(player, functionId));

export function followsOther(player: Player, functionId: number): boolean {
  const team = teamIn(player, functionId);
  return team !== undefined && !isLeader(player, team);
}

/** Who stands in a list for a member of the scene: for the role, the leader of its team. */
export function leaderFor(player: Player, functionId: number, memberId: number) {
  const own = attrs(player);
  const id = memberId === own.UserId ? (teamIn(player, functionId)?.members[0] ?? memberId) : memberId;
  const { UserId, Nick, WorldName, Show_Head, Show_HeadFrame } = id === own.UserId ? own : person(id);
  return { UserId, Nick, World: WorldName, ShowHead: Show_Head, ShowHeadFrame: Show_HeadFrame };
}

/** The members of the scene that stand for a team: those who have joined the role's do not. */
export function rivalTeams({ player, role, members }: Scene, functionId: number) {
  const own = teamIn(player, functionId)?.members ?? [];
  return members.filter((member) => member === role || !own.includes(member.id));
}
