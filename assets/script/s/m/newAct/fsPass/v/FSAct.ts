import type { Label, Node, Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { steadyMs } from '#m/uts/steadyClock';
import { editionOf } from './editions';
import { FsPassM } from './FsPassM';

const SHOWN_MS = 9000;
/** With so many seconds left it can be dismissed. */
const DISMISSED_FROM = 7;

/** Celebrates the unlocked prizes, and goes by itself. */
export class FSAct extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/newAct/fsPass/FSAct', GmMgr.I.tipsUI);
  }

  nAni!: Node;
  token!: Sprite;
  caption!: Label;
  bOk!: Node;
  tTips!: Label;

  private endTime = 0;
  private lastRemainTime = -1;

  override start(): void {
    const { effect, paid, title } = editionOf(FsPassM.I.localType);
    this.bOk.active = false;
    this.endTime = steadyMs() + SHOWN_MS;
    this.caption.string = `${title}已激活`;
    setSprite(this.token, paid);
    AiaCfg.I.showEffect(effect, this.nAni, 'loop');
  }

  override update(): void {
    const left = Math.max(0, Math.floor((this.endTime - steadyMs()) / 1000));
    if (left === this.lastRemainTime) return;
    this.lastRemainTime = left;
    this.tTips.string = `确 定(${left}s)`;
    this.bOk.active = left <= DISMISSED_FROM;
    if (left === 0) this.colse();
  }
}
