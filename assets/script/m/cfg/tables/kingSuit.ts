import { settings, table } from '#m/cfg/table';

/** The king suits with their life grids and wings. Every `CostItem` is the cost of reaching its row. */
export const kingSuitTables = {
  /** `Jades` are the four items that activate the wing, joined by "|". */
  Cfg_King_Suit_Data: table({
    Id: 0,
    Name: '',
    SuitResId: 0,
    WingResId: 0,
    FeiShengId: 0,
    SuitSkillId: 0,
    Jades: '',
  }).by('Id'),
  Cfg_KingSuitConfig_D: settings({ KingWingSwitchTime: 0, KingWingLastTime: 0, KingWingStarCount: '' }),
  /** In rising order: all that `Count` worn pieces of the tier `Level` give. */
  Cfg_King_Collect_Data: table({ SuitId: 0, Level: 0, Count: 0, BaseAttr: 0 }).by('SuitId>'),
  Cfg_King_Suit_Lev_Data: table({ SuitId: 0, Level: 0, BaseAttr: 0 }).by('SuitId,Level'),
  /** `CostItem` names pieces of the tier below, `ExtraCostItem` a material. */
  Cfg_KingEquipCompose_D: table({ ItemId: 0, CostItem: '', ExtraCostItem: '' }).by('ItemId'),
  Cfg_King_Wing_Star_Data: table({ SuitId: 0, Star: 0, BaseAttr: 0, CostItem: '', LifeLev: 0 }).by('SuitId,Star'),
  Cfg_King_Life_Data: table({ SuitId: 0, Pos: 0, Name: '', BaseAttr: 0 }).by('SuitId,Pos'),
  /** `AttrPect` scales a position's set, in ten-thousandths. The cost is that of one position. */
  Cfg_King_Life_Lev_Data: table({ SuitId: 0, Level: 0, AttrPect: 0, CostItem: '' }).by('SuitId,Level'),
};
