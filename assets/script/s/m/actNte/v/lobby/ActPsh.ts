import { act, type Node, type Sprite } from '#engine';
import type { Row } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { Link } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { UIR2 } from '#s/m/main/UIR2';
import { ViewBlock } from '#s/uts/ViewBlock';

/** Each activity has its own, so that two announcements are told apart at a glance. */
const LANDS = ['festival', 'moon', 'heaven', 'ember', 'sea', 'jade', 'abyss', 'autumn', 'storm', 'spring', 'frost'];
const PICTURES_WITHIN_MS = 1000;
const FLIGHT_SECONDS = 0.2;
const COLUMN = { x: 320, y: 120 };

/** Tells that a timed activity has begun, and leads there. */
export class ActPsh extends CmpBse {
  nde_bg!: Node;
  nde_node!: Node;
  land!: Sprite;
  /** The picture of its entrance. */
  emblem!: Sprite;
  sp_tle1!: Sprite;
  sp_tle2!: Sprite;

  private data: Row<'Cfg_Active_Data'> | null = null;

  override onLoad(): void {
    this.addE(EId.On_Activity_Popup_End, this.close);
  }

  /** It comes whole, with all its pictures, unless they are slow. */
  upUi(row: Row<'Cfg_Active_Data'>): void {
    this.data = row;
    const pictures: [Sprite, string][] = [
      [this.land, `i/com/top/${LANDS[row.ActId % LANDS.length]}`],
      [this.emblem, `i/m/actNte/${row.EntranceIcon}`],
      [this.sp_tle1, `i/m/actNte/${row.AssetId1}`],
      [this.sp_tle2, `i/m/actNte/${row.AssetId2}`],
    ];
    let awaited = pictures.length;
    const show = () => {
      this.node.active = true;
    };
    const settled = () => {
      awaited--;
      if (!awaited) show();
    };
    this.node.active = false;
    this.after(PICTURES_WITHIN_MS, show);
    for (const [sprite, path] of pictures) setSprite(sprite, path, settled, 'png', settled);
  }

  close(ended?: Row<'Cfg_Active_Data'>): void {
    if (!ended || ended.ActId === this.data?.ActId) this.colse();
  }

  go(): void {
    const functionId = this.data?.ClientFuncId ?? 0;
    const jump = () => {
      Link.I.To(functionId);
      if (this.isValid) this.colse();
    };
    if (ViewBlock.isLimitLinkTo(functionId)) ViewBlock.limitLinkToHandler(jump);
    else jump();
  }

  /** Into its entry of the lobby. */
  flyAway(): void {
    const entry = UIR2.I?.nde_Main.children.findLast(({ clientId }) => clientId === this.data?.ClientFuncId);
    const { x, y } = entry ? GmMgr.I.getWorldPosition(entry) : COLUMN;
    this.nde_bg.active = false;
    const flight = act.parallel(act.moveTo(FLIGHT_SECONDS, x, y), act.scaleTo(FLIGHT_SECONDS, 0));
    this.nde_node.runAction(
      act.sequence(
        flight,
        act.call(() => this.colse()),
      ),
    );
  }
}
