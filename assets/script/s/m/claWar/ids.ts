export enum ClanFn {
  clan = 11201,
}

/** Of a row of the list, as the player sees it. */
export enum ClanState {
  none,
  open,
  applied,
  full,
}

export enum ClanPage {
  own,
  list,
}

export const CLAN_RULES = 20_215;

const FORBIDDEN = new Set(" !#$&'()*,./:;<=>?@[]^`{}|~—‘“”…、。《》【】！（），：；？￥");

export const hasForbiddenSign = (name: string) => [...name].some((sign) => FORBIDDEN.has(sign));
