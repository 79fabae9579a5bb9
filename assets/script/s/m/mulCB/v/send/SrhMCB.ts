import type { EditBox, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { StringTrim } from '#m/uts/texts';
import type { S2CSearchPlayer } from '#types/proto';
import { MulM } from '../../MulM';
import { MulN } from '../../MulN';
import type { Receiver } from '../../records';
import { MCBSIt } from './MCBSIt';

const COOL_DOWN = 5;

/** Finds the receiver of a gift by nickname. */
export class SrhMCB extends WinSm<WinFS1> {
  declare static readonly I: SrhMCB | null;

  static Show(): void {
    UIMgr.I.showWinFSmall1<SrhMCB>({ prefabName: 'p/m/mulCB/SrhMCB', title: '搜索玩家' });
  }

  input!: EditBox;
  list!: List;
  empty!: Node;

  private found: Receiver[] = [];

  override onShow(): void {
    this.addE(EId.On_MSearchPlayer, this.r_SearchPlayer);
  }

  sendEvent(): void {
    const wait = MulM.I.takeTurn('searchActidMul', COOL_DOWN);
    const nick = StringTrim(this.input.string);
    if (wait) MsgToast.Show(`${wait}秒后可继续搜索`);
    else if (nick) MulN.I.s_srchUser(nick);
    else MsgToast.Show('请输入玩家昵称');
  }

  r_SearchPlayer({ List }: S2CSearchPlayer): void {
    MsgToast.Show(List.length ? '搜索成功' : '未搜索到符合条件的玩家');
    if (!List.length) return;
    this.found = List;
    this.empty.active = false;
    this.list.numItems = List.length;
  }

  renderRow(item: Node, index: number): void {
    item.need('', MCBSIt).init(this.found[index]);
  }
}
