import { settings, table } from '#m/cfg/table';

/** The mecha's suits, cores and soldier souls. Every cost is that of reaching its row; ratios count in ten-thousandths. */
export const yanJiaTables = {
  Cfg_Config_YanJia: settings({
    DefaultSkin: '',
    ItemSource: '',
    /** The set that each level of the suit skill adds. */
    SuitSkillAttr: 0,
    /** The soldier-soul skill: "skill level:soul level" for each of its levels, and the set that each level adds. */
    SoldierSoulSkillId: 0,
    SoldierSoulSkillUp: '',
    SoldierSoulSkillAttr: 0,
  }),
  Cfg_YanJia_Lev_Data: table({ Level: 0, AttrPerct: 0 }).by('Level'),
  /** Its quality is also the id of the mecha that it forms. */
  Cfg_YanJiaSuit_Data: table({ Id: 0, Typ: 0, Name: '', Quality: 0, SuitItemId: '', SuitAttr: 0 }).by('Typ'),
  Cfg_YanJiaSuit_Lev_Data: table({ Typ: 0, Level: 0, AttrPerct: 0, CostItem: '' }).by('Typ,Level'),
  Cfg_YanJiaSuit_Forge_Data: table({ ItemId: 0, CostItem: '', CostMoney: '' }).by('ItemId'),
  Cfg_YanJiaCore_Data: table({ Id: 0, Name: '', Quality: 0, AnimId: 0, UnLockItem: 0, BaseAttr: 0, SkillName: '' }).by(
    'Id',
  ),
  Cfg_YanJiaCore_Leve_Data: table({ Id: 0, Level: 0, AttrPerct: 0, CostItem: '' }).by('Id,Level'),
  /** `AttrPect` is "kind:ratio|kind:ratio"; see `CoreBoost`. */
  Cfg_YanJiaCore_Star_Data: table({ Id: 0, Star: 0, AttrPect: '', SuitSkillLev: 0, CostItem: '' }).by('Id,Star'),
  Cfg_YanJia_SoldierSoul_Data: table({ Id: 0, Lev: 0, Name: '', ItemId: 0, ItemCount: 0, BaseAttr: 0 }).list(),
  Cfg_YanJia_jineng: table({ Id: 0, SkillType: 0 }).by('Id'),
};
