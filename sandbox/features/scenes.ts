import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { feature, type Player, slice } from '#sandbox/feature';
import { Scene } from '#sandbox/scene/Scene';
import { tables } from '#sandbox/services/tables';
import { pay } from './bag';
import { onMapEntered } from './map';

const stay = slice(() => ({ scene: undefined as Scene | undefined }));

/** The scene that the player is in. */
export const sceneOf = (player: Player) => stay(player).scene;

onMapEntered((player, { MapId }) => {
  sceneOf(player)?.stop(sceneOf(player)?.mapId === MapId);
  const plan = player.world.features.flatMap(({ scenes = [] }) => scenes).find(({ maps }) => maps.includes(MapId));
  stay(player).scene = plan && new Scene(player, MapId, plan);
  sceneOf(player)?.start();
});

/** Runs the `scenes` of all features, and answers the attacks and revivals in them. */
export default feature({
  // After the fights, so that one which the player leaves is still settled.
  order: 1,
  onLeave(player) {
    sceneOf(player)?.stop(false);
    stay(player).scene = undefined;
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
