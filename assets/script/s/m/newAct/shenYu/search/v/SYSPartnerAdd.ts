import type { Label } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';

/** The partners of one kind whom a bonus names. */
export class SYSPartnerAdd extends WinSm<WinFS1> {
  static Show(kind: string, names: string): void {
    const prefabName = 'p/m/newAct/shenYu/search/SYSPartnerAdd';
    UIMgr.I.showWinFSmall1<SYSPartnerAdd>({ prefabName, title: '协力伙伴' }, kind, names);
  }

  kind!: Label;
  names!: Label;

  override onShow([kind, names]: [kind: string, names: string]): void {
    this.kind.string = kind;
    this.names.string = names.trim().split('\n').join('　');
  }
}
