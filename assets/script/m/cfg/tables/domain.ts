import { type Keyed, numberedSettings, rangeKeys, settingRows, table } from '#m/cfg/table';
import { randomGoods, randomShop } from './shop';

const rankPrizes = table({ Id: 0, Event: 0, Rank: '[0,0]', FuirstRewards: 0 }).from('Cfg_GodTGRankPrize');

/** The first and the last rank of a row; a last rank of 0 means the first alone. */
function ranksOf(row: { Rank: string }): [first: number, last: number] {
  const [first = 0, last = 0] = row.Rank.match(/\d+/g)?.map(Number) ?? [];
  return [first, last];
}

function lastPrizedRanks(rows: { Event: number; Rank: string }[]): Keyed<number> {
  const ranks: Keyed<number> = {};
  for (const row of rows) {
    const [first, last] = ranksOf(row);
    ranks[row.Event] = Math.max(ranks[row.Event] || first, last);
  }
  return ranks;
}

/** The divine domain. */
export const domainTables = {
  /** The map of each stage of a season. */
  Cfg_GodScene_Data: table({ Id: 0, Term: 0, Stage: 0, ResId: '', ResId2: '', Name: '' }).list(),
  Cfg_SY_Model_Data: table({ Sex: 0, ID: 0, Scale: 0 }).by('Sex'),
  /** Row id by rank type, "_" and rank. */
  Cfg_GodRankPrize_AwardId: table({ ID: 0, RankType: 0, RankMin: 0, RankMax: 0 })
    .from('Cfg_GodRankPrize')
    .build(
      (rows): Keyed<number> =>
        Object.fromEntries(
          rows.flatMap((row) => rangeKeys(row.RankType, row.RankMin, row.RankMax).map((key) => [key, row.ID])),
        ),
    ),
  Cfg_GodTGRankPrize_Data: rankPrizes.by('Id'),
  /** Row id by event, "_" and rank. */
  Cfg_GodTGRankPrize_AwardId: rankPrizes.build(
    (rows): Keyed<number> =>
      Object.fromEntries(rows.flatMap((row) => rangeKeys(row.Event, ...ranksOf(row)).map((key) => [key, row.Id]))),
  ),
  /** The last rank that wins a prize, by event. */
  _Cfg_GodTGRankPrize_MaxRank: rankPrizes.build(lastPrizedRanks),
  /** The sites of the dungeons' maps. */
  Cfg_GodActivity_Data: table({
    // The stage of the season, the kind of site, and whether people fight there.
    ID: 0,
    Belong: 0,
    AreaType: 0,
    Fight: 0,
    Radius: 0,
    // Cells: of the middle, as `[[x, y]]`, and of everybody's place. Roads: `[site, length, seconds]`.
    Coordinate: '[]',
    MaxPlayer: '[]',
    Adjoin: '[]',
    // Signs, in map pixels: `[site, x, y]`. The bosses: `[refresh, seconds until the rage, points, FbRankType]`.
    Guide: '',
    Bosses: '[]',
  }).by('ID'),
  /** What one can achieve in a dungeon, by the deed that is counted. */
  Cfg_GodActivityAch_Data: table({ Id: 0, Type: 0, CounterType: 0, Title: '', TargetCount: 0, Prize: '' }).by('Id'),
  Cfg_GodAttribute_Data: numberedSettings(),
  Cfg_GodBuff_Data: table({
    BuffId: 0,
    BuffName: '',
    BuffIcon: '',
    BuffType: 0,
    Priority: 0,
    Character: 0,
    Index: 0,
    // Its seconds, the item that gives it, and what it does.
    Round: 0,
    Itmid: 0,
    Param1: 0,
    ParamClient: '',
  }).by('BuffId'),
  Cfg_GodMail_Data: table({ Id: 0, Tpl_Title: '', Tpl_Content: '' }).by('Id'),
  Cfg_GodRank_Data: table({ Id: 0, Name: '', RankAll: 0, Prize: '' }).by('Id'),
  Cfg_GodSeason_Data: table({ Id: 0, TaskId: '[]', Prize: '' }).by('Id'),
  /** A season's titles, in words and as pictures, and the pedestal of that number in the hall of champions. */
  Cfg_SYDT_Map_Data: table({
    Id: 0,
    FirstTitle: '',
    SYBZTitle: '',
    RankTitle: '',
    UITitle: '',
    // Cells, as "column,row": of the champion, and of whoever looks at him.
    MapId: 0,
    Pos: '',
    FindPos: '',
    Dir: 0,
  }).by('Id'),
  Cfg_SYDT_Gate: table({ Id: 0, GateId: 0, GateMapId: 0, TargetMapId: 0 }).by('Id'),
  Cfg_SY_ActPassCheck: table({
    GoodsId: 0,
    Loop: 0,
    MaxLevel: 0,
    ShowItem: 0,
    ShowReward: '',
    LevelExp: 0,
    /** Of one level, as "id:count". */
    LevelPrice: '',
  }).list(),
  Cfg_SY_ActRank: table({ Id: 0, Name: '', RankAll: 0 }).by('Id'),
  Cfg_SY_ActTask: table({ Id: 0, ActId: 0, Name: '', TargetCount: 0, GroupPrize: 0, ShowCond: 0, ClientFuncId: 0 }).by(
    'ActId>Id',
  ),
  Cfg_SY_Activity: table({ Id: 0, Name: '', Type: 0, ContainerCircle: 0 }).by('Id'),
  /** The guide book: a picture and its words. */
  Cfg_SY_GuideBook_Data: table({ Id: 0, Page: 0, Img: '', Desc: '' }).by('Id'),
  Cfg_SY_GuideLink_Data: table({
    Id: 0,
    ButtonID: 0,
    NextID: 0,
    Direct: 0,
    Ren: 0,
    Force: 0,
    TipsContent: '',
    Time: 0,
    TaskId: 0,
  }).by('Id'),
  Cfg_SY_GuideTask_Data: table({
    Id: 0,
    NextID: 0,
    Direct: 0,
    Ren: 0,
    Force: 0,
    TipsContent: '',
    Time: 0,
    ShowBg: 0,
    Param: '',
    Function: 0,
    // The cell that the step points at, as "column,row" of the guide's map.
    Cell: '',
  }).by('Id'),
  Cfg_SY_LinkTask_Data: table({
    Id: 0,
    Name: '',
    Prize: '',
    TargetCount: 0,
    Param: '[]',
    ClientFuncId: 0,
    Hand: 0,
    CounterType: 0,
  }).by('Id'),
  Cfg_SY_PassCheckLevel: table({ Level: 0, Exp: 0, Prize1: '', Prize2: '', Big: 0 }).list(),
  Cfg_SY_PassCheckTask: table({
    Id: 0,
    Type: 0,
    TypeName: '',
    Name: '',
    TargetCount: 0,
    TaskLock: 0,
    Exp: 0,
    Prize: '',
    ClientFuncId: 0,
    CounterType: 0,
  }).by('Type>Id'),
  Cfg_SY_RewardGroup_Data: table({
    Id: 0,
    GroupId: 0,
    MinTimes: 0,
    MaxTimes: 0,
    MinPlay: 0,
    MaxPlay: 0,
    ShowItems: '',
  }).by('Id'),
  /** The tasks of the god positions. */
  Cfg_ShenWeiTask_Data: table({
    Id: 0,
    Name: '',
    TargetCount: 0,
    Prize: '',
    ClientFuncId: 0,
    CounterType: 0,
  }).by('Id'),
  Cfg_SeasonTask_Data: table({
    Id: 0,
    Name: '',
    TargetCount: 0,
    Prize: '',
    ClientFuncId: 0,
    CounterType: 0,
  }).by('Id'),
  Cfg_SectionMap_Data: table({
    ID: 0,
    Name: '',
    Building: 0,
    MainCity: 0,
    Horde: 0,
    Occupy: 0,
    // What can be done there, and what it costs in action points: to take it, and to pray.
    Function: '',
    AttackUse: 0,
    ExtractUse: 0,
    GodId: 0,
    Help: '',
    Offset: '',
    BeastSeal: '',
    BeastBuff: '',
    // The guards' refreshes, as `[[id, weight]]`, and the seconds of protection after a change of hands.
    MonsterId: '[]',
    ProtectTime: 0,
    // Income: the item, the seconds of a settlement, what it brings the player and the camp, and the seconds it piles up.
    AfkOut: 0,
    SettleTime: 0,
    PerQty: 0,
    HordeQty: 0,
    ValidTime: 0,
    // The percentage that a partner of this quality or better adds, and of which line.
    OutAddNum: 0,
    Quality: 0,
    Garrison: 0,
    ShowPrize: '',
    Military: 0,
  }).by('ID'),
  Cfg_ShenWeiShenShou_Data: table({ Id: 0, HPPercent: 0, Prize: 0 }).by('Id'),
  Cfg_ShenWei_Data: table({
    Id: 0,
    GodName: '',
    Icon: '',
    Prize: '',
    TaskId: '[]',
    Show: 0,
    // The highest altar for a prayer, the altars that may be held, the most action points and the seconds for one.
    AltarLevel: 0,
    AltarNum: 0,
    Strength: 0,
    RecoverTime: 0,
  }).by('Id'),
  Cfg_ShenyuCfg_Data: settingRows(),
  Cfg_ShenyuShopCfg_Data: randomShop.by('Id'),
  Cfg_ShenyuShopGood_Data: randomGoods.by('Id'),
  Cfg_SmallMap_Data: table({ ID: 0, Belong: 0, SIZE: 0, ShowLv: '' as number | string, Coordinate: '[]' }).by('ID'),
  Cfg_SYLM_Attribute: numberedSettings(),
  /** A condition for the partners that assist against a monster of the dragon vein. */
  Cfg_SYLM_FightTogether: table({
    Id: 0,
    PartnerNum: 0,
    Desc: '',
    RewardId: 0,
    // Lists of one length: the kinds that count, and the least quality of each.
    PartnerType: '[]',
    Quality: '[]',
  }).by('Id'),
  Cfg_SYLM_Monster: table({
    Id: 0,
    MonsterType: 0,
    MonsterId: 0,
    KillRewardId: 0,
    FightRewardId: 0,
    ShowDesc: 0,
    // The sets of conditions from which each reset draws one, as "1,2|3".
    Together: '',
  }).by('Id'),
};
