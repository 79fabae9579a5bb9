import type { Label, Node, ProgressBar } from '#engine';
import type { List } from '#m/cmp/List';
import { CmpBse } from '#m/ui/CmpBse';
import { BuyPrp } from '#s/com/item/BuyPrp';
import type { S2CWeddingRing } from '#types/proto';
import { type HeldRing, MarryM } from '../../MarryM';
import { MarryN } from '../../MarryN';
import { ringGears, ringValues } from '../../rules';
import { say } from '../com/helpers';
import { MrGfIt } from '../com/MrGfIt';

const TO_CONSUME = 2;

/** The ring page's second view: spare rings are consumed for GM levels, which lift the level cap. */
export class MRGM extends CmpBse {
  level!: Label;
  next!: Label;
  bar!: ProgressBar;
  GMPer!: Label;
  list!: List;
  noRings!: Node;
  btnUp!: Node;
  n_Full!: Node;

  private ring!: S2CWeddingRing;
  private rings: HeldRing[] = [];
  private ticked = new Set<string>();

  upUi(ring: S2CWeddingRing): void {
    this.ring = ring;
    this.rings = MarryM.I.getCanGMRing();
    this.ticked = new Set(this.chosen().map(({ Id }) => Id));
    this.noRings.active = this.rings.length === 0;
    this.draw();
  }

  render(item: Node, index: number): void {
    const { Id, IId, State } = this.rings[index];
    item.need('', MrGfIt).setData(index, TO_CONSUME, IId, this.ticked.has(Id), State);
  }

  upSlt(index: number): void {
    const { Id } = this.rings[index];
    if (!this.ticked.delete(Id)) this.ticked.add(Id);
    this.draw();
  }

  /** Ticks later the ring that stands at the index now, wherever it has moved by then. */
  tickerOf(index: number): () => void {
    const { Id } = this.rings[index];
    return () => {
      this.ticked.add(Id);
      if (this.isValid) this.draw();
    };
  }

  consume(): void {
    const ids = this.chosen().map(({ Id }) => Id);
    if (ids.length) MarryN.I.CSWedRingGMUp(ids, { done: () => say('共鸣成功') });
    else if (this.rings.length) say('请勾选要消耗的缘戒');
    else BuyPrp.I.buyPrp(ringGears()[0]?.ItemId);
  }

  private chosen(): HeldRing[] {
    return this.rings.filter(({ Id }) => this.ticked.has(Id));
  }

  private draw(): void {
    const { GM_Cfg, addLev } = ringValues(this.ring);
    const gain = this.chosen().reduce(
      (sum, { IId }) => sum + (ringGears().find(({ ItemId }) => ItemId === IId)?.GmExp ?? 0),
      0,
    );
    const { GmLevel, GmExp } = this.ring;
    this.level.string = `共鸣 Lv.${GmLevel}`;
    this.next.string = GM_Cfg ? `下一级：缘戒等级上限 +${GM_Cfg.LevelAdd - addLev}` : `缘戒等级上限已提升${addLev}级`;
    this.bar.progress = GM_Cfg ? Math.min(1, (GmExp + gain) / GM_Cfg.Exp) : 1;
    this.GMPer.string = GM_Cfg ? `${GmExp}${gain ? `(+${gain})` : ''}/${GM_Cfg.Exp}` : '';
    this.btnUp.active = Boolean(GM_Cfg);
    this.n_Full.active = !GM_Cfg;
    this.list.numItems = this.rings.length;
  }
}
