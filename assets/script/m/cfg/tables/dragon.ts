import { type Keyed, table } from '#m/cfg/table';

/** Node 0 is the star itself. `Skills` are the star skills that the step raises, `Indexs` their places in the row. */
const starNodes = table({
  ID: 0,
  Star: 0,
  Node: 0,
  AttrId: 0,
  NodeIcon: '',
  StarCostItem: '',
  BreakCostItem: '',
  Skills: '',
  Indexs: '',
  IndexStrArr: [] as string[],
})
  .from('Cfg_SL_Star')
  .each((row) => {
    row.IndexStrArr = row.Indexs.split('|');
  });

/** The price of a wish coin by the number bought before it today. `Discount` counts in tenths. */
const wishCoins = table({ GoldType: 0, Price: 0, Times_Min: 0, Times_Max: 0, Discount: 0 }).from('Cfg_DragonBuy');

/** The dragon, its souls and its wish. Percentages and odds count in ten-thousandths. */
export const dragonTables = {
  /** `AnimId` is a skin. A level gives `LevAttrId` on top of `AttrId`. `Reborn` and `RankCostItem` admit to the grade. */
  Cfg_SL_Data: table({
    Grade: 0,
    Name: '',
    AnimId: 0,
    MaxLev: 0,
    GradePercent: 0,
    NextLevExp1: 0,
    NextLevExp2: 0,
    AttrId: 0,
    LevAttrId: 0,
    Skills: '',
    Reborn: '',
    RankCostItem: '',
  }).by('Grade'),
  Cfg_SL_Star_Data: starNodes.by('Star,Node'),
  /** The key in `Cfg_SL_Star_Data` by row id. */
  _Cfg_SL_Star_Index_Dict: starNodes.build(
    (rows): Keyed<string> => Object.fromEntries(rows.map((row) => [row.ID, `${row.Star}_${row.Node}`])),
  ),
  Cfg_SL_LevItem_Data: table({ Id: 0, Exp: 0 }).by('Id'),
  /** `MaxCount2` is how many random attributes it can have. */
  Cfg_SL_Soul_Data: table({
    Id: 0,
    SoulType: 0,
    LevelUpField: '',
    SkillId: 0,
    OutExp: 0,
    OutItemInfo: '',
    Sort: 0,
    MaxCount2: 0,
  }).by('Id'),
  /** `Exp1` to `Exp3` are the growth curves: the price of this level, empty above the curve's top. */
  Cfg_SL_Soul_LevelUp_Data: table({
    Level: 0,
    BaseAttrMulti: 0,
    SkillLevel: 0,
    AddAttr: 0,
    Exp1: 0,
    Exp2: 0,
    Exp3: 0,
  }).by('Level'),
  Cfg_SL_Soulkong: table({
    Id: 0,
    OpenDay: 0,
    SoulLev: 0,
    SoulQuality: 0,
    LimitType: 0,
    PosOdd: 0,
    SkinOdd: '',
  }).by('Id'),
  Cfg_DragonBuy: wishCoins.by('GoldType>'),
  /** The two currencies, in the order of the rows. */
  _Cfg_DragonBuy_Types: wishCoins.build((rows) => [...new Set(rows.map(({ GoldType }) => GoldType))]),
  Cfg_ActXunBaoDragon: table({ Id: 0, PrizeType: 0, MinDay: 0, MaxDay: 0, SortId: 0, ItemId: 0 }).by('Id'),
};
