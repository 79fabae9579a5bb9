import type { RoleM } from '#m/mgr/RoleM';
import type { RankPet } from '#types/proto';

/** One place of a rush, with its prizes. A free place has no name. */
export interface RushRankData {
  rank: number;
  name: string;
  uId: number;
  head: number;
  headFrame: number;
  family: string;
  fv: number;
  /** Only of the first place. */
  role: RoleM | null;
  pet: RankPet | null;
  bPrize: string;
  aPrize: string;
  aPDesc: string;
  RankLimit: number;
}

/** Place, name and value. */
export interface RushListItem {
  r: number;
  n: string;
  fv: number;
}

export interface RushEndData {
  name: string;
  rank: string;
  list: { r: number; n: string }[];
}

export interface RushGearItem {
  id: number;
  tit: string;
  ItemList: string[];
  /** 0 claimable, 1 below its score, 2 claimed. */
  status: number;
}

/** 1 hides the chase bubble, and a falsy answer leaves it as it is. */
export type ChaseAnswer =
  { disFv: number; R?: number; selfData: { BasePrize: string; RankMax: number } } | 1 | false | undefined;
