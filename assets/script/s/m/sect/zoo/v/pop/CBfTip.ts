import type { Label, Node, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { toDateFormat } from '#m/uts/durations';
import { getBorderImg } from '#m/uts/pictures';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { SectM } from '../../../SectM';

interface BuffFace {
  Quality: number;
  Icon: number | string;
  Name: string;
  Tips: string;
}
type ParkBuff = { BuffId: number; Timestamp?: number };

/** As the mode: the record says itself what it shows, and has no end. */
const AS_IT_IS = 1;

/** The tip of a buff in a sect's events. */
export class CBfTip extends CmpBse {
  /** Of a park's buff, or of any other that brings its own words. */
  static Show(buff: ParkBuff | BuffFace): void {
    const mode = 'BuffId' in buff ? 0 : AS_IT_IS;
    UIMgr.I.createUi({
      prefabName: 'p/m/sect/zoo/CBfTip',
      parent: GmMgr.I.topUI,
      callFunc: (node) => node.need('', CBfTip).upUi(buff, mode),
    });
  }

  frame!: Sprite;
  icon!: Sprite;
  buffName!: Label;
  desc!: Label;
  timeRow!: Node;
  time!: Label;

  private end = 0;

  upUi(buff: ParkBuff | BuffFace, mode = 0): void {
    const face = mode === AS_IT_IS ? (buff as BuffFace) : SectM.I.park.getParkBuffInfo((buff as ParkBuff).BuffId);
    if (!face) {
      this.colse();
      return;
    }
    setSprite(this.frame, getBorderImg(face.Quality));
    setSprite(this.icon, `i/m/sklIcn/sklIcn/${face.Icon}`);
    this.buffName.string = face.Name;
    this.desc.string = face.Tips;
    this.timeRow.active = mode !== AS_IT_IS;
    if (mode === AS_IT_IS) return;
    this.end = (buff as ParkBuff).Timestamp ?? 0;
    this.count();
    this.schedule(this.count, 1);
  }

  private count(): void {
    if (this.end > Now()) this.time.string = toDateFormat(this.end, 'H时i分s秒');
    else this.colse();
  }
}
