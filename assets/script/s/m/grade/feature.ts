import type { LinkParam } from '#m/mgr/Link';
import { Views } from '#m/ui/Views';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { FuncType } from './FuncType';
import { lineBadge } from './lineState';
import { LINE_TABS } from './tabs';

const openTab = (tab: number) => (link: LinkParam) => Views.Grade.Show(tab, Number(link.param1) || 0);

export default {
  badges: () => [...LINE_TABS.map(({ type, badge }) => lineBadge(type, badge, RId.Grade_Btn)), { id: RId.G_Award }],
  routes: {
    [FuncType.Horse]: openTab(0),
    [FuncType.Wing]: openTab(1),
    [FuncType.Weapon]: openTab(2),
    [FuncType.Precious]: openTab(3),
    [FuncType.HorseTongLing]: () => Views.Grade.Show(0, FuncType.HorseTongLing),
  },
} satisfies Feature;
