import type { Label, Node, RichText } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { CmpBse } from '#m/ui/CmpBse';
import { FuncType } from '#s/m/grade/FuncType';
import { limitMsg } from '../limitMsg';
import { PARTNER_KINDS } from '../partnerKinds';

/** The kinds that are locked for as long as the player has none, and what is said then once the function is open. */
const UNACTIVATED: Record<number, string | undefined> = {
  [FuncType.Warrior]: '',
  [FuncType.YanJia]: '偃甲未激活',
  [FuncType.FairyBoy]: '仙童未激活',
};

/** One place of the battle formation: a figure, an open but empty place, or a lock with its condition. */
export class BattlePlace extends CmpBse {
  /** The function type of those who stand here. */
  kind = 0;
  NodeAni!: Node;
  SpriteLock!: Node;
  condition!: Node;
  RichLock!: RichText;
  SpriteLocal!: Node;
  caption!: Node;
  btn!: Node;
  btnText!: Label;

  private drawn: unknown;

  /** For any kind but pets. The figure is redrawn only when it has changed. */
  showPartner(partner = PARTNER_KINDS[this.kind]): void {
    const fighter = partner?.fights();
    const isOpen = OpenLmtM.isOpen(this.kind);
    const unactivated = UNACTIVATED[this.kind];
    const isLocked = unactivated === undefined ? !isOpen : !fighter;
    this.showState(Boolean(fighter), isLocked ? (isOpen ? '' : limitMsg(this.kind)) || (unactivated ?? '') : undefined);
    if (fighter === this.drawn) return;
    this.drawn = fighter;
    this.NodeAni.clearChildren();
    if (fighter) partner?.stand(this.NodeAni, true);
  }

  /** Without a `lock` the place is open. */
  showState(isTaken: boolean, lock?: string): void {
    const isLocked = lock !== undefined;
    this.NodeAni.active = isTaken && !isLocked;
    this.SpriteLock.active = isLocked;
    this.condition.active = Boolean(lock);
    if (lock) this.RichLock.string = lock;
    this.SpriteLocal.active = !isTaken && !isLocked;
  }

  /** An empty text hides the button, which otherwise stands in the caption's place. */
  offer(text: string): void {
    this.btn.active = text !== '';
    this.caption.active = text === '';
    this.btnText.string = text;
  }
}
