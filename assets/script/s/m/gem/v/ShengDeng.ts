import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';

/** The lamp's window. Its one page is `AlaPan`. */
export class ShengDeng extends WinBig {
  static Show(): void {
    UIMgr.I.showWindowFrameBig<ShengDeng>({ prefabName: UI_PH.ShengDeng });
  }
}
