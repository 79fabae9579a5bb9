import type { Label, Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';

const GUARD_ELF = 1;
const FRAME_RATE = 11;

/** Congratulates on the guard elf, for three seconds. */
export class FayGet extends CmpBse {
  static Show(animId: number, kind: number): void {
    UIMgr.I.showPrefab('p/m/fairy/FayGet', GmMgr.I.topUI, (node) => node.need('', FayGet).setD(animId, kind));
  }

  Anim!: Node;
  time!: Label;
  LbName!: Label;

  private secondsLeft = 3;

  override start(): void {
    this.count(0);
    this.every(1000, () => this.count(1));
  }

  setD(_animId: number, kind: number): void {
    if (kind !== GUARD_ELF) return;
    const show = (effect: Node) => this.Anim.addChild(effect);
    AiaCfg.I.createAnimaForSheet('e/gem/gadElf/ui_6430', show, this.Anim, 'loop', null, FRAME_RATE);
    this.LbName.string = '恭喜激活守护精灵';
  }

  private count(seconds: number): void {
    this.secondsLeft -= seconds;
    this.time.string = `点击任意区域关闭(${this.secondsLeft}s)`;
    if (this.secondsLeft <= 0) this.colse();
  }
}
