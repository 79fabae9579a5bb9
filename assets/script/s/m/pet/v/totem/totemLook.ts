import { type Node, Sprite } from '#engine';
import { WHOLE } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { PetM } from '../../PetM';
import type { Totem } from '../../totem/totemRules';

const STILL_Y = 70;
const MOVING_Y = -140;

export const gearOf = (totem: Totem) => totem.UnTotemInfo?.Gear ?? 0;
export const gearRowAt = ({ TotemQuality }: Totem, gear: number) => PetM.I.gTotemGearUpCfg(`${TotemQuality}_${gear}`);

/** Undefined for a gear that has no row. */
export function gearAttrs(totem: Totem, gear: number): Attribute | undefined {
  const row = gearRowAt(totem, gear);
  return row && AttrModel.GetAttrPet(totem.Attr).mul(row.Attr / WHOLE);
}

const shown = new WeakMap<Node, string>();

/** The still picture, or from the totem's `Gear` on its animation, which runs on while nothing changes. */
export function showTotem(node: Node, totem: Totem): void {
  const moves = totem.State > 0 && gearOf(totem) >= totem.Gear;
  if (shown.get(node) === `${totem.TotemId}_${moves}`) return;
  shown.set(node, `${totem.TotemId}_${moves}`);
  const sprite = node.need('', Sprite);
  node.clearChildren();
  node.y = moves ? MOVING_Y : STILL_Y;
  sprite.enabled = !moves;
  if (moves) PetM.I.showTotemAni(totem.DAnimId, node, totem.SPAnimId);
  else setSprite(sprite, `i/m/pet/${totem.AnimId}`);
}
