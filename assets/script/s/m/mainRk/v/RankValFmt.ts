import { AttrType } from '#m/mgr/PlyArT';
import { realmFull } from '#m/uts/gameTexts';
import { ConvertNum } from '#m/uts/numbers';
import { STAGES_IN_A_REBIRTH } from '#s/m/rank/ids';
import type { SimpleRank } from '#types/proto';

/** Words the values of the window's rankings. */
export const RankValFmt = {
  /** The value of a listed place. */
  getInfo(param: AttrType, record: SimpleRank): string {
    if (param === AttrType.AttrType_FightValue) return ConvertNum(record.Fv);
    if (param === AttrType.AttrType_EquipFv) return ConvertNum(record.EquipFv);
    if (param === AttrType.AttrType_Rank_Level) return String(record.Level);
    return RankValFmt.ofSortValue(param, record.SortValue, false);
  },

  ofSortValue(param: AttrType, value: number, rich: boolean): string {
    if (param === AttrType.AttrType_RealmLevel) return realmFull(value, rich) || '无';
    if (param !== AttrType.AttrType_Rank_Reborn) return ConvertNum(value);
    return `${Math.floor(value / STAGES_IN_A_REBIRTH)}转${value % STAGES_IN_A_REBIRTH}重`;
  },
};
