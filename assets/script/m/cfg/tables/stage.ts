import { settings, table } from '#m/cfg/table';

/** The stage line, its wheel and its idle income. */
export const stageTables = {
  /** One row for each map, in their order. A `Level_n` is what each further stage of the map adds. */
  Cfg_Stage_Data: table({
    MapId: 0,
    MapName: '',
    /** The number of stages on the map. */
    MinStageNum: 0,
    LastCondition: '',
    StageNameId: '',
    StagePoemId: '',
    AttrId_Boss: 0,
    MonsterLevel: 0,
    /** To the boss's fight value, in ten-thousandths. */
    Level_3: 0,
    ShowDropId: 0,
    BossCoin4: 0,
    BossDropGold: 0,
    Level_6: 0,
    BossDropExp: 0,
    Level_7: 0,
    /** Idle income per tick. */
    DropGold: 0,
    Level_4: 0,
    DropExp: 0,
    Level_5: 0,
    MonsterGroup: '',
    BossGroup: '',
    /** The map's chest. */
    DropId10: 0,
  }).list(),
  Cfg_StageDraw_Data: table({ Id: 0, Group: 0, Prize: '' }).by('Group>'),
  Cfg_Config_AFK_Data: settings(),
};
