import { table } from '#m/cfg/table';

const task = { Id: 0, Name: '', TargetReborn: 0, TargetB: 0 };

/** The lamp, the PiXiu and the amulet. */
export const treasureTables = {
  Cfg_BaoWu_Data: table({ Id: 0, Name: '', SkillId: 0, AttrId: 0, IncreaseId: 0, NeedItemId: 0 }).by('Id'),
  /** `SkillDesc` and `AttrPresent` are hundredths of a percent. */
  Cfg_LampStone_Data: table({
    Pos: 0,
    Level: 0,
    Name: '',
    NeedItemId: 0,
    NeedItemNum: 0,
    Picture: 0,
    Desc1: '',
    SkillDesc: 0,
    Desc2: '',
    AttrPresent: 0,
  }).by('Pos>Level'),
  Cfg_LampWish_Data: table({ Id: 0, Name: '', Origin: '', Effect: '', Decs: '', AttrId: 0 }).by('Id'),
  Cfg_ZhaoCaiPiXiu_Data: table({ ...task, Prize: '' }).list(),
  Cfg_ZhanLiHuFu_Data: table({ ...task, AttrId: 0 }).list(),
};
