import { type Keyed, numberedSettings, rangeKeys, settingRows, table } from '#m/cfg/table';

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
  Cfg_GodActivity_Data: table().by('ID'),
  Cfg_GodAttribute_Data: numberedSettings(),
  Cfg_GodBuff_Data: table().by('BuffId'),
  Cfg_GodMail_Data: table().by('Id'),
  Cfg_GodRank_Data: table().by('Id'),
  Cfg_GodSeason_Data: table().by('Id'),
  Cfg_SYDT_Map_Data: table().by('Id'),
  Cfg_SYDT_Gate: table().by('Id'),
  Cfg_SY_ActPassCheck: table().list(),
  Cfg_SY_ActRank: table().by('Id'),
  Cfg_SY_ActTask: table().by('ActId>Id'),
  Cfg_SY_Activity: table().by('Id'),
  Cfg_SY_GuideLink_Data: table().by('Id'),
  Cfg_SY_GuideTask_Data: table().by('Id'),
  Cfg_SY_LinkTask_Data: table().by('Id'),
  Cfg_SY_PassCheckLevel: table().list(),
  Cfg_SY_PassCheckTask: table().by('Type>Id'),
  Cfg_SY_RewardGroup_Data: table().by('Id'),
  Cfg_SeasonTask_Data: table().by('Id'),
  Cfg_SectionMap_Data: table().by('Id'),
  Cfg_ShenWeiShenShou_Data: table().by('Id'),
  Cfg_ShenWei_Data: table().by('Id'),
  Cfg_ShenyuCfg_Data: settingRows(),
  Cfg_ShenyuShopCfg_Data: table().by('Id'),
  Cfg_ShenyuShopGood_Data: table().by('Id'),
  Cfg_SmallMap_Data: table().by('ID'),
  Cfg_SYExplore: numberedSettings(),
  Cfg_SYExploreBOSS: table().by('Id'),
  Cfg_SYExploreBOSSBat: table().list(),
  Cfg_SYExploreCollection: table().by('Id'),
  Cfg_SYExploreDmgRank: table().by('Id'),
  Cfg_SYExploreLv: table().list(),
  Cfg_SYExploreSoulWell: table().by('Id'),
  Cfg_SYExploreTask: table().by('Id'),
  Cfg_SYLM_Attribute: numberedSettings(),
  Cfg_SYLM_FightTogether: table().by('Id'),
  Cfg_SYLM_Monster: table().by('Id'),
};
