import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { RankFn, RankScope } from '#s/m/rank/ids';
import { RankN } from '#s/m/rank/RankN';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';

const on = [EId.On_Respect, EId.On_RoleAttr_Change];

/** Rankings. */
export default {
  packets: () => RankN.I,
  badges: () => [
    { id: RId.MainRk_Respect, parent: RId.MainRk_SingleServer, when: () => RankN.checkCanMoBai(), on },
    {
      id: RId.MainRk_RespectUnion,
      parent: RId.MainRk_CrossServer,
      when: () => RankN.checkCanMoBai(RankScope.cross),
      on,
    },
    { id: RId.MainRk_SingleServer, parent: RId.MainRk_Rank },
    { id: RId.MainRk_CrossServer, parent: RId.MainRk_Rank },
    { id: RId.MainRk_Rank, parent: RId.On_Head_SSBtn },
  ],
  routes: {
    [RankFn.rank]: () => Views.MainRk.Show(),
    [RankFn.worship]: () => Views.MainRk.Show(),
    [RankFn.crossServer]: () => Views.MainRk.Show(RankScope.cross),
  },
} satisfies Feature;
