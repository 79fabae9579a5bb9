import type { LinkParam } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { FuncType } from '#s/m/grade/FuncType';
import { lineBadge } from '#s/m/grade/lineState';
import { RId } from '#s/m/redDot/RId';
import { SkinM } from '#s/m/skin/SkinM';
import type { Feature } from '#s/reg/Feature';
import { MarsBadge, MarsFn, MarsTab } from './ids';
import { MarsM } from './MarsM';
import { MARS_TABS } from './tabs';

const toTab = (tab: number) => (link: LinkParam) => Views.MarsP.Show(tab, Number(link.param1) || 0);

export default {
  badges: () => [
    ...MARS_TABS.slice(0, MarsTab.starChange).map(({ type, badge }) => lineBadge(type, badge, RId.G_Mars_Icon)),
    {
      id: MarsBadge.Mars_StarChange,
      parent: RId.G_Mars_Icon,
      when: () =>
        OpenLmtM.isOpen(FuncType.GoldChange) &&
        SkinM.I.gGoldSkinLiByType(FuncType.Warrior).some((skin) => MarsM.I.hasStep(skin)),
      on: [
        EId.On_Bag_Item_Change,
        EId.On_SkinExtChange,
        EId.On_Skin_SkinUnlock,
        EId.On_Skin_SkinUp,
        EId.On_Role_LevelUp,
      ],
    },
  ],
  routes: {
    [MarsFn.warGods]: toTab(MarsTab.warGod),
    ...Object.fromEntries(MARS_TABS.map(({ type }, tab) => [type, toTab(tab)])),
  },
} satisfies Feature;
