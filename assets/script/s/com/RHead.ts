import type { Node } from '#engine';
import type { Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { gtSkId } from '#m/uts/pictures';
import { PortraitSkin, SetM } from '#s/m/set/SetM';
import { showHead, showHeadFrame, showHeadFrameOf, showHeadOf } from '#s/uts/portraits';
import type { UserSkin } from '#types/proto';
import { withChildView } from './childView';

type SkinRow = Row<'Cfg_Skin_Data'>;

const CHILD = { name: 'PlayerHead', prefab: 'p/com/RHead' };

/** A player's portrait in its frame. */
export class RHead extends CmpBse {
  /** Shows or redraws the parent's one portrait. */
  static show(parent: Node | null | undefined, headId = 0, frameId = 0, onShown?: ((node: Node) => void) | null): void {
    withChildView(parent, { ...CHILD, type: RHead }, (view) => {
      view.draw(headId, frameId);
      onShown?.(view.node);
    });
  }

  /** The same for another player, who may never have chosen a head. */
  static showOther(parent: Node, headId: number, frameId: number): void {
    withChildView(parent, { ...CHILD, type: RHead }, (view) => view.HdOtherS(headId, frameId));
  }

  /** The head. */
  Hed!: Node;
  /** The frame. */
  HedK!: Node;

  /** Head 0 stands for the own role, with what it wears. */
  draw(headId = 0, frameId = 0): void {
    if (headId) {
      this.HdOtherS(headId, frameId);
      return;
    }
    const head = SetM.I.gtUsed(PortraitSkin.Head);
    const frame = SetM.I.gtUsed(PortraitSkin.HeadFrame);
    const owned = frame && RoleM.I.UserSkinMap[frame.Id];
    if (head && owned) this.HdMeSow(owned, frame, head);
  }

  HdMeSow(owned: UserSkin, frame: SkinRow, head: SkinRow): void {
    const moves = frame.Level > 0 && owned.L >= frame.Level;
    showHead(this.Hed.$Sprite, gtSkId(head.AnimId));
    showHeadFrame(this.HedK.$Sprite, gtSkId(moves ? frame.Dynamic : frame.AnimId), moves);
  }

  HdOtherS(headId: number, frameId: number): void {
    showHeadOf(this.Hed.$Sprite, headId);
    showHeadFrameOf(this.HedK.$Sprite, frameId);
  }
}
