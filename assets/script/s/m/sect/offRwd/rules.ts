/** Whether partners meet a task's conditions and fate. The server judges by the same rules. */
import type { Row } from '#m/cfg/Config';
import type { XZXSPartner } from '#types/proto';

export type Partner = Pick<XZXSPartner, 'PType' | 'Id' | 'Quality' | 'Rarity'>;
export type Wish = Pick<Row<'Cfg_XZXS_Condition_Data'>, 'PartnerType' | 'PartnerId' | 'Quality' | 'Rarity'>;
type Fate = Pick<Row<'Cfg_XZXS_Fate_Data'>, 'PartnerTypes' | 'PartnerIds'>;

export const wishFor = (PartnerType: number, PartnerId = 0, Quality = 0, Rarity = 0): Wish => ({
  PartnerType,
  PartnerId,
  Quality,
  Rarity,
});

export const fits = ({ PType, Id, Quality, Rarity }: Partner, wish: Wish) =>
  PType === wish.PartnerType &&
  (!wish.PartnerId || Id === wish.PartnerId) &&
  Quality >= wish.Quality &&
  Rarity >= wish.Rarity;

export const meets = (partners: readonly Partner[], condition: Wish & { PartnerNum: number }) =>
  partners.filter((partner) => fits(partner, condition)).length >= condition.PartnerNum;

export function wishesOf(fate: Fate | undefined): Wish[] {
  const ids = fate?.PartnerIds.split('|') ?? [];
  return fate?.PartnerTypes.split('|').map((kind, at) => wishFor(Number(kind), Number(ids[at] ?? 0))) ?? [];
}

/** One partner may answer several entries. */
export const fateHolds = (partners: readonly Partner[], fate: Fate | undefined) =>
  fate !== undefined && wishesOf(fate).every((wish) => partners.some((partner) => fits(partner, wish)));

/** Whoever owns them. */
export const isAlike = (a: XZXSPartner, b: XZXSPartner) => a.PType === b.PType && a.Id === b.Id && a.IdStr === b.IdStr;
export const isSamePartner = (a: XZXSPartner, b: XZXSPartner) =>
  isAlike(a, b) && a.UserId === b.UserId && a.AreaId === b.AreaId;
