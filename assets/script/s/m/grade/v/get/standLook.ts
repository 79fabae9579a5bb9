import type { Node } from '#engine';
import type { Keyed } from '#m/cfg/Config';
import { FuncType } from '../../FuncType';
import { GradUI } from '../../GradUI';

const HOVERING = { scale: 1.3, lift: 125 };

/** The looks that are too small for a dais as they are drawn, or are drawn round their middle and would sink into it. */
const STANCES: Keyed<{ scale: number; lift: number; y?: number }> = {
  // A war treasure takes no lift: its actor comes with a height of its own.
  [FuncType.MarsBaby]: { scale: 2.2, lift: 0, y: 18 },
  [FuncType.Horse]: { scale: 1.55, lift: 0 },
  [FuncType.Warrior]: { scale: 1.25, lift: 0 },
  [FuncType.WarriorPet]: { scale: 1.3, lift: 0 },
  [FuncType.Wing]: { scale: 1.8, lift: -40 },
  [FuncType.Weapon]: HOVERING,
  [FuncType.Precious]: HOVERING,
  [FuncType.FaQi]: HOVERING,
};

/** A class has no figure of its own, and shows the partner whom it raises. */
const SHOWN_AS: Keyed<FuncType> = { [FuncType.GodClass]: FuncType.Warrior, [FuncType.FairyClass]: FuncType.Fairy };

/** Puts the look of a function type on a dais, whose middle is the holder. */
export function standLook(holder: Node, line: number, animId: number | string, offsetY = 0): void {
  const type = SHOWN_AS[line] ?? line;
  const { scale = 1, lift = 0, y } = STANCES[type] ?? {};
  holder.scale = scale;
  GradUI.getAvatar(holder, type, animId, { offsetY: offsetY + lift });
  if (y !== undefined) holder.children[0].y = y;
}
