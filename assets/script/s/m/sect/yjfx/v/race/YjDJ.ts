import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import type { S2CYJFXDengJianInfo } from '#types/proto';
import { YJFXM } from '../../YJFXM';

/** The own sect's sword while members board it. */
export class YjDJ extends CmpBse {
  sectNameLab!: Label;
  numLab!: Label;
  yunGonLab!: Label;
  speedLab!: Label;
  fvLab!: Label;

  setData(info: S2CYJFXDengJianInfo): void {
    this.sectNameLab.string = YJFXM.nameOf(info);
    this.numLab.string = info.DengJianCount;
    this.yunGonLab.string = `${info.YunGong}%`;
    this.speedLab.string = `${YJFXM.metres(info.Speed)}/秒`;
    this.fvLab.string = ConvertNum(info.TotalFv);
  }
}
