/** The tile ids of the domain's maps. They belong to the tile set that `assets/look/domain` draws. */

/** Marks on the layer "camp". On land that a camp holds, the camp's number is added. */
export const GIDS = {
  Normall: 1,
  Select: 2,
  MySelf: 3,
  OurSide: 3,
  Enemy: 3,
  Protected: 12,
};

/** Lies over the player's own cells. */
export const OWN_RIM = 81;

/** The mini map's plain colours on the same layer: of no camp, then of camps 1 to 4. */
const CAMP_COLOURS = 8;

export function campColourTile(camp: number): number {
  return CAMP_COLOURS + (camp >= 1 && camp <= 4 ? camp : 0);
}

/** Land, buildings and sites. */
export enum GridType {
  Grass1 = 17,
  Grass2,
  Grass3,
  Grass4,
  Grass5,
  Grass6,
  Altar_1 = 49,
  Altar_2,
  Altar_3,
  Altar_4,
  Altar_5,
  Altar_6,
  Altar_7,
  Altar_8,
  Altar_9,
  /** Stands for the city of the player's own camp. */
  City,
  Feng,
  Hua,
  Xue,
  Yue,
  CheckPoint,
  GentingTemple,
  Boss1,
  Boss2,
  Boss3,
  Boss4,
  Dragon,
  Teleport,
  SearchBoss,
  SearchCollect,
  SearchSoulWell,
}

/** Ground on which nobody stands. */
export enum Barren {
  Pond = 23,
  Lava,
}

/** Obstacles of the layer "tree". */
export enum Obstacle {
  Pines = 33,
  Blossoms,
  Maples,
  Bamboo,
  Rocks,
  Peak,
  Crystals,
  Ruins,
}

export const isLand = (tile: number) => tile >= GridType.Grass1 && tile <= GridType.Grass6;
