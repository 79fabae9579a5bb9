import { Config, type Keyed } from '#m/cfg/Config';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { CirclM } from '#s/m/circle/CirclM';
import type { WornSkin } from '#types/proto';
import { AppaType } from './ids';
import { appearanceOf } from './ViewedLine';

export type Appearances = Keyed<{ id: number; fv: number }>;

/** By `IsSuit`: the attribute that must name the look, and its slot. */
const OF_THE_ROLE = [
  ['Show_Role_Skin', AppaType.timSkn],
  ['Show_Role_Skin_Suit', AppaType.XanSkn],
  ['Show_kingSuit', AppaType.kingSuit],
  ['Show_KingSuit_Wing', AppaType.KingSuit_Wing],
] as const;

function slotOf({ SkinId, IsSuit }: WornSkin, d: RoleAttrs): AppaType | undefined {
  if (Config.I.Cfg_SkinTitle[SkinId]) return AppaType.title;
  const [shown, slot] = OF_THE_ROLE[IsSuit] ?? [];
  if (shown && d[shown] === SkinId) return slot;
  const circleItem = () => Config.I.GetCfgItem(CirclM.I.getLvUpCostById(SkinId, 1)?.id ?? 0);
  return appearanceOf(Config.I.Cfg_Skin_Data[SkinId]?.FuncType ?? circleItem()?.ObjType ?? 0);
}

/** The worn looks by `AppaType`; of two in one slot, the later. */
export function appearancesOf(entries: readonly WornSkin[], d: RoleAttrs): Appearances {
  const list: Appearances = {};
  for (const entry of entries) {
    const slot = slotOf(entry, d);
    if (slot !== undefined) list[slot] = { id: entry.SkinId, fv: entry.FV };
  }
  return list;
}
