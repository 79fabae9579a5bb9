import { settings, table } from '#m/cfg/table';
import { gradedSkins, gradeSteps } from './companion';

/** The spirit companions, their skills and their weapons. */
export const ghostTables = {
  /** `Unlock` is "companion:level": what `PrevZVId` must reach first. `Devour` is its pill. */
  Cfg_Zorvan_Data: table({ Id: 0, Name: '', SkinId: 0, Devour: 0, AttrId: 0, PrevZVId: 0, Unlock: '' }).by('Id'),
  Cfg_ZVConfig: settings({
    ZVLevelUpItemSource: '',
    ZVLevelItemPerExp: 0,
    // The power of the boss area.
    ZVPowerMax: 0,
    FightCostPower: 0,
    BuyPowerCostItemId: 0,
    BuyPowerCostNum: 0,
    PowerPillInc: 0,
  }),
  Cfg_ZV_HuanShen: gradeSteps.by('SkinId>GCGrade>'),
  Cfg_ZV_Peizhi: gradedSkins.by('SkinId'),
  /** `ZVId` is the weapon here, and `CostItem` the cost of reaching the level. */
  Cfg_ZV_LW_Level_Data: table({ Id: 0, ZVId: 0, Level: 0, AttrId: 0, CostItem: '' }).by('Id'),
  /** The weapon of companion `ZVId`, from its level `NeedLevel` on. */
  Cfg_Zorvan_LW_Data: table({ Id: 0, ZVId: 0, SkinId: 0, NeedLevel: 0 }).by('Id'),
  /** `Exp` reaches the level; each use on the way takes `ItemNum` of `ItemId`. */
  Cfg_Zorvan_Level_Data: table({ Id: 0, ZVld: 0, Level: 0, AttrId: 0, Exp: 0, ItemId: 0, ItemNum: 0, DevourMax: 0 }).by(
    'Id',
  ),
  /** `IsSelf` is 1 for the companion's own skills, 2 for its weapon's. `Unlock` is the companion's level; 0 asks for the weapon. */
  Cfg_Zorvan_Skill_Data: table({
    Id: 0,
    ObjId: 0,
    Name: '',
    IsSelf: 0,
    SkillId: 0,
    RoleSkillId: 0,
    MaxLevel: 0,
    Unlock: 0,
    UnlockItem: 0,
    UnlockItemNum: 0,
    ItemId: 0,
    ItemNum: 0,
    ItemNumInc: 0,
    AttrBase: 0,
    AttrLevel: 0,
  }).by('Id'),
};
