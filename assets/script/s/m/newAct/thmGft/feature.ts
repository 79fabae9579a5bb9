import { Config } from '#m/cfg/Config';
import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { GiftTips } from './GiftTips';
import { ShelfKind, ThemeFn } from './kinds';
import { ThmGM } from './ThmGM';
import { ThmGN } from './ThmGN';

/** The row of the function names the gift. */
const openGiftOf = (functionId: number) => () =>
  Views.ThmBtn.ShowThm(ThmGM.I.gInfo(Config.I.Cfg_Client_Func_Data[functionId]?.Tab ?? 0));

/** Theme gifts. */
export default {
  models() {
    ActKinds.I.add(ShelfKind.timed, { page: 'p/m/newAct/thmGft/TimShp' });
    ActKinds.I.add(ShelfKind.moonlight, { page: 'p/m/newAct/thmGft/MooBox' });
    return [ThmGM.I, GiftTips.I];
  },
  packets: () => ThmGN.I,
  routes: Object.fromEntries([ThemeFn.pixiu, ThemeFn.amulet, ThemeFn.luckyCat].map((id) => [id, openGiftOf(id)])),
} satisfies Feature;
