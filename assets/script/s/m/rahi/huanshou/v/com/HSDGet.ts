/*
 * Shows one arrival, either new beasts or a new form, in a popup on the top layer. Show passes the
 * arrival to init once the node exists, and destroying the popup asks the model to announce the
 * next one, which keeps a queue of arrivals moving.
 */
import { type Node, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from '#m/ui/UIMgr';
import { showFlatName } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { TimedAward } from '#s/com/v/TimedAward';
import { type Arrival, HSM } from '../../HSM';

export const NEW_FORM = 1;

/** Announces new beasts of one kind, or a new form. The next that waits follows when it closes. */
export class HSDGet extends TimedAward {
  static Show(arrival: Arrival): void {
    const callFunc = (node: Node) => node.need('', HSDGet).init(arrival);
    UIMgr.I.createUi({ prefabName: 'p/m/rahi/huanShou/com/HSDGet', parent: GmMgr.I.topUI, callFunc });
  }

  jpIcon!: Node;

  protected override closeHint = '点击任意区域关闭';
  private readonly model = HSM.I;

  init({ data, num, type }: Arrival): void {
    const { model } = this;
    const kind = model.gHSCfg(data.IId);
    const isForm = type === NEW_FORM;
    if (isForm) setSprite(this.node.need('stage/heading', Sprite), 'i/m/rahi/huanShou/fnt_cjjh');
    // Without a config row the name, rarity and figure stay as the prefab has them.
    if (!kind) return;
    this.nAni.scale = 1.4;
    model.showAni(this.nAni, data.IId, data);
    // Three beasts add x3 to the name, while a single one shows the bare name. A new form shows a
    // fixed text instead.
    showFlatName(isForm ? '解锁新形态' : kind.Name + (num > 1 ? `x${num}` : ''), this.tName, kind.Quality);
    this.iQua.node.active = !isForm;
    model.showHsRarity(this.iQua, kind.Rarity);
    this.jpIcon.active = model.gHSIsJp(data);
  }

  override onDestroy(): void {
    // A restart takes the game away with all that waits.
    if (GmMgr.current) this.model.announceNext();
  }

  protected override secondsShown(left: number): number {
    // Rounds up, so 2.1 seconds left reads 3, and 0 appears only when the time is over.
    return Math.ceil(left);
  }
}
