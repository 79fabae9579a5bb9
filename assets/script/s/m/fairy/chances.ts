/** What the player could do now with the merged fairy's equipment. */
import { CEquipM } from '#s/com/equip/CEquipM';
import type { Need } from '#s/com/equip/equipRows';
import { BreakKind, EquipFuncId, PARTS } from '#s/com/equip/kinds';
import type { HeldItem } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';

const { TXHT } = EquipFuncId;

const covers = (need: Need | undefined) => !!need && canPay({ id: need.i, num: need.n });

export const canWear = () => PARTS.some((part) => CEquipM.I.ownBetter(part, TXHT));
export const canStrengthen = () => covers(CEquipM.I.gMinStren(TXHT, 0, PARTS.length));
export const canStarUp = () => CEquipM.I.gStarQList(TXHT).some((quality) => CEquipM.I.rStarUp3(quality, TXHT));
export const canRaiseStone = () => covers(CEquipM.I.gStoneMinNeed(TXHT));

/** Inlaying goes before replacing. */
export function stoneWork(): 'inlay' | 'replace' | undefined {
  const { wear, instead } = CEquipM.I.gOKWear(TXHT);
  if (wear) return 'inlay';
  return instead ? 'replace' : undefined;
}

export function breakable(kind: BreakKind, qualities: readonly number[]): HeldItem[] {
  return kind === BreakKind.Stone ? CEquipM.I.gBreakStone(qualities) : CEquipM.I.gBreakItem(TXHT, qualities);
}

/** Spares of the remembered qualities, once nothing among them is worth putting on. */
export function hasScrap(kind: BreakKind): boolean {
  const isOfUse = kind === BreakKind.Stone ? stoneWork() : canWear();
  return !isOfUse && breakable(kind, [1, ...CEquipM.I.gEquipBreakType(kind)]).length > 0;
}
