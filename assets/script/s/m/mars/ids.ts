export enum MarsFn {
  warGods = 11160,
}

export enum MarsBadge {
  Mars_Warrior = 441_200,
  Mars_Baby,
  Mars_StarChange,
}

export enum MarsTab {
  warGod,
  mount,
  godClass,
  treasure,
  starChange,
}

export const STAR_CHANGE_RULES = 20222;
