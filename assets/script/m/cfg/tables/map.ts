import { table } from '#m/cfg/table';

/** Maps and what stands on them. */
export const mapTables = {
  Cfg_Map_Data: table({
    MapId: 0,
    Name: '',
    MapType: 0,
    InstanceType: 0,
    IsCross: 0,
    FX: 0,
    HideFollower: 0,
    ResId: 0,
    MapTrace: '',
    MonsterNum: 0,
    MaxNum: 0,
    /** The most players that the divine domain's dungeon shows at once. */
    MaxPlayerNum: 0,
    BattleType: 0,
    AttackType: 0,
    WalkType: 0,
    ReliveItem: '',
    Relive_X: 0,
    Relive_Y: 0,
    BossMap: '',
    /** Set: the player is asked before he leaves this map for another scene. */
    JumpNFrame: 0,
  }).by('MapId'),
  Cfg_Monster_Data: table({
    MonsterId: 0,
    Name: '',
    AnimId: 0,
    UnitType: 0,
    ResType: '',
    Scale: 0,
    Hight: 0,
    ShowName: 0,
    MustRide: 0,
    Collect: 0,
    /** Milliseconds. */
    CollectTimes: 0,
    Quality: 0,
  }).by('MonsterId'),
  Cfg_Model_Scale_Data: table({ Type: '', Id: 0, Scale: 0, NoActLiist: '' }).by('Type,Id'),
  Cfg_Refresh_Data: table({ Id: 0, AttrId_Boss: 0, MonsterLevel: 0, MonsterIds: '' }).by('Id'),
};
