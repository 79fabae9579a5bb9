import { RId } from '#s/m/redDot/RId';

/** The rules shown by the help buttons, and the prompt of a bag without room. */
export const RELIC_RULES = { marks: 20_151, resonance: 20_161 };

export enum RelicTab {
  bag,
  starUp,
}

export const MARK_SKILLS = [1, 2, 3];
/** The most that the decompose dialog lists. */
export const MOST_OFFERED = 250;

const SLOTS = 6;
/** The dots inside the window, which sets them for the mark that it shows. */
export const WINDOW_BADGES = [
  RId.ShengW_OnKeyWear_Btn,
  RId.ShengW_OnKeyUpLv_Btn,
  RId.ShengW_ShengHUpLv_Btn,
  RId.ShengW_Bag_Btn,
  ...Array.from({ length: SLOTS }, (_, at) => RId.ShengW_Frame_Pos1 + at),
];

/** In the order of the tabs. */
export const MARK_BADGES = [
  RId.ShengHen_Red_Pet_Net,
  RId.ShengHen_Red_PetA_Net,
  RId.ShengHen_Red_Warrior_Net,
  RId.ShengHen_Red_Kid_Net,
  RId.ShengHen_Red_YanJia_Net,
  RId.ShengHen_Red_Hero_Net,
];
