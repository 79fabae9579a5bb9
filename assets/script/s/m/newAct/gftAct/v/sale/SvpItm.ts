import { MsgToast } from '#m/ui/MsgToast';
import { SalItm } from './SalItm';

/** One SVIP gift. */
export class SvpItm extends SalItm {
  protected override refuse(): void {
    MsgToast.ShowWithColor('SVIP等级不足');
  }
}
