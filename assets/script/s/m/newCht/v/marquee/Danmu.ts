import { act, instantiate, Label, type Node, stage } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { plainLine } from '../../chatTexts';
import type { ChtRec } from '../../kinds';

const LANES = 5;
const LANE_PITCH = 44;
/** Beyond the edge of the screen. */
const OUTSIDE = 20;
const SPEED = 130;

/** The lines of an event's channels, flying across its map. */
export class Danmu extends CmpBse {
  static Fly(record: ChtRec): void {
    UIMgr.I.showPrefab('p/m/newCht/Danmu', GmMgr.I.headUI, (node) => node.need('', Danmu).fly(record));
  }

  template!: Node;

  private flown = 0;

  override onLoad(): void {
    this.addEach([EId.On_SYMap_Exit, EId.On_YJYMFB_Exit], this.colse);
  }

  private fly(record: ChtRec): void {
    const { nick, text } = plainLine(record);
    const line = instantiate(this.template);
    line.active = true;
    this.node.addChild(line);
    line.need('', Label).string = `${nick}：${text}`;
    const edge = stage.size.width / 2 + OUTSIDE;
    line.x = edge;
    line.y -= LANE_PITCH * (this.flown++ % LANES);
    const way = 2 * edge + line.width;
    line.runAction(act.sequence(act.moveTo(way / SPEED, edge - way, line.y), act.destroySelf()));
  }
}
