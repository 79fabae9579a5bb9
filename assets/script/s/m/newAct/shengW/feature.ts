import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { FuncType } from '#s/m/grade/FuncType';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { MARK_BADGES, WINDOW_BADGES } from './ids';
import { ShengWM } from './ShengWM';
import { ShengWN } from './ShengWN';

function badges() {
  const isOpen = () => OpenLmtM.isOpen(FuncType.ShengH);
  const on = [EId.On_EquipInfo, EId.On_Bag_Item_Change];
  return [
    { id: RId.ShengW_Btn_Red },
    ...WINDOW_BADGES.map((id) => ({ id })),
    ...MARK_BADGES.map((id, at) => ({
      id,
      parent: RId.ShengW_Btn_Red,
      on,
      when: () => isOpen() && ShengWM.I.hasWork(at + 1),
    })),
    { id: RId.ShengW_UpStar_Btn, parent: RId.ShengW_Btn_Red, on, when: () => isOpen() && ShengWM.I.upShengWUpsRed() },
  ];
}

/** Holy marks and relics. */
export default {
  models: () => ShengWM.I,
  packets: () => ShengWN.I,
  badges,
  routes: { [FuncType.ShengH]: ({ param1 }) => Views.ShengW.Show(Number(param1) || 0) },
} satisfies Feature;
