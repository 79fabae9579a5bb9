/** The own partners, and the server's records of partners, as heads. */
import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { gtSkId } from '#m/uts/pictures';
import { FairyM } from '#s/m/fairy/FairyM';
import { FuncType } from '#s/m/grade/FuncType';
import { skinList } from '#s/m/grade/gradeSkins';
import { PLAIN_WAR_GOD } from '#s/m/grade/partnerLists';
import { PetM } from '#s/m/pet/PetM';
import { Msg, type XZXSPartner } from '#types/proto';
import { PartnerKind } from '../ids';
import { PtrHead } from './PtrHead';

const PORTRAIT = 2;
/** The items that show the two fairy boys whom no item unlocks. */
const PLAIN_BOYS: Record<number, number | undefined> = { 1117101: 5_014_201, 1118101: 5_014_202 };

function petLook(species: number, type: number): Partial<PtrHead> {
  const { Name = '', Rarity = 0 } = Config.I.GetPetInfoById(species) ?? {};
  return { Name, Rarity, Type: type, AnimId: PetM.I.getAnimByRarity(species, type, PORTRAIT) ?? 0 };
}

function fairyLook(id: number): Partial<PtrHead> {
  const { Name = '', Quality = 0, Rarity = 0, AnimId = 0 } = Config.I.GetPetAInfoById(id) ?? {};
  return { Name, Quality, Rarity, AnimId };
}

/** A war god or a fairy boy is shown by the picture of the item that unlocks him. */
function skinLook(id: number): Partial<PtrHead> {
  if (id === PLAIN_WAR_GOD.id)
    return { Name: PLAIN_WAR_GOD.name, Quality: PLAIN_WAR_GOD.quality, AnimId: PLAIN_WAR_GOD.item };
  const skin = Config.I.Cfg_Skin_Data[id];
  const kid = Config.I.Cfg_Partner_Data[skin?.BelongToId ?? 0];
  const item = Config.I.GetCfgItem(skin?.UnlockItem || PLAIN_BOYS[id] || kid?.UnlockItem || id);
  const picture = gtSkId(item?.PicID ?? '');
  return {
    Name: skin?.Name ?? '',
    Quality: item?.Quality ?? 0,
    AnimId: Number(picture) || PLAIN_BOYS[id] || 0,
    AnimStr: picture && `i/m/bag/itIcon/${picture}`,
  };
}

function owned(sysType: PartnerKind, id: number, fields: Partial<PtrHead>): PtrHead {
  const { UserId, ShowAreaId, WorldName, Nick } = RoleM.I.d;
  const owner = { OwnId: UserId, OwnAreaId: ShowAreaId, World: WorldName, OwnName: Nick };
  return new PtrHead({ sysType, Id: `${id}`, IId: `${id}`, ...owner, ...fields });
}

const bestFirst = (heads: PtrHead[]) => heads.sort((a, b) => b.Quality - a.Quality);
const skins = (kind: PartnerKind, type: number) =>
  bestFirst(skinList(type, { force: true }).flatMap(({ id, act }) => (act ? owned(kind, id, skinLook(id)) : [])));

/** The plain one comes with the function, and is not among the owned skins. */
function warGods(): PtrHead[] {
  const { id } = PLAIN_WAR_GOD;
  const others = skins(PartnerKind.warGod, FuncType.Warrior).filter(({ IId }) => IId !== `${id}`);
  return RoleM.I.d.Show_WarriorId ? [...others, owned(PartnerKind.warGod, id, skinLook(id))] : others;
}

const POOLS: Record<number, (() => PtrHead[]) | undefined> = {
  [PartnerKind.pet]: () =>
    PetM.I.sort([...PetM.I.petLis])
      .filter(({ IId }) => Config.I.GetPetInfoById(IId))
      .map(({ Id, IId, Q, R, L, PetType }) =>
        owned(PartnerKind.pet, IId, { ...petLook(IId, PetType), Id, Quality: Q, Reborn: R, Level: L }),
      ),
  [PartnerKind.fairy]: () =>
    bestFirst(
      FairyM.I.getActPets().flatMap(({ Get_Item, Cfg_Item: { PetAId } }) =>
        Get_Item ? owned(PartnerKind.fairy, PetAId, { ...fairyLook(PetAId), Star: Get_Item.S }) : [],
      ),
    ),
  [PartnerKind.warGod]: warGods,
  [PartnerKind.fairyBoy]: () =>
    OpenLmtM.isOpen(FuncType.FairyBoy) ? skins(PartnerKind.fairyBoy, FuncType.FairyBoy) : [],
};

export const ownHeads = (kind: number) => POOLS[kind]?.() ?? [];

export function headOf({
  PType,
  Id,
  IdStr,
  Quality,
  Rarity,
  PetType,
  UserId,
  AreaId,
  Nick,
  World,
}: XZXSPartner): PtrHead {
  const look =
    PType === PartnerKind.pet ? petLook(Id, PetType) : PType === PartnerKind.fairy ? fairyLook(Id) : skinLook(Id);
  const owner = { OwnId: UserId, OwnAreaId: AreaId, OwnName: Nick, World };
  return new PtrHead({ sysType: PType, Id: IdStr, IId: `${Id}`, Quality, Rarity, Type: PetType, ...owner, ...look });
}

export const recordOf = ({ sysType, Id, IId, Quality, Rarity, Type, OwnId, OwnAreaId, OwnName, World }: PtrHead) =>
  new Msg.XZXSPartner({
    PType: sysType,
    Id: Number(IId),
    IdStr: Id,
    Quality,
    Rarity,
    PetType: Type,
    UserId: OwnId,
    AreaId: OwnAreaId,
    Nick: OwnName,
    World,
  });
