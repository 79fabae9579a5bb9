import { Attribute } from '#s/com/attr/Attribute';
import { SKINTYPE } from './kinds';

/** One suit as the player sees it. */
export class SkinSuitInfo {
  id = 0;
  name = '';
  IconId = '';
  Type = SKINTYPE.SZ;
  sortId = 0;
  /** The skin ids of the parts. */
  require: number[] = [];
  /** How many parts are owned. */
  unlock = 0;
  /** The bonuses for that many parts: 1 when active on an outfit, a `BonusState` on a fashion suit. */
  unlock2 = 0;
  unlock3 = 0;
  unlock4 = 0;
  attr2 = new Attribute();
  attr3 = new Attribute();
  attr4 = new Attribute();
  /** All that the suit gives now. */
  attrTotal = new Attribute();
  isCur = false;
  isShow = 0;
  Quality = 0;

  // An outfit's levels.
  lvStar = 0;
  upAttr = new Attribute();
  /** The star that every part needs for the next level, and how many have it. */
  upNeed = 0;
  num = 0;
  itemId = 0;
  itemNeed = 0;
  itemOwn = 0;
  isMax = false;

  // Of the kind `HD`.
  hdActDesc = '';
  hdTotalAttr = new Attribute();
  hdUnlock = false;
}
