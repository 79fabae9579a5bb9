export enum HonourAct {
  family = 116_100,
  champion,
}

export const CHAMPION_KIND = 116_102;

export const HONOUR_TITLES = ['至尊族长', '左护法', '右护法', '镇族先锋', '传功长老'];
export const HONOUR_RULES = { family: 20101, champion: 20125 };
export const CITY_WAR_FUNCTION = 818;
export const GO_LIGHT = 'e/newAct/honrFm/ui_8155';
