import type { Node } from '#engine';
import type { Keyed } from '#m/cfg/Config';
import { FuncType } from '../../FuncType';
import { GradUI } from '../../GradUI';

const HOVERING = { scale: 1.3, lift: 125 };

/** The looks that are too small for a dais as they are drawn, or are drawn round their middle and would sink into it. */
const STANCES: Keyed<{ scale: number; lift: number }> = {
  [FuncType.Horse]: { scale: 1.55, lift: 0 },
  [FuncType.WarriorPet]: { scale: 1.3, lift: 0 },
  [FuncType.Wing]: { scale: 1.8, lift: -40 },
  [FuncType.Weapon]: HOVERING,
  [FuncType.Precious]: HOVERING,
  [FuncType.FaQi]: HOVERING,
};

/** Puts the look of a function type on a dais, whose middle is the holder. */
export function standLook(holder: Node, type: number, animId: number | string, offsetY = 0): void {
  const { scale = 1, lift = 0 } = STANCES[type] ?? {};
  holder.scale = scale;
  GradUI.getAvatar(holder, type, animId, { offsetY: offsetY + lift });
}
