/** The suits of the skin model. */
import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { numbersOf, String2Item } from '#m/uts/itemTexts';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { BagM } from '#s/m/bag/BagM';
import { BonusState, FASHION_SLOTS, isFashionSuit, isOutfit, type OutfitState, outfitState, SKINTYPE } from './kinds';
import { isHeld } from './SInfo';
import { SkinSuitInfo } from './SkinSuitInfo';
import { starOf, topRoleStar } from './skinRows';
import { attrAtStar } from './skinSkills';

type SuitRow = Row<'Cfg_SkinSuit_Data'>;

const ALL_PARTS = 4;

const isOwned = (skinId: number) => Boolean(RoleM.I.gSkin(skinId));
const itemOf = (skinId: number) => Config.I.Cfg_Skin_Data[skinId]?.UnlockItem ?? 0;
const attrIdOf = (skinId: number) => Config.I.Cfg_Skin_Data[skinId]?.AttrId ?? 0;

export function gActInf(suitId: number): OutfitState {
  return outfitState(RoleM.I.d.SkinSuitState, suitId);
}

function fillOutfit(suit: SkinSuitInfo, row: SuitRow): void {
  const { ActNum2, ActNum4, Level } = gActInf(suit.id);
  suit.unlock2 = ActNum2;
  suit.unlock4 = ActNum4;
  suit.attr2 = AttrModel.GetAttribute(row.AttrId2);
  suit.attr4 = AttrModel.GetAttribute(row.AttrId4);
  if (ActNum2) suit.attrTotal.add(suit.attr2);
  if (ActNum4) suit.attrTotal.add(suit.attr4);
  if (Level >= 0) {
    const levels = Config.I.Cfg_SkinSuitUp_Data;
    const next = levels[Level + 1];
    const cost = String2Item(next?.Item_Id);
    suit.upAttr = AttrModel.GetAttribute(levels[Level]?.AttrId ?? 0);
    suit.attrTotal.add(suit.upAttr);
    suit.isMax = !next;
    suit.upNeed = next?.Part_Level ?? 0;
    suit.itemId = cost.id;
    suit.itemNeed = cost.num;
    suit.itemOwn = BagM.I.getNumByIId(cost.id);
  }
  suit.lvStar = Math.max(0, Level);
  suit.num = suit.require.filter((part) => isOwned(part) && starOf(part) >= suit.upNeed).length;
}

function fillFashionSuit(suit: SkinSuitInfo, row: SuitRow): void {
  const { d, SkinExtAttr } = RoleM.I;
  for (const parts of [2, 3, 4] as const) {
    suit[`attr${parts}`] = AttrModel.GetAttribute(row[`AttrId${parts}`]);
    if (suit.unlock < parts) continue;
    const isActive = SkinExtAttr.some(({ SuitId, Num }) => SuitId === suit.id && Num === parts);
    suit[`unlock${parts}`] = isActive ? BonusState.Active : BonusState.CanActivate;
    if (isActive) suit.attrTotal.add(suit[`attr${parts}`]);
  }
  suit.isCur = suit.require.length > 0 && suit.require.every((part, at) => part === d[FASHION_SLOTS[at]]);
  suit.Quality = Config.I.GetCfgItem(itemOf(suit.require[0]))?.Quality ?? 0;
}

export function gGInfo(suitId: number): SkinSuitInfo | undefined {
  const row = Config.I.Cfg_SkinSuit_Data[suitId];
  if (!row) return undefined;
  const require = numbersOf(row.SkinRequire);
  const counted = require.filter((part) => isOwned(part) && attrIdOf(part));
  const suit = Object.assign(new SkinSuitInfo(), {
    id: row.Id,
    name: row.Name,
    IconId: row.IconId,
    Type: row.Type,
    sortId: row.SortId,
    hdActDesc: row.ActiveDesc,
    require,
    unlock: counted.length,
    attrTotal: Attribute.Sum(counted.map((part) => attrAtStar(part, starOf(part)))),
    isCur: RoleM.I.d.Show_Role_Skin_Suit === row.Id,
    isShow: row.IsShow || Number(require.some((part) => isOwned(part) || isHeld(itemOf(part)))),
  } satisfies Partial<SkinSuitInfo>);
  if (isOutfit(row.Type)) fillOutfit(suit, row);
  if (isFashionSuit(row.Type)) fillFashionSuit(suit, row);
  if (row.Type === SKINTYPE.HD) {
    suit.hdUnlock = isOwned(require.at(-1) ?? 0);
    suit.hdTotalAttr = Attribute.Sum(require.map((part) => AttrModel.GetAttribute(attrIdOf(part))));
    suit.attrTotal = Attribute.add1(suit.hdTotalAttr);
  }
  return suit;
}

/** The shown suits of a kind. Fashion suits whose last bonus is active come first. */
export function gGList(kind: SKINTYPE): SkinSuitInfo[] {
  const isComplete = (suit: SkinSuitInfo) => Number(isFashionSuit(kind) && suit.unlock4 === BonusState.Active);
  return rowsOf(Config.I.Cfg_SkinSuit_Data)
    .flatMap((row) => (row.Type === kind && gGInfo(row.Id)) || [])
    .filter((suit) => suit.isShow)
    .sort((a, b) => isComplete(b) - isComplete(a) || a.sortId - b.sortId || a.Quality - b.Quality);
}

/** Of an outfit: a part to activate or raise, a bonus to activate, or a level to gain. */
export function hasSomethingToDo(suit: SkinSuitInfo): boolean {
  const { require, unlock, unlock2, unlock4 } = suit;
  if (require.some((part) => isHeld(itemOf(part)) && (!isOwned(part) || starOf(part) < topRoleStar()))) return true;
  if (unlock2 === 1 && unlock4 === 1 && !suit.isMax && suit.itemOwn >= suit.itemNeed && suit.num >= ALL_PARTS)
    return true;
  return (!unlock2 && unlock >= 2) || (!unlock4 && unlock >= ALL_PARTS);
}

/** The index of the suit to select first: one with something to do, else the worn one. */
export function getXanCAct(suits: readonly SkinSuitInfo[]): number {
  const busy = suits.findIndex(hasSomethingToDo);
  return busy >= 0
    ? busy
    : Math.max(
        0,
        suits.findIndex(({ isCur }) => isCur),
      );
}
