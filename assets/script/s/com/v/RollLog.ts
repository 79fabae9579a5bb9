import { instantiate, type Node, RichText } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';

const WORKS_EVERY = 3;
const PIXELS_PER_SECOND = 200;

/** Lines of rich text that roll upward without end. Escape what players have typed. */
export class RollLog extends CmpBse {
  logParent!: Node;
  logItem!: RichText;

  /** A ring: the text of the top line comes first. */
  readonly LogDataList: string[] = [];
  readonly LogNodeList: Node[] = [];
  offset = 0;
  winH = 176;

  private inited = false;
  private indexN = 0;
  private itemHeight = 0;
  private _speed = 1;

  init(windowHeight: number): void {
    if (!this.inited) this.winH = windowHeight;
    this.inited = true;
  }

  setSpeed(factor = 1): void {
    this._speed = factor;
  }

  /** Adds the texts that are new. */
  setData(texts: readonly string[] = []): void {
    for (const text of texts) if (!this.LogDataList.includes(text)) this.LogDataList.push(text);
  }

  override update(dt: number): void {
    if (!this.inited || ++this.indexN % WORKS_EVERY) return;
    if (this.logParent.height > this.winH + this.itemHeight) this.roll(dt);
    else if (this.LogNodeList.length < this.LogDataList.length) this.addLine();
    // One line too many for the window, but too few to fill it while the top one leaves.
    else if (this.logParent.height > this.winH) this.roll(dt);
  }

  private addLine(): void {
    const line = instantiate(this.logItem.node);
    line.active = true;
    line.anchorY = 1;
    line.x = 0;
    this.logParent.addChild(line);
    this.append(line);
    this.itemHeight = Math.max(this.itemHeight, line.height);
    this.offset = 0;
    this.layOut();
  }

  private roll(dt: number): void {
    const [top] = this.LogNodeList;
    if (this.offset >= top.height) {
      this.offset -= top.height;
      this.LogDataList.push(...this.LogDataList.splice(0, 1));
      this.LogNodeList.shift();
      this.append(top);
    }
    this.offset += PIXELS_PER_SECOND * dt * this._speed;
    this.layOut();
  }

  private append(line: Node): void {
    line.need('', RichText).string = this.LogDataList[this.LogNodeList.length];
    this.LogNodeList.push(line);
  }

  private layOut(): void {
    let above = 0;
    for (const line of this.LogNodeList) {
      line.y = this.offset - above;
      above += line.height;
    }
    this.logParent.height = above;
  }
}
