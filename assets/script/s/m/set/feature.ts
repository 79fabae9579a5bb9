/*
 * Registers the settings with the program: model, network part, one badge per skin tab, and routes
 * to the assistant and to each tab.
 */
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { SetFn, SKIN_TABS } from './ids';
import { SetM } from './SetM';
import { SetN } from './SetN';

export default {
  models() {
    return SetM.I;
  },
  packets: () => SetN.I,
  badges: () =>
    SKIN_TABS.map(({ type, badge }) => ({
      id: badge,
      parent: RId.On_Head_TX,
      // One skin of the kind that can be activated or raised is enough.
      when: () => SetM.I.gtHdST(type).some((skin) => SetM.I.canRaise(skin)),
      on: [EId.On_Bag_Item_Change, EId.On_Skin_SkinUp, EId.On_Login_Success],
    })),
  routes: {
    // Skin routes are keyed by kind, while the window counts tabs from 1: the entry at index 0
    // opens tab 1.
    [SetFn.assistant]: () => Views.GamAst.Show(),
    ...Object.fromEntries(SKIN_TABS.map(({ type }, at) => [type, () => Views.Set.Show(at + 1)])),
  },
} satisfies Feature;
