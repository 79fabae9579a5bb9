import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { CmpBse } from '#m/ui/CmpBse';

const CHANGES = [
  EId.On_UpdateFzLvUp,
  EId.On_UpdateFzStageUp,
  EId.On_Bag_Item_Change,
  EId.On_S2CWearSkin,
  EId.On_S2CDropSkin,
  // A type opens with a level.
  EId.On_Role_LevelUp,
];

/** Redraws a view after whatever changes how a circle is shown. */
export function followCircles(view: CmpBse, redraw: () => void): void {
  E.I.addEach(CHANGES, redraw, view);
}
