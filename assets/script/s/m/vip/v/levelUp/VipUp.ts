import { act, isValid, type Label, type Node, type Sprite, type Vec2 } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { isSeen } from '#m/ui/mapCover';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { VipM } from '../../VipM';

const SHOWN_SECONDS = 1.5;
const SWELL_SECONDS = 0.2;
const FLIGHT_SECONDS = 0.5;
const HINT_MS = 5000;
const HINT_OFFSET = { x: 60, y: -56 };

/** Announces a new VIP level: its badge flies to the lobby's button. It takes no touches. */
export class VipUp extends CmpBse {
  static Show(target?: Node | null): void {
    UIMgr.I.createUi({
      prefabName: 'p/m/vip/VipUp',
      parent: GmMgr.I.topUI,
      callFunc(node) {
        const isThere = isValid(target) && isSeen(target);
        node.need('', VipUp).show(isThere ? node.toLocal(target.toWorld({ x: 0, y: 0 })) : undefined);
      },
    });
  }

  badge!: Node;
  picture!: Sprite;
  tier!: Label;
  level!: Label;
  hint!: Node;

  override start(): void {
    const { VIP, SVIP } = VipM.I.getULv();
    const { badge, figures } = VipM.I.artOf(RoleM.I.d.VipLevel);
    setSprite(this.picture, badge);
    this.tier.string = SVIP > 0 ? 'SVIP' : 'VIP';
    this.level.string = String(SVIP || VIP);
    ResMgr.I.getFont(figures, (font) => (this.level.font = font), this.node);
  }

  /** Without a position the badge shrinks where it stands. */
  show(position?: Vec2): void {
    const { x, y } = position ?? this.badge;
    const flight = act.parallel(act.scaleTo(FLIGHT_SECONDS, 0), act.moveTo(FLIGHT_SECONDS, x, y));
    const landed = () => {
      if (!position) return void this.colse();
      this.badge.active = false;
      this.hint.active = true;
      this.hint.setPosition(x + HINT_OFFSET.x, y + HINT_OFFSET.y);
      this.after(HINT_MS, this.colse);
    };
    this.badge.runAction(
      act.sequence(act.wait(SHOWN_SECONDS), act.scaleTo(SWELL_SECONDS, 1.5), flight, act.call(landed)),
    );
  }
}
