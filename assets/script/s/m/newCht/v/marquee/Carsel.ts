import type { Node, RichText } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import type { S2CNotice } from '#types/proto';
import { ChtM } from '../../ChtM';

/** The carousel of an instance map: texts cross a strip one after another. Its texts go with the map. */
export class Carsel extends CmpBse {
  private static readonly inSight = new Set<Carsel>();

  /** The one that hears the notices now. */
  static override get I(): Carsel | null {
    return [...Carsel.inSight].at(-1) ?? null;
  }

  static Show(notice: S2CNotice): void {
    UIMgr.I.showPrefab('p/m/newCht/Carsel', GmMgr.I.headUI, (node) => node.need('', Carsel).notify(notice));
  }

  view!: Node;
  label!: RichText;
  /** Pixels a frame. */
  speed = 5;
  loop = false;

  private texts: string[] = [];
  private index = 0;
  private isPlaying = false;
  private endCallback: (() => void) | null = null;

  override onLoad(): void {
    this.addE(EId.On_S2CScenNotic, (notice) => Carsel.I === this && this.notify(notice));
    this.addE(EId.On_ChangeMap_Start, this.leaveMap);
    this.view.active = false;
  }

  override onEnable(): void {
    Carsel.inSight.add(this);
  }

  override onDisable(): void {
    Carsel.inSight.delete(this);
  }

  notify(notice: S2CNotice): void {
    this.playData(ChtM.I.GetNotice(notice).msg);
  }

  playData(text: string): void {
    if (!text) return;
    if (this.texts.push(text) === 1) this.showText(0);
    this.isPlaying = true;
  }

  push(texts: string | readonly string[]): void {
    this.texts = this.texts.concat(texts);
  }

  play(start = 0, loop = false, callback: (() => void) | null = null): void {
    if (!this.texts.length) return;
    this.loop = loop;
    this.endCallback = callback;
    this.isPlaying = true;
    this.showText(start < this.texts.length ? start : 0);
  }

  stop(): void {
    this.isPlaying = false;
    this.index = 0;
  }

  pause(): void {
    this.isPlaying = false;
  }

  resume(): void {
    this.isPlaying = true;
  }

  clean(): void {
    this.stop();
    this.texts = [];
    this.endCallback = null;
  }

  override update(): void {
    if (!this.isPlaying || !this.texts.length) return;
    const { node } = this.label;
    node.x -= this.speed;
    if (node.x <= -(this.view.width / 2 + node.width)) this.next();
  }

  private next(): void {
    const { texts, endCallback } = this;
    // A lone text runs twice.
    if (texts.length === 1 && !this.loop) texts.push(texts[0]);
    if (this.loop || this.index + 1 < texts.length) {
      this.showText((this.index + 1) % texts.length);
      return;
    }
    this.view.active = false;
    this.clean();
    endCallback?.();
  }

  /** A scene's bar keeps its own for the next stay. */
  private leaveMap(): void {
    this.view.active = false;
    this.clean();
    if (this.node.parent === GmMgr.I.headUI) this.colse();
  }

  private showText(index: number): void {
    this.index = index;
    this.view.active = true;
    this.label.string = this.texts[index];
    this.label.node.x = this.view.width / 2;
  }
}
