import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { BagInf } from '#s/m/bag/BagInf';
import { wrapItem } from '#s/m/bag/ItemData_C';
import { EquipType, ShowSrc } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { detailOf } from '#s/m/player/info/equipDetail';
import { RoleN } from '#s/m/role/RoleN';
import type { S2CGetShowInfo, S2COtherInfoEquip } from '#types/proto';
import { ChtM } from '../../ChtM';
import { ShowType } from '../../kinds';

/** The mode of the equipment popups for what somebody else wears. */
const OTHER_PLAYER = 10;

const ownerOf = ({ FightAttr }: S2CGetShowInfo) => RoleM.I.GetUser({ A: FightAttr });

function showEquipment(details: S2CGetShowInfo): void {
  const { ItemInfo, PetInfo, FightAttr, PEEffectKey, PESuitKey } = details;
  const row = ItemInfo && Config.I.Cfg_Item_Data[ItemInfo.IId];
  if (!ItemInfo || !row) {
    MsgToast.ShowWithColor('物品已变化');
  } else if (row.EquipType === EquipType.Partner) {
    BagInf.Show({ IId: row.Id, N: 1 });
  } else if (row.ObjType === FuncType.PetEquip) {
    const RoleMD = FightAttr.length ? ownerOf(details).d : undefined;
    const extras = { RoleMD, PetIId: PetInfo?.IId, PEEffectKey, PESuitKey };
    Views.InfPEq.Show(wrapItem({ ...ItemInfo, Pet2: PetInfo }), ShowSrc.Normall, extras);
  } else {
    ChtM.I.lastEquipData = details;
    RoleN.I.C2SOtherInfo(ChtM.I.lastShowUsesrId);
  }
}

const OPENERS: Partial<Record<number, (details: S2CGetShowInfo) => void>> = {
  [ShowType.pet](details) {
    if (details.PetInfo)
      Views.PetDtl.Show({ petData: details.PetInfo, petEquips: details.PetEquip, role: ownerOf(details) });
  },
  [ShowType.equipment]: showEquipment,
  [ShowType.medal]: ({ MedalId }) => Views.HnTips.Show(MedalId, true),
  [ShowType.title]: ({ SkinTitleId, SkinTitleLevel, PlayerId }) =>
    Views.TitleDtl.Show({ titleId: SkinTitleId, titleLevel: SkinTitleLevel, playerId: PlayerId }),
};

/** Opens the details of what somebody has shown in the chat. */
export class SharedThing {
  static Show(details: S2CGetShowInfo): void {
    OPENERS[details.Type]?.(details);
  }

  /** A piece of equipment, once it is known what else its owner wears. */
  static ShowWorn({ ItemInfo }: S2CGetShowInfo, gear: S2COtherInfoEquip): void {
    BagInf.Show(Object.assign(detailOf(gear), { itemdata: ItemInfo }), OTHER_PLAYER);
  }
}
