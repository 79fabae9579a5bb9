import { BATTLE_TYPE } from '#m/cfg/battleKinds';

/** A tower's value is the id of its map. */
export enum TOWERTYPE {
  BAOSHI = 2311,
  TIANXIAN = 2312,
  ZHANSHENG = 2313,
  XIANTONG = 2314,
  JIANHUN = 2315,
}

/** `best` is the role's attribute that holds the highest floor cleared. */
export const TOWERS = {
  [TOWERTYPE.BAOSHI]: { name: '宝石塔', kind: BATTLE_TYPE.Tower, best: 'GemTowerStageMax' },
  [TOWERTYPE.TIANXIAN]: { name: '天仙塔', kind: BATTLE_TYPE.TianXian, best: 'PetaATowerStageMax' },
  [TOWERTYPE.ZHANSHENG]: { name: '战神塔', kind: BATTLE_TYPE.ZhanShen, best: 'GodTowerStageMax' },
  [TOWERTYPE.XIANTONG]: { name: '仙童塔', kind: BATTLE_TYPE.XianTong, best: 'KidTowerStageMax' },
  [TOWERTYPE.JIANHUN]: { name: '剑魂塔', kind: BATTLE_TYPE.JianHun, best: 'SwordSoulTowerStageMax' },
} as const;

export const TOWER_TYPES = Object.keys(TOWERS).map(Number) as TOWERTYPE[];
export const isTower = (mapId: number): mapId is TOWERTYPE => mapId in TOWERS;

export const TOWER_RULES = 20075;
