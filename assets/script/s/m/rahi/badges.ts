import { Config, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { FuncType } from '#s/m/grade/FuncType';
import type { Badge } from '#s/m/redDot/RedLgc';
import { RId } from '#s/m/redDot/RId';
import { HSM } from './huanshou/HSM';
import { HSLine, PlateWork, RahiBadge, RahiFn } from './ids';
import { RahiM } from './RahiM';

export function rahiBadges(): Badge[] {
  const rule =
    (opensWith: number, ...events: string[]) =>
    (id: number, parent: number, holds: () => boolean): Badge => {
      const on = [...events, EId.On_Bag_Item_Change, EId.On_Role_LevelUp];
      return { id, parent, on, when: () => OpenLmtM.isOpen(opensWith) && holds() };
    };
  const alien = rule(FuncType.YIShow, EId.On_Rahi_Data);
  const illusion = rule(RahiFn.illusion, EId.On_HSData, RoleM.I.getAttrEId('Show_HS'));
  const eggs = rule(RahiFn.eggs, EId.On_HSData);
  const codex = rule(RahiFn.codex, EId.On_TuJianList, EId.On_HSPhotoBookActive, EId.On_PhotoBookStar);
  const anyPlate = (work: PlateWork) => () => rowsOf(Config.I.Cfg_MP).some(({ Id }) => RahiM.I.hasWork(Id, work));
  return [
    alien(RId.Rahi_Tab, RId.Rahi, () =>
      rowsOf(Config.I.Cfg_Alien).some(({ Id }) => RahiM.I.rActive(Id) || RahiM.I.rLvUp(Id)),
    ),
    { id: RId.Rahi_MP_Tab, parent: RId.Rahi },
    alien(RId.Rahi_Tab2_Suit, RId.Rahi_MP_Tab, anyPlate(PlateWork.suit)),
    alien(RId.Rahi_Tab2_Sth, RId.Rahi_MP_Tab, anyPlate(PlateWork.strengthen)),
    alien(RId.Rahi_Tab2_Star, RId.Rahi_MP_Tab, anyPlate(PlateWork.star)),
    // Only the attached beast asks for attention: the others give nothing.
    { id: RId.HS_MainPan_Tab, parent: RId.Rahi },
    illusion(RahiBadge.HS_Level_Tab, RId.HS_MainPan_Tab, () => HSM.I.canLevel(HSM.I.attached)),
    illusion(RId.HS_JH_Tab, RId.HS_MainPan_Tab, () => HSM.I.canEvolve(HSM.I.attached, HSLine.evolution)),
    illusion(RId.HS_CJH_Tab, RId.HS_MainPan_Tab, () => HSM.I.canEvolve(HSM.I.attached, HSLine.superEvolution)),
    eggs(RId.HS_EGGSub_Tab, RId.Rahi, () => HSM.I.canHatch()),
    codex(RId.HS_TuJian_Tab, RId.Rahi, () => HSM.I.gHSPhotoBook().some(({ Id }) => HSM.I.canRaiseEntry(Id))),
  ];
}
