/** What stands on maps. Whichever way a map turns it, it shows its front. */
import { recipes } from '#look/workshop/index';
import { THINGS } from './cast/things.list';
import { storeFigure, storeHead } from './Figure';
import { momentsOf } from './moments';
import { thing } from './relic/things';
import { inPanel, MAP_SCALE, SHARPNESS, type SheetPlan } from './sheets';
import type { Model } from './solid/Model';

const ON_THE_MAP: SheetPlan = {
  endings: ['dr_s', 'ur_s'],
  moments: momentsOf('stand', 'dr'),
  camera: { yaw: 24, pitch: 16, scale: MAP_SCALE * SHARPNESS },
};

/** The whole of it stands for its head. */
function whole(model: Model) {
  const top = Math.max(
    ...model.parts.map(({ mesh }) =>
      mesh.points.reduce((most, value, i) => (i % 3 === 1 ? Math.max(most, value) : most), 0),
    ),
  );
  return { model, head: { at: [0, top / 2, 0] as const, radius: Math.max(28, top * 0.42) } };
}

export default recipes('texture/action/npc/action_', THINGS, (entry, folder) => [
  storeFigure(folder, [ON_THE_MAP, inPanel(['show_s'], 'show', false, 1.6)], ({ t }) => thing(entry, t)),
  storeHead(folder, () => whole(thing(entry, 0)), '#d9b878'),
]);
