import { Config } from '#m/cfg/Config';
import { PassLevel, type PassPrize } from '#s/com/v/PassLevel';
import { SYActCfg } from '../../SYActCfg';
import { SYActM } from '../../SYActM';
import { SYActN } from '../../SYActN';

/** One level of the season's pass. The last repeats up to the highest level. */
export class SYTrIt extends PassLevel {
  setData(position: number): void {
    const row = Config.I.Cfg_SY_PassCheckLevel[position];
    if (!row) return;
    this.node.name = `level${row.Level}`;
    const model = SYActM.I;
    const level = model.getPassLevel();
    const isBought = model.isPassBuyPrize();
    const isLoop = row.Level === SYActCfg.pass?.Loop;
    const prize = (items: string, claimedUpTo: number, isOwned: boolean): PassPrize => {
      const isTaken = items !== '' && claimedUpTo >= (isLoop ? SYActCfg.getPassMaxLevel() : row.Level);
      return {
        items,
        isTaken,
        isDue: items !== '' && isOwned && !isTaken && level >= row.Level && level > claimedUpTo,
      };
    };
    this.show({
      name: isLoop ? '循环' : `${row.Level}级`,
      isReached: level >= row.Level,
      isBought,
      free: prize(row.Prize1, model.getPassLevelRewardGR(), true),
      bought: prize(row.Prize2, model.getPassLevelRewardSR(), isBought),
    });
  }

  protected override claim(): void {
    SYActN.I.c_C2JSZGetPassCheckPrize();
  }
}
