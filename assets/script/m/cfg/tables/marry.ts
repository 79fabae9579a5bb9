import { settings, table } from '#m/cfg/table';

/** Marriage: ring, house, intimacy, tokens and the couple's instance. */
export const marryTables = {
  /** `RingBLMax` is the ring's level cap before GM levels; the `Relive` settings are those of a dissolution. */
  Cfg_Config_Wedding: settings({
    RingBLMax: '0',
    MarryTimes: 0,
    ReliveMin: 0,
    ReliveMax: 0,
    RelivePay: '',
    InsTimes: 0,
    BetrothalGift: '',
    VowsMin: 1,
    VowsMax: 20,
    VowsVip: 0,
  }),
  /** By `WedItem`: what is fed, and the experience of one piece. */
  Cfg_WeddingItem_Data: table({ Kind: 0, ItemId: 0, Exp: 1 }).by('Kind'),
  Cfg_WeddingVows_Data: table({ Id: 0, Vows: '' }).list(),
  /** `Exp` leads to the next level. */
  Cfg_Intimacy_LevelUp_Data: table({ Level: 0, Exp: 0, AttrId: 0, Prize: '' }).by('Level'),
  /** `GmExp` is what a spare ring of this gear gives. */
  Cfg_WeddingRingGear_Data: table({ Level: 0, ItemId: 0, AttrId: 0, AnimId: '', GmExp: 0 }).by('Level'),
  /** `Exp` leads to this level; one press feeds `Num` items. */
  Cfg_WeddingRingLevel_Data: table({ Level: 0, Exp: 0, Num: 1, AttrId: 0 }).by('Level'),
  Cfg_WeddingRingGMLevel_Data: table({ Level: 0, Exp: 0, AttrId: 0, LevelAdd: 0 }).by('Level'),
  /** `Unlock` is "1:ring level" or "2:ring gear". */
  Cfg_WeddingRingSkill_Data: table({
    Id: 0,
    Type: 0,
    Name: '',
    Desc: '',
    Icon: '',
    Max_Level: 0,
    SkillIncId: 0,
    Unlock: '',
  }).by('Id'),
  Cfg_RingSkillLevel_Data: table({ Min_Level: 0, Max_Level: 0, Item_Id: '' }).list(),
  /** `Num` of `ItemID` lead out of this gear. */
  Cfg_WeddingRoomGear_Data: table({ Id: 0, Name: '', AnimId: '', ItemID: 0, Num: 1, AttrId: 0 }).by('Id'),
  /** `Num` of `Item` lead to this level. */
  Cfg_WeddingRoomLevel_Data: table({ Id: 0, AttrId: 0, Item: '', Num: 0 }).by('Id'),
  Cfg_WeddingToken_Data: table({ Id: 0, Name: '', Icon: '', UnlockItem: 0 }).list(),
  Cfg_WeddingTokenLevel_Data: table({ Id: 0, Level: 0, Exp: 0, ItemId: 0, ItemNum: 1, AttrId: 0 }).by('Id>'),
  /** `BuffEffect` counts in ten-thousandths. */
  Cfg_WeddingTokenGear_Data: table({
    Id: 0,
    Gear: 0,
    AttrId: 0,
    ItemId: 0,
    BuffLevel: 0,
    BuffEffect: 0,
    BuffName: '',
    Desc: '',
  }).by('Id>'),
  Cfg_WeddingTokenSkill_Data: table({
    Id: 0,
    SkillId: 0,
    Name: '',
    Icon: '',
    AttrId: 0,
    ItemId: 0,
    ItemNum: 0,
    Gear: 0,
  }).by('Id>SkillId>'),
  /** `Prize` is that of a run which ends with this stage cleared. */
  Cfg_WeddingInstance_Data: table({ Id: 0, MonsterId: 0, Prize: '' }).list(),
  /** A win within `Round` rounds skips `Jump` stages. */
  Cfg_WeddingInsJump_Data: table({ Round: 0, Jump: 0 }).list(),
};
