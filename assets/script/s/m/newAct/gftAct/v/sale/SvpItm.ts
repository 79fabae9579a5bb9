import { MsgToast } from '#m/ui/MsgToast';
import { SalItm } from './SalItm';

/** One SVIP gift. */
export class SvpItm extends SalItm {
  override buy(): void {
    if (this.data?.state) super.buy();
    else MsgToast.ShowWithColor('SVIP等级不足');
  }
}
