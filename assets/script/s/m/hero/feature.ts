import { bondSocket } from '#m/battle/shows/bonds';
import { Config, rowsOf } from '#m/cfg/Config';
import { Views } from '#m/ui/Views';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import type { Feature } from '#s/reg/Feature';
import { heroBadges } from './badges';
import { bondShow } from './bondShow';
import { HeroM } from './HeroM';
import { HeroN } from './HeroN';
import { HeroFn, HeroTab } from './ids';

const ownerOf = (skinId: number) => Config.I.Cfg_Skin_Data[skinId]?.BelongToId ?? 0;
const unlockedBy = (itemId: unknown) => rowsOf(Config.I.Cfg_Hero).find(({ UnLockItem }) => UnLockItem === itemId)?.Id;

export default {
  packets: () => [HeroN.I],
  badges: heroBadges,
  attach() {
    bondSocket.service = bondShow;
  },
  routes: {
    [FuncType.Hero]: ({ param1, param2, param3 }) =>
      Views.HeroMn.Show(Number(param1) || 0, Number(param2) || unlockedBy(param3) || 0),
    [FuncType.HeroSknExt]: ({ param1 }) => {
      const skinId = Number(param1) || 0;
      Views.HeroMn.Show(HeroTab.saint, ownerOf(skinId), skinId);
    },
    [HeroFn.skins]: ({ param1 }) => {
      const skinId = Number(param1) || 0;
      GradeM.I.showPartnerSkinWin(FuncType.HeroSknExt, skinId, ownerOf(skinId) || HeroM.I.gFirstHero());
    },
  },
} satisfies Feature;
