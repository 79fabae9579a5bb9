export enum HuntFn {
  /** The row of `Cfg_WareHouse_Data` of the hunts' warehouse. */
  warehouse = 120_000,
  hunts,
  exchange,
  wishGoods,
  dailyRecharge,
  sword,
}

export enum HuntBadge {
  XB_Warehouse = 480_000,
  /** One for each treasure hunt, from its first. */
  XB_Exchange = 480_100,
}

/** The hunts that code names. The last three are collections. */
export enum XB_ActId {
  XunXianGe = 501,
  FenYaoDian = 502,
  SkillXunBao = 503,
  XingShi = 200,
  ChiQingGuiLi = 201,
  ChiQingGuiLi2 = 211,
}

export const HUNT_WAREHOUSE = 5;
