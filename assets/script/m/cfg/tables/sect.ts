import { numberedSettings, settings, table } from '#m/cfg/table';

const parkPet = { Id: 0, PetId: 0, Type: 0, Rarity: 0, Quality: 0, IsPreview: 0 };
/** A badge's id is its place in the list. */
const symbols = table({ PicPath: '', AniId: 0 });

/** Sects, families, their wars and events. */
export const sectTables = {
  Cfg_Config_Sect_Data: settings(),
  Cfg_Family_Right_Data: table({ Desc: '', FamilyLevel: 0, Icon: 0 }).list(),
  Cfg_Sect_Pets_Data: table({ ...parkPet, GroupId: 0 }).by('Id'),
  Cfg_Sect_C_Pets_Data: table({ ...parkPet, GetPetUIEffect: 0 }).by('Id'),
  Cfg_Sect_C_Seize_Data: table(parkPet).by('Id'),
  Cfg_Sect_Animal_Rage_Data: table({ Id: 0, MonsterId: 0, MonsterX: 0, MonsterY: 0, KillPrize: '', ShowPrize: '' }).by(
    'Id',
  ),
  Cfg_AGDebuff_Data: table({ MinPassNum: 0, MaxPassNum: 0, WeakPre: 0 }).list(),
  /** `Level` is the beast's, from which the skill has this level. */
  Cfg_SectGodAnimalSkill_Data: table({ SkillId: 0, SK_Level: 0, SkillQ: 0, Level: 0 }).list(),
  Cfg_FamilyJJC_Round_Data: table({ Id: 0, Round: 0, Prize: '' }).by('Id'),
  Cfg_FamilyJJC_Rank_Data: table({ Rank: 0, PlayerPrize: '', FamilyPrize: '' }).by('Rank'),
  Cfg_Family_Buff_Data: table({ Id: 0, IncreaseId: 0, UnlockLevel: '', Name: '', Icon: 0, Quality: 0 }).by('Id'),
  Cfg_Family_Halo_Data: table({ SkillId: 0, SkillName: '', UnlockLevel: '', Quality: 0 }).by('SkillId'),
  Cfg_Family_Level_Data: table({ Level: 0, Exp: 0, MaxNum: 0, Prize: '', AttrId: 0 }).by('Level'),
  Cfg_Family_Donate_Data: table({ Id: 0, ItemId: 0, ItemNum: 0, ItemDesc: '', LimitTimesId: 0, Exp: 0, Prize: '' }).by(
    'Id',
  ),
  Cfg_Family_Symbol_Data: symbols.list(),
  Cfg_Config_Family_Data: settings({
    FamilyCreateNameL: '6',
    FamilyCreateVIP: '0',
    FamilyCreateCoin: '',
    FamilyNameCost: '',
    FamilySymbolCost: '',
    FamilyJJCTimes: '',
    FamilyJJCEndTime: '',
    FamilyWarPast: '',
    FamilyWin: '',
    FamilyLose: '',
  }),
  /** `Exp` is the prestige that reaching the level takes. */
  Cfg_SectLevel_Data: table({ Level: 0, Exp: 0, Reward: '' }).by('Level'),
  Cfg_Sect_Symbol_Data: symbols.list(),
  /** The boxes for a day's prestige. */
  Cfg_SectPrestige_Data: table({ Id: 0, Need: 0, Prize: '' }).by('Id'),
  Cfg_SectSkillCost_Data: table({ Level: 0, Cost: '' }).by('Level'),
  Cfg_Sect_Mountain_Data: table({ Id: 0, Name: '', Prize: '' }).by('Id'),
  Cfg_Sect_Seat_Data: table({ Id: 0, Addition: 0 }).by('Id'),
  Cfg_XZXS_Name_Data: table({ Id: 0, TaskName: '', TaskText: '' }).by('Id'),
  Cfg_XZXS_Condition_Data: table({
    Id: 0,
    PartnerType: 0,
    PartnerNum: 0,
    PartnerId: 0,
    Quality: 0,
    Rarity: 0,
    Desc: '',
  }).by('Id'),
  Cfg_XZXS_Fate_Data: table({ Id: 0, PartnerTypes: '', PartnerIds: '', Prize: '', Desc: '' }).by('Id'),
  Cfg_XZXS_Level_Data: table({ Level: 0, Exp: 0, GenTaskMaxQuality: 0, GenTaskTotalNum: 0 }).by('Level'),
  Cfg_Sect_Buff_Data: table({ Id: 0, Name: '', Icon: 0, Quality: 0, Tips: '' }).by('Id'),
  Cfg_Sect_C_Trap_Data: table({ ItemId: 0, AnimaID: 0, MonsterId: 0 }).list(),
  Cfg_Sect_C_Boss_Data: table({ BossId: 0 }).by('BossId'),
  Cfg_Sect_C_BossRank_Data: table({ Type: 0, From: 0, To: 0, Icon: 0, DropId: 0 }).list(),
  Cfg_SectBoss_Data: table({ Id: 0, BossId: 0, FightLook: 0 }).by('Id'),
  Cfg_SectGodAnimalRefresh_Data: table({ Id: 0, ShowFirstPrize: '', ShowPrize: '' }).by('Id'),
  Cfg_SectJob_Data: table({ Id: 0, MaxNum: 0 }).by('Id'),
  Cfg_SectMasterLevel_Data: table({ Id: 0, Sect_Min_level: 0, Skill_Inc_Id: 0 }).by('Id'),
  Cfg_SectReward_Data: table({ Id: 0, Reward: '' }).by('Id'),
  Cfg_SectSkill_Data: table({
    Id: 0,
    Name: '',
    SkillIcon: '',
    Max_Level: 0,
    Sect_level: 0,
    Desc: '',
    SkillBeginId: 0,
    SkillIncId: 0,
  }).by('Id'),
  Cfg_Sect_C_ShowDrop_Data: table({ ItemId: 0, Order: 0 }).list(),
  Cfg_Sect_ShowDrop_Data: table({ GroupId: 0, ItemId: 0, Order: 0 }).list(),
  Cfg_Sect_Event_Data: table({ Id: 0, Name: '' }).by('Id'),
  Cfg_Sect_Item_Data: table({ ItemId: 0, UseNum: 0, Integral: 0 }).list(),
  Cfg_Sect_OccupyNum_Data: table({ Id: 0, Addition: 0 }).by('Id'),
  Cfg_Config_SectWar: settings({
    ...{ SWDeclareTime: '', SWActiveTime: '', SWFightCleanCDCost: '', SWFightNearDis: 0, SWWinnerSkinId: '' },
    ...{ SWWarriorSubDsc: '', SWWarriorDsc: '', SWWarriorDscSS: '', SWWarriorDscDX: '', SWWarriorDscJJ: '' },
  }),
  Cfg_SWScorePrize: table({ Score: 0, Prize: '' }).list(),
  Cfg_SWRankPrize: table({ RankMin: 0, RankMax: 0, Prize1: 0, Prize2: 0, Prize3: 0 }).list(),
  Cfg_SectWarBuff: table({ Id: 0, Icon: 0, Quality: 0, Name: '', Tips: '' }).by('Id'),
  /** `Id` is the layer. */
  Cfg_SectWarLayer: table({
    ...{ Id: 0, Name: '', Desc: '', StartTime: '', EndTime: '', CountDown: 0, WinPrize: 0 },
    ...{ AutoPrize: '', AutoScoreTime: 0, ScoreMax: 0, WarriorMax: 0 },
  }).by('Id'),
  Cfg_SectWarMap: table({ Id: 0, Name: '', MapId: 0, Layer: 0 }).list(),
  /** `RankReward` holds the reward group of each place; the last one stands for all that follow. */
  Cfg_Config_YJFX: settings({
    ...{ TotalDistance: 0, MatchStartTime: '', ShowReward: 0, MatchCompleteRewardId: '', RankReward: '' },
    ...{ StartDurableSpeed: 0, YunGongCost: '', YunGongEachPerson: 0, YunGongGet: '' },
  }),
  /** `Pos` is in metres from the start, the speeds in percent. */
  Cfg_YJFX_Boss: table({ Id: 0, Pos: 0, BossId: 0, DownSpeed: 0, UpSpeed: 0 }).list(),
  Cfg_YJFX_ItemUse: table({ Id: 0, Name: '', Explain: '', Effect: 0 }).by('Id'),
  Cfg_YJYM_Data: numberedSettings(),
  /** By the model's id. `SuperShield` is the share of health at which a king becomes invincible, and the seconds. */
  Cfg_YJYM_Monster: table({ Id: 0, MonsterId: 0, MonsterType: 0, RewardType: 0, SuperShield: '' }).by('Id'),
};
