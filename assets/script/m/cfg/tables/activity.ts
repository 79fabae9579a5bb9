import { settings, table } from '#m/cfg/table';

/** An offer that only one app on one channel makes. */
const channelOffers = table({ ActId: 0, App_id: 0, Channel_id: 0 });

/** Activities, draws and paid offers. */
export const activityTables = {
  Cfg_ActRewardGroup: table({ GroupId: 0, MinDay: 0, MaxDay: 0, MinLevel: 0, MaxLevel: 0, Items: '' }).by('GroupId>'),
  Cfg_MpFocus_Data: channelOffers.list(),
  Cfg_YiJianFanKui_Data: channelOffers.list(),
  Cfg_BindPhone_Data: channelOffers.list(),
  Cfg_SeekingDragonPos_Data: table({ Id: 0, X: 0, Y: 0, FX: 0 }).by('Id'),
  Cfg_SeekingDragonEvent_Data: table({
    Id: 0,
    EventType: 0,
    ModelType: 0,
    Model: '',
    AniType: 0,
    ModelScale: 0,
    ModelPos: '',
    ...{ Name: '', Desc: '', Prize: '', Minutes: 0 },
  }).by('Id'),
  Cfg_SeekingDragonPrize_Data: table({ Id: 0, Floor: 0, Prize: '' }).list(),
  Cfg_1RMBPet: table({ ActId: 0, PetId: 0, LimitAmount: 0 }).by('ActId>PetId'),
  Cfg_ActCfg: settings({
    ActBubbleDelay: 0,
    ActBubDuration: 0,
    ActBubbleTipsLab: '',
    AddTimesRecharge2: 0,
    DragonHotItems: '',
    WishActShowEndTipTime: 0,
    YqylTodayShareLimitNum: 0,
    HelpXunBaoNeedHelpNum: 0,
    HelpXunBaoBigPrizeItemId: 0,
    HelpXunBaoDayMaxDrawNum: 0,
    HelpXunBaoBigPrizeAddNum: 0,
    OpnAct_Title: 0,
    SevDay_BigGift: 0,
    ActTheme3NewVersionSwitch: 0,
    ActTheme3DiscountTimes: 0,
  }),
  Cfg_Activity_Data: table({
    Id: 0,
    ActType: 0,
    Name: '',
    ContainerId: 0,
    OnceCircle: 0,
    PosCircle: 0,
    BackType: 0,
    FuncId1: '',
  }).by('Id'),
  Cfg_WinAct_Data: table({ WinId: 0, ActivityId: 0, IsFuncCls: 0, Image: '', Mark: '', Title: '', TitleImg: '' }).by(
    'WinId>',
  ),
  Cfg_ActBanner_Data: table({
    ...{ Id: 0, FuncId: 0, Value: 0, Sort: 0 },
    ...{ BgPic: '', DesPic: '', IconPic: '', BgPic1: '', DesPic1: '', IconPic1: '' },
  }).list(),
  Cfg_ActExtraDrop: table({ Id: 0, DropId: '', TargetProp: '', AddDesc: '' }).by('Id'),
  Cfg_ExtraDrop: table({ Id: 0, IsUse: 0, AnimId: '', FuncId: 0, Name: '' }).by('Id'),
  Cfg_ActFirstRecharge2: table({ Day: 0, ItemId: 0, ItemNum: 0 }).list(),
  Cfg_ActFirstRechargeCfg: settings(),
  /**
   * The gift that a bought pack earns, and its card. `Cartoon` lists "function:id:animation". A tier of an investment
   * costs `CostNum` in place of `Price` yuan, and `DayItems` lists what its days pay, joined by ";".
   */
  Cfg_ActGiftNew: table({
    ...{ ActId: 0, Id: 0, ItemStr: '', Des: '', BgImg: '', DesImg: '', Cartoon: '' },
    ...{ CostNum: 0, Price: 0, DayItems: '' },
  }).by('ActId>Id'),
  Cfg_ActInvest_Data: table({
    ...{ Id: 0, NeedVipLevel: 0, UseYuan: 0, NeedItemId: 0, NeedItemNum: 0 },
    ...{ Times: 0, RebateItems: '' },
  }).by('Id'),
  Cfg_ActMore_Data: table({ Id: 0, Pos: 0, PosCircle: 0 }).by('Id'),
  Cfg_ActRankPrize_Data: table({
    ...{ Id: 0, ActId: 0, RankMax: 0, RankLimit: 0, AssistsLimit: 0, PrizeTitle: '' },
    ...{ BasePrize: '', AddPrize: '', GroupPrize: 0, GroupPrize2: 0 },
  }).by('Id'),
  /** `Param` is the category and `Type` the kind of a rush; `ScoreItems` lists "item:score". */
  Cfg_ActRank_Data: table({
    ...{ Id: 0, RankAll: 0, RankCond: 0, RankType: 0, FuncId: 0, Tag: 0 },
    ...{ Param: 0, Type: 0, ScoreItems: '', NextName: '', BubbleStep: 0 },
  }).by('Id'),
  Cfg_ActReachReward: table({ ActId: 0, Id: 0, Type: 0, Score: 0, Items: '', GroupPrize: 0 }).by('ActId>'),
  Cfg_ActTurntab: table({ Id: 0, UnitPriceOfTurntable: '', ActTurnTabGearAdd: 0 }).by('Id'),
  Cfg_ActTurntabItem: table({ Id: 0, ActId: 0, SortId: 0, ItemId: 0, ItemNum: 0, Odd: 0 }).list(),
  /** A gift ranking: `ActId` is its board of receivers, `SendActId` that of senders. */
  Cfg_ActGiveTheme: table({
    ...{ ActId: 0, SendActId: 0, ThemeItemID: 0, HelpDesc: '', HelpLogD: '' },
    ...{ MHelpSlider: '', BannerIcon: '', PriceBanner: '', PriceTti: '' },
  }).list(),
  Cfg_ChoosePrizeGroup: table({ Id: 0, Items: '' }).by('Id'),
  Cfg_Config_HDCard_Data: settings({
    ...{ WeekCardPrize: '', WeekCardDayCoinPrize: 0, LifeCardCoinPrize: 0, LifeCardDayCoinPrize: 0, LifeCardSKinId: 0 },
    ...{ MonthCardCoinPrize: 0, MonthCardCoinPrize2: 0, MonthCardDayCoinPrize: 0 },
  }),
  /** One without a `CostItemId` is the goods of `Cfg_ChargeMall_D` that has its id. `Worth` is in per cent of the price. */
  Cfg_PushGift_Data: table({ Id: 0, Name: '', Desc: '', ItemStr: '', CostItemId: 0, CostItemNum: 0, Worth: 0 }).by(
    'Id',
  ),
  Cfg_DailySign: table({ Group: 0, Id: 0, Prize: '' }).by('Group>Id'),
  /** `Id` is the day. */
  Cfg_FirstRechargeInvest: table({ Id: 0, Prize: '' }).by('Id'),
  Cfg_Flop_BuyTimes: table({ ActId: 0, CostItem: '' }).by('ActId'),
  Cfg_Flop_Floor: table({ ActId: 0, Floor: 0, Rewards: '', CostItem: '' }).by('ActId>Floor'),
  /** A question of the questionnaire; its `Options` are joined by "|". */
  Cfg_Investigation: table({ Type: 0, Id: 0, Title: '', Options: '' }).by('Type>'),
  Cfg_PuTianTongQing: table({
    ...{ ActId: 0, Type: 0, Day: 0, MinDay: 0, MaxDay: 0 },
    ...{ Items: '', RepairItem: '', BrPath: '' },
  }).by('ActId>Type>'),
  Cfg_QQRedPkg: table({ Id: 0, NeedRMB: 0, RedPkgRMB: 0, MinGetRMB: 0, Multiple: 0, GoodsId: 0 }).by('Id'),
  Cfg_TotalSignPrize: table({ Group: 0, Id: 0, SignTimes: 0, Prize: '' }).by('Group>Id'),
  Cfg_ZhuShen_SSBoss_Data: table({
    ...{ ActId: 0, RewardId: 0, RefreshId: 0, LimitId: 0 },
    ...{ NoFightTimes: 0, BossHpTimes: 0, RankId: '' },
  }).by('ActId'),
  /** The suit that an activity's tasks collect. `ItemID` lists its pieces, `AId` is its figure. */
  Cfg_ActGodSuit: table({ Id: 0, ItemID: '', AId: 0, ShowType: 0, BgSpr: '', RolePosY: 0 }).by('Id'),
  /** The slots of the recharge turntable. */
  Cfg_ActReTurntabItem_Data: table({ Id: 0, ItemId: 0, ItemNum: 0, Odd: 0, OddClient: '' }).by('Id'),
  /** `MoneyPoint` is in wealth points here, and in yuan for one point in the next. */
  Cfg_ActReTurntabRewad_Data: table({ Id: 0, ActId: 0, MoneyPoint: 0, Prize: '' }).by('Id'),
  Cfg_ActReTurntab_Data: table({ ActId: 0, MoneyPoint: 0, MoneyCount: 0 }).by('ActId'),
  Cfg_ActTabPage: table({ Id: 0, BrPath: '', Desc: '', Desc1: '', Desc2: '' }).by('Id'),
  /** How a hunt's prize is won. Of type 4 it is a share of the pool, `PrizeParam` per cent; 1 and 3 are on no wheel. */
  Cfg_ActXianYuDuoBao: table({ ActId: 0, Id: 0, PrizeType: 0, PrizeParam: 0 }).by('ActId>Id'),
  Cfg_ActXunBao: table({
    ...{ Id: 0, Name: '', OneTimeItemId: 0, GoldType: 0, GoodsPrice: 0, MaxKeepFree: 0, BuyTimes: 0, MaxAmount: 0 },
    ...{ ExChFunId: 0, ExChRedId: 0, ShowTagType: 0, OncePercent: 0, ExchangeDesc: '' },
    ...{ Template: 0, TitleImg: '', BtnName: '' },
  }).by('Id'),
  /** `WishItemShow` is "kind:object", `FuncId` picks the picture of the kind. */
  Cfg_ActXunBaoWish: table({
    ...{ ActId: 0, Id: 0, ItemId: 0, ItemNum: 0, FuncId: 0, WishItemShow: '' },
    ...{ Sort: 0, OddClient: '', MinDay: 0, MaxDay: 0 },
  }).by('ActId>'),
  /** `FunId` is the hunt. With a `Limit` it can be had so often in a round. */
  Cfg_ActXunExchange: table({ ActId: 0, FunId: 0, Id: 0, ItemId: 0, ItemNum: 0, Score: 0, Limit: 0 }).by('ActId>'),
  /** A bag costs `CostItems`, or with `BuyType` 2 the goods `GoodsId`. Its drops are "item:count:weight". */
  Cfg_FuDai: table({
    ...{ ActId: 0, Id: 0, Types: 0, Name: '', Pic: '', BuyType: 0, CostItems: '', GoodsId: 0 },
    ...{ DayLimit: 0, LifeLimit: 0, RewardItems: '', ShowDropItems: '' },
  }).by('ActId>'),
  /** The drops are "item:count:percent". */
  Cfg_Night: table({
    ...{ ActId: 0, Id: 0, CostItems: '', Showpics: '', LittleName: '' },
    ...{ FixedItems: '', ShowDropItems: '', Showeffect: '' },
  }).by('ActId>Id'),
  /** The cells of the dice board. An imprint is collected for the layer, every other item is given. */
  Cfg_PlayDice_Item: table({ ActId: 0, Id: 0, ItemId: 0, ItemNum: 0, IsImprint: 0 }).by('ActId>'),
  Cfg_PlayDice_Reward: table({ ActId: 0, Layer: 0, Reward: '' }).by('ActId>Layer'),
  /** `Multiple` is in hundredths of a percent of the gear's `Basic`. */
  Cfg_RebateTurntab_Data: table({ ActId: 0, Gear: 0, Multiple: 0, ShowPos: 0, Odd: 0, OddClient: '' }).list(),
  Cfg_RechargeGear_Data: table({ ActId: 0, Gear: 0, Amount: 0, Basic: 0, ItemId: 0 }).list(),
  /** The floors from `Min` to `Max`: what one opening costs, and the grand prizes. */
  Cfg_Ruins_Floor_Data: table({ ActId: 0, Min: 0, Max: 0, Item: '', Rewards: '' }).list(),
  Cfg_Ruins_Grid_Data: table({ Id: 0, Item: '' }).by('Id'),
  Cfg_Ruins_Odd_Data: table({ Id: 0, ActId: 0, ItemId: 0, ItemNum: 0, Odd: 0, OddClient: '' }).by('Id'),
  /** A turn of the lucky turntable for each `Amount` of yuan that is reached. */
  Cfg_TRGear_Data: table({ ActId: 0, Gear: 0, Amount: 0 }).list(),
  Cfg_TRRT_Data: table({ Id: 0, Odd: 0, OddClient: '' }).list(),
  Cfg_XunBao_ZhuShen: table({ ActId: 0, OncePercent: 0 }).by('ActId'),
  /** `AniRes` is "1:skeleton" of the big demon, or "2:figure" of the small ones. */
  Cfg_XunBao_ZhuShenStage: table({
    ...{ ActId: 0, Stage: 0, AniRes: '', OffsetY: 0, FndBtnName: '', Res: '' },
    ...{ OneTimeItemId: 0, GoldType: 0, GoodsPrice: 0, TenTimeDiscount: 0, FiftyTimeDiscount: 0 },
    ...{ EnableTen: 0, EnableFifty: 0, Items: '', ClientFuncId: 0, ExchangeDesc: '', ClientDrawViewType: 0 },
  }).by('ActId>Stage'),
  Cfg_ZhuShen_Items: table({
    ...{ ActId: 0, Stage: 0, Id: 0, ItemId: 0, ItemNum: 0, PrizeType: 0, PrizeParam: 0 },
    ...{ SortId: 0, Sort: 0, Alias: '', Odd: 0, OddClient: '' },
  }).by('ActId>Stage>'),
  /** `GoodsId` unlocks the paid prizes for a season of `SessionInternal` days. Up to `BuyMax` a level costs `LevelPrice`. */
  Cfg_ActPassCheck: table({ ActId: 0, GoodsId: 0, SessionInternal: 0, BuyMax: 0, LevelPrice: '', BoxExp: 0 }).by(
    'ActId',
  ),
  /** `Exp` leads to the level. The last one repeats. */
  Cfg_ActPassCheckLevel_Data: table({
    ...{ ActId: 0, Group: 0, Level: 0, Exp: 0, Prize1: '', Prize2: '', ShowBigPrize: 0 },
  }).by('ActId>Group>Level'),
  Cfg_ActShop_Data: table({
    Id: 0,
    ActId: 0,
    Sort: 0,
    Price: 0,
    Name: '',
    ItemStr: '',
    CostItemId: 0,
    CostItemNum: 0,
    DisCount: 0,
    Spike: 0,
    LimConDes: '',
    LimitTimeID: 0,
    LimConID: 0,
    ReturnDay: 0,
    Params: '',
  }).by('Id'),
  /** The eggs of an activity, and what a blow costs. */
  Cfg_ActTheme2: table({ ActId: 0, Type: 0, ItemCost: '', LuckTips: '' }).list(),
  Cfg_ActTheme2Lucky: table({ ActId: 0, Type: 0, LuckyMin: 0 }).list(),
  /** `PrizeType` 1 is a big prize, 0 any other. */
  Cfg_ActTheme2Reward: table({
    ...{ ActId: 0, Type: 0, PrizeType: 0, ItemId: 0, ItemNum: 0, OddClient: '', Sort: 0 },
  }).list(),
  /** The prices are in yuan; `TaskPoint` are the points that finish a task at once. */
  Cfg_ActTheme3Cfg: table({
    ...{ ActId: 0, UnlockCost: 0, DiscounUnlockCost: 0, UnlockGoodsId: 0, DiscountUnlockGoodsId: 0 },
    /** The item that the points are. */
    ...{ TaskPoint: 0, PointItem: 0 },
  }).by('ActId'),
  /** `MinDay` and `MaxDay` are days of the activity. */
  Cfg_ActWishTree: table({ Id: 0, ActId: 0, Type: 0, ItemId: 0, ItemNum: 0, MinDay: 0, MaxDay: 0 }).by('ActId>Id'),
  /** A bid adds `AddPrice` to the last; `OnePrice` takes the goods at once. */
  Cfg_Auction_Item: table({
    ...{ Id: 0, AucId: 0, ItemID: 0, ItemNum: 0, CostItemId: 0, StartPrice: 0, AddPrice: 0, OnePrice: 0 },
  }).by('Id'),
  /** The days away and the level from which to which a greeting holds. "{0}" in it is the name, "{1}" the days. */
  Cfg_BackMeetGift: table({
    ...{ ActId: 0, MinDay: 0, MaxDay: 0, MinLevel: 0, MaxLevel: 0, Words: '', Items: '' },
  }).list(),
  Cfg_BackRebate: table({ ActId: 0, Id: 0, Recharge: 0, Level: 0 }).by('ActId>Id'),
  /** The two camps of a vote. A figure is "line:picture:figure", with a scale in percent if it has one. */
  Cfg_CampItem_Data: table({
    ...{ ActId: 0, AName: '', BName: '', MsgId: 0, ItemId: 0, Model: '', AniFlip: '', RewardDsc: '' },
    ...{ AWin: '', AFail: '', BWin: '', BFail: '' },
    ...{ AModel: '', BModel: '', ABoxId: 0, BBoxId: 0, SettleSeconds: 0 },
  }).by('ActId'),
  /** Gifts with the same `Pre` follow each other in the order of their ids. `BuyTimes` is the limit. */
  Cfg_DirectBuyGift_Data: table({
    ...{ GoodID: 0, GoodName: '', Pre: 0, ItemStr: '', CostNum: 0, BuyTimes: 0 },
    ...{ PrizeShow: '', AnimationShow: '', AdvImg: '', BgImg: '' },
  }).by('GoodID'),
  /** In the order of the groups. */
  Cfg_PetMaster_Data: table({
    ...{ ActId: 0, GroupName: '', GroupIcon: 0, QulityColor: 0, PrizeText: '', ShowAnimaID: 0 },
  }).list(),
  Cfg_ThemeGift_Data: table({
    ...{ GoodID: 0, GoodName: '', TemplateId: 0, ItemStr: '', CostType: 0, CostNum: 0, Price: 0, GiveType: 0 },
    ...{ Icon: '', Btn_Desc: '', Desc1: '', Desc2: '', ResPath: '', AniResType: 0, TemplateRes: '' },
  }).by('GoodID'),
  /** How the lobby advertises a theme gift: the fields of `GiftPush`, and the order among those that are on sale. */
  Cfg_ThemeGift_Push: table({
    ...{ GoodID: 0, GroupOrder: 0, ResType: 0, ResPath: '', Desc1: '', Desc2: '', FunType: 0, FunId: 0, ActId: 0 },
  }).by('GoodID'),
  /** A day of the gifts for a total of recharges, in yuan. `AniType` 1 shows the effect `ResId`, 2 the figure of the line `ResType`. */
  Cfg_TotalRecharge: table({
    ...{ Id: 0, Stage: 0, Day: 0, Recharge: 0, ItemStr: '' },
    ...{ ResId: '', AniType: 0, ResType: 0 },
  }).list(),
  /** What an activity takes, `ItemNum` at a time, and what one use adds. */
  Cfg_Worship_Cost: table({
    ...{ ActId: 0, ItemId: 0, ItemNum: 0, addScore: 0, GoldType: 0, GoodsPrice: 0, FunId: 0 },
  }).by('ActId>'),
  /** The worshipped figures; `Power` fills the heart. */
  Cfg_Worship_Figure: table({
    ...{ ActId: 0, Id: 0, ProName: '', Speed: 0, ObjType: 0, ObjId: 0, OffsetY: 0, Power: 0 },
    ...{ AniName: '', AniPath1: '', AniPath: '', AwardName: '', SkillName: '' },
  }).by('ActId>'),
  /** The steps of a figure, the last of which repeats. */
  Cfg_Worship_Step: table({ Id: 0, Step: 0, MaxScore: 0, Reward2: '', GroupPrize2: 0 }).by('Id>Step'),
  Cfg_Worship_Score: table({ Id: 0, RewardId: 0, Score: 0, Items: '' }).by('Id>'),
  /** `Kind` 1 is drawn when the heart is full, 2 with an offering. */
  Cfg_Worship_Draw: table({
    ...{ ActId: 0, Kind: 0, ItemId: 0, ItemNum: 0, Odd: 0, OddClient: '', Sort: 0 },
  }).by('ActId>'),
};
