/*
 * Offers scenes of the vein for viewing, each started with the same query and opened inside the
 * domain. A monster's panel needs the monsters in the model, so `withMonster` asks for them and
 * opens it when they arrive.
 */
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Samples } from '#m/ui/samples';
import { inside } from '../samples';
import { DragM } from './DragM';
import { DragN } from './DragN';
import { DragVM } from './v/DragVM';

const query = { veteran: 1, now: '2025-06-12T14:20', vein: 'open' };

/** The call to the camp, on its way. */

/** Opens the panel of the monster at that place of the path. */
function withMonster(place: number): () => void {
  return () =>
    inside(() => {
      // An owner of its own lets remAll end just this wait, so later updates don't open the panel
      // again.
      const listener = {};
      const arrived = () => {
        E.I.remAll(listener);
        DragM.I.showMonsterView(DragM.I.monsters[place]);
      };
      E.I.addE(EId.On_SYLM_Update, arrived, listener);
      DragN.I.c_C2JSZLMDungeonInfo();
    });
}

export default {
  DragonVeinOnMap: { look: ['SYYGI'], query, open: () => inside(() => DragM.I.moveToDragonVein()) },
  DragVn: { look: ['DragVM'], query, open: () => inside(() => DragVM.Show()) },
  DrgMn1Unassisted: { look: ['DrgMn1'], query, open: withMonster(0) },
  DrgMn1: { look: ['DrgMn1'], query, open: withMonster(3) },
  DrgMn2: { look: ['DrgMn2'], query, open: withMonster(6) },
} satisfies Samples;
