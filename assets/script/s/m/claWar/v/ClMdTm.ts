import type { EditBox, Label, Node } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { Now } from '#m/uts/serverClock';
import type { TimeDw } from '#s/com/TimeDw';
import { ClaN } from '../ClaN';
import { checkName, limitBox } from './naming';

interface RenameData {
  Name: string;
  NextChangeNameTime: number;
}

/** Renames the own clan team. */
export class ClMdTm extends WinSm<WinFS1> {
  static Show(data: RenameData): void {
    UIMgr.I.showWinFSmall1<ClMdTm>({ prefabName: 'p/m/claWar/ClMdTm', title: '战队改名' }, data);
  }

  nameLab!: Label;
  nameBox!: EditBox;
  renameBtn!: Node;
  lockNote!: Node;
  countdown!: TimeDw;

  private lockedUntil = 0;

  override onShow([{ Name, NextChangeNameTime }]: [RenameData]): void {
    this.nameLab.string = Name;
    limitBox(this.nameBox, '名称');
    this.lock(NextChangeNameTime > Now() ? NextChangeNameTime : 0);
  }

  rename(): void {
    const name = this.nameBox.string;
    const send = () => {
      if (this.isValid) this.colse();
      ClaN.I.FTChangeName(name);
    };
    if (Now() < this.lockedUntil) MsgToast.ShowWithColor('改名CD中');
    else checkName(name, send);
  }

  private lock(until: number): void {
    this.lockedUntil = until;
    this.renameBtn.active = !until;
    this.lockNote.active = until > 0;
    if (until) this.countdown.stTime(Now(), until, () => this.lock(0));
  }
}
