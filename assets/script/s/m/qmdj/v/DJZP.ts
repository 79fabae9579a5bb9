/*
 * Opens the shared pill window with the current formation's pills. It hands over functions instead
 * of values, so that the numbers are read from the model whenever they are asked for.
 */
import { Config } from '#m/cfg/Config';
import { showSources } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import { AttrModel } from '#s/com/attr/AttrModel';
import { BagM } from '#s/m/bag/BagM';
import type { PillInfo } from '#s/m/grade/records';
import { CURRENT, QMDJM } from '../QMDJM';
import { QMDJN } from '../QMDJN';

function info(): PillInfo {
  const model = QMDJM.I;
  const { DrugItemId, DrugAttrId } = model.getQMDJDBCurr();
  const { Active, Lev, DrugLevel } = model.getQMDJDataCurr();
  // The current level and the next, to compare their caps: level 4 gives [4, 5]. At the top there
  // is no next row, so the level is listed twice.
  const levels = [Lev, model.getQMDJDBCurrLevel(CURRENT, Lev + 1) ? Lev + 1 : Lev];
  return {
    iCfg: Config.I.GetCfgItem(DrugItemId),
    own: BagM.I.getNumByIId(DrugItemId),
    attr: AttrModel.GetAttribute(DrugAttrId).mul(DrugLevel),
    list: levels.map((level) => ({
      name: `阵法等级${level}`,
      max: model.getQMDJDBCurrLevel(CURRENT, level)?.EatDrugMax ?? 0,
      unlock: Active > 0 && level === Lev,
    })),
  };
}

/** The pill window for the current formation (遁甲之魄). */
export class DJZP {
  static Show(): void {
    const eat = () => QMDJN.I.eatDrugs();
    Views.DeLiaS.Show(0, '遁甲之魄', {
      info,
      // The cap is 0 until the formation is activated.
      progress: () => [QMDJM.I.getQMDJDataCurr().DrugLevel, QMDJM.I.pillCap()],
      eat,
      // The server refuses it without a word.
      full: ({ own, iCfg }) => (own < 1 && iCfg ? showSources(iCfg.Id) : eat()),
    });
  }
}
