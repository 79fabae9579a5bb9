import { FuncType } from '#s/m/grade/FuncType';
import { RId } from '#s/m/redDot/RId';
import { MarsBadge } from './ids';

/** In the order of `MarsTab`. */
export const MARS_TABS: readonly { type: FuncType; badge: number }[] = [
  { type: FuncType.Warrior, badge: MarsBadge.Mars_Warrior },
  { type: FuncType.WarriorPet, badge: RId.G_Mars_MainHorseLabel },
  { type: FuncType.GodClass, badge: RId.G_Mars_GodClassLabel },
  { type: FuncType.MarsBaby, badge: MarsBadge.Mars_Baby },
  { type: FuncType.GoldChange, badge: MarsBadge.Mars_StarChange },
];
