import { table } from '#m/cfg/table';

/** Realm, rebirth, ascension and pills. Their attribute sets are totals, not steps. */
export const cultivationTables = {
  Cfg_RealmLevel_Data: table({
    Level: 0,
    /** The order. */
    RealmLevel: 0,
    RealmName: '',
    RealmPeriod: '',
    AttrId: 0,
    /** "item:count": what it takes to leave the level. */
    Exp: '',
    Descr: '',
    DayPrize: '',
  }).by('Level'),
  Cfg_RealmOrder_Data: table({ RealmLevel: 0, RealmQuality: 0, IconId: 0, Desc: '', Prize: '', LimitPrize: '' }).by(
    'RealmLevel',
  ),
  _Cfg_Reborn: table({
    Reborn: 0,
    Break: 0,
    Attr: 0,
    SkillId: 0,
    Detail: '',
    /** The pills that finish all tasks at once, and the shards that make one of them. */
    NeedItemId: 0,
    NeedItemCount: 0,
    Shards: '',
  }).by('Reborn>Break'),
  /** `FightValue` is the one recommended for reaching the step. */
  Cfg_FeiSheng_Data: table({
    Id: 0,
    Stage: 0,
    Level: 0,
    LevelName: '',
    IconId: 0,
    Desc: '',
    AttrId: 0,
    FightValue: 0,
  }).by('Id'),
  /** `Id` is the pill's item. The role can eat `Limit` of them, and `RebornLimit` more for each rebirth. */
  _Cfg_Drug: table({ Id: 0, Type: 0, Level: 0, Limit: 0, RebornLimit: 0 }).by('Type>Level'),
  /** `SpeAttrRate` is in ten-thousandths. */
  Cfg_GoldDrug_Data: table({ Type: 0, Grade: 0, ItemId: 0, MaxExp: 0, Cost: '', SpeAttrId: 0, SpeAttrRate: 0 }).by(
    'Type,Grade',
  ),
};
