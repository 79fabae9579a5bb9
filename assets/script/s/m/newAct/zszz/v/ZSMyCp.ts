import { loader, type Node } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { sayClosed } from '#s/uts/sayClosed';
import { Stage } from '../ids';
import { ZszzM } from '../ZszzM';

const PAGES = 'p/m/newAct/zszz/';
/** The last round that the quarter's bracket can show. */
const QUARTER_UP_TO = 5;

/** The own competition: the page of the stage that the season is in. */
export class ZSMyCp extends CmpBse {
  NodeP!: Node;

  private path = '';

  override onLoad(): void {
    this.addEach([EId.On_StateInfo, EId.On_FinStateInfo], this.draw);
  }

  /** The zone that the pages are to show; 0 leaves it as it is. */
  init(zone = 0): void {
    if (zone) ZszzM.I.curRegionId = zone;
    this.draw();
  }

  private draw(): void {
    const path = PAGES + pageNow();
    if (path === this.path) return;
    this.path = path;
    for (const page of [...this.NodeP.children]) page.destroy();
    if (!loader.has('prefab', path)) return void sayClosed();
    // Of two pages that are on their way only the later counts.
    const callFunc = (page: Node) => path !== this.path && page.destroy();
    UIMgr.I.createUi({ prefabName: path, parent: this.NodeP, callFunc });
  }
}

function pageNow(): string {
  const { stage, finals } = ZszzM.I;
  if (stage < Stage.Jifen1) return 'ZSMCp1';
  if (stage < Stage.Taotai) return 'ZSJFPan';
  return finals.Round <= QUARTER_UP_TO && finals.getTDJS() === 0 ? 'com/ZSMC31' : 'com/ZSMC32';
}
