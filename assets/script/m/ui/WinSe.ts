import { ButtonDialogView } from './ButtonDialogView';
import { UIMgr } from './UIMgr';
import type { WinFSe } from './WinFSe';
import type { ArgsOf, Own, ResultOptions } from './windowOptions';

/** Base of the view of a result dialog. */
export class WinSe extends ButtonDialogView<WinFSe> {
  static override readonly sealedAgainstLinks = true;

  static S<View>(options: ResultOptions & Own<NoInfer<View>>, ...args: ArgsOf<NoInfer<View>>): void {
    UIMgr.I.showWindowFrameSE<View>(options, ...args);
  }

  /** 1 for a won fight, 0 for a lost one, -1 for neither. */
  isSucc = -1;

  /** Runs once the view stands in its frame, with the extra arguments of the opening call. */
  init(_args: unknown[]): void {}

  onSetTitleBg(path: string): void {
    this.WFS.setTitleBg(path);
  }

  onSetTitleAni(prefabPath: string): void {
    this.WFS.setTitleAni(prefabPath);
  }

  onSetTitleImg(path: string): void {
    this.WFS.setTitleImg(path);
  }

  onSetTitle(text: string): void {
    this.WFS.setTitle(text);
  }

  onSetPrizeTitle(text: string): void {
    this.WFS.setPrizeTitle(text);
  }

  onSetStage(text: string): void {
    this.WFS.setStage(text);
  }

  onSetGK(chapter: number | string, stage: number | string): void {
    this.WFS.setGK(chapter, stage);
  }
}
