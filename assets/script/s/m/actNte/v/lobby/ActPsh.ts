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

  upUi(row: Row<'Cfg_Active_Data'>): void {
    this.data = row;
    setSprite(this.land, `i/com/top/${LANDS[row.ActId % LANDS.length]}`);
    setSprite(this.emblem, `i/m/actNte/${row.EntranceIcon}`);
    setSprite(this.sp_tle1, `i/m/actNte/${row.AssetId1}`);
    setSprite(this.sp_tle2, `i/m/actNte/${row.AssetId2}`);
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
