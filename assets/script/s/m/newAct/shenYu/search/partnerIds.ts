import { FuncType } from '#s/m/grade/FuncType';
import type { PartnerEntry } from '#s/m/grade/partnerLists';

/** How the exploration's server names a partner: a pet by its species and its own id, any other by its row. */
export function idsOf({ func_type, partner }: PartnerEntry): { PartnerId: number; PetId: string } {
  const { IId, id, Id, Cfg_Item } = partner as PartnerEntry['partner'] & { IId?: number };
  const isPet = func_type === FuncType.Pet;
  const row = IId ?? id ?? (isPet ? undefined : Id) ?? Cfg_Item?.PetAId ?? 0;
  return { PartnerId: Number(row) || 0, PetId: isPet ? String(Id ?? '') : '' };
}
