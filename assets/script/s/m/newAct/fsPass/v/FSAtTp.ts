import type { Label, Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ShowItems } from '#s/com/item/itemLists';
import { FSActv } from './FSActv';
import { FsPassM } from './FsPassM';

/** After a big free prize: what the paid ones would give at once. */
export class FSAtTp extends WinSm<WinFS1> {
  static Show(actId: number): void {
    const size = { width: 650, height: 680 };
    const options = { prefabName: 'p/m/newAct/fsPass/FSAtTp', size, title: '提示' };
    UIMgr.I.showWinFSmall1<FSAtTp>(options, actId);
  }

  question!: Label;
  nItemList!: Node;

  private actId = 0;

  override onShow([actId]: [actId: number]): void {
    const { localTitle, passCheckData } = FsPassM.I;
    this.actId = actId;
    this.question.string = `激活${localTitle}可立即获得以下大奖;\n是否立即激活 ?`;
    if (passCheckData?.Level) ShowItems(this.nItemList, FsPassM.I.gAward(passCheckData.Level));
  }

  activate(): void {
    FSActv.Show(this.actId);
  }
}
