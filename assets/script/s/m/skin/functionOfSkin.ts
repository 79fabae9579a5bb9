import { Config } from '#m/cfg/Config';
import { ZORVAN_SKINS, ZORVAN_WEAPONS } from '#s/m/grade/lines';
import { RoleFn } from '#s/m/role/ids';
import { SkinFn } from './ids';
import { isOutfit, SKINTYPE } from './kinds';

/** The function that must be open to activate a skin. */
export function functionOfSkin({ Id, Type }: { Id: number; Type: number }): number {
  const suit = Config.I._Cfg_SkinSuitId[Id];
  if (suit && isOutfit(suit.Type)) return SkinFn.outfit;
  if (suit?.Type === SKINTYPE.HD) return SkinFn.fashion;
  return ZORVAN_SKINS.includes(Type) || ZORVAN_WEAPONS.includes(Type) ? RoleFn.companion : Type;
}
