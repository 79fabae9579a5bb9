import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';

/** All families, for a player who has one. */
export class SFaSList extends WinSm<WinFS1> {
  static show(): void {
    UIMgr.I.showWinFSmall1<SFaSList>({ prefabName: 'p/m/sect/SFaSList', title: '家族列表' });
  }
}
