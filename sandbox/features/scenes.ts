import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { MINUTE } from '#m/uts/timeUnits';
import { feature, type Player, slice } from '#sandbox/feature';
import { Scene } from '#sandbox/scene/Scene';
import { secondsOf } from '#sandbox/services/days';
import { tables } from '#sandbox/services/tables';
import { pay } from './bag';

/** Whoever is cut off for no longer is still there: in his scene, and in his team. */
export const WAITS_SECONDS = 5 * MINUTE;

const stay = slice(() => ({
  scene: undefined as Scene | undefined,
  /** Where the line was cut, until the player is back on a map, and how long he is waited for. */
  broken: undefined as { scene: Scene; until: number } | undefined,
}));

/** The scene that the player is in. */
export const sceneOf = (player: Player) => stay(player).scene;

/** The scene that the player is in, or was in when his line was cut. */
export const lastSceneOf = (player: Player) => sceneOf(player) ?? stay(player).broken?.scene;

/** Runs the `scenes` of all features, and answers the attacks and revivals in them. */
export default feature({
  onLeave(player) {
    const scene = sceneOf(player);
    if (!scene) return;
    scene.stop(false);
    Object.assign(stay(player), { scene: undefined, broken: { scene, until: secondsOf(player) + WAITS_SECONDS } });
  },
  onMap(player, { MapId }) {
    const last = lastSceneOf(player);
    const { until = Infinity } = stay(player).broken ?? {};
    const staysThere = last?.mapId === MapId && secondsOf(player) < until;
    sceneOf(player)?.stop(staysThere);
    if (!staysThere) last?.giveUp();
    const plan = player.world.features.flatMap(({ scenes = [] }) => scenes).find(({ maps }) => maps.includes(MapId));
    const scene = plan && new Scene(player, MapId, plan, staysThere ? last : undefined);
    Object.assign(stay(player), { scene, broken: undefined });
    scene?.start();
  },
  answers: {
    C2SStartFight(player, { Type, Id }) {
      const scene = sceneOf(player);
      const target = (Type === UNIT_TYPE.Monster ? scene?.foes : scene?.members)?.find(({ id }) => id === Id);
      if (target) scene?.attack(scene.role, target);
    },
    C2SReviveLife(player) {
      const scene = sceneOf(player);
      const cost = scene && tables.Cfg_Map_Data[scene.mapId]?.ReliveItem;
      if (cost && scene.role.health === 0 && !pay(player, cost)) scene.heal(scene.role);
    },
  },
});
