import type { Label, Node, Sprite } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { StringFormat } from '#m/uts/placeholders';
import { setSprite } from '#m/uts/sprites';
import { ShowItemList } from '#s/com/item/itemLists';
import { JXSCN } from '#s/m/kuaFu/extrem/JXSCN';

export interface LayerResult {
  /** 1: the player may go on. */
  win: number;
  /** The layer that has ended, from 1. */
  stage: number;
  /** The rewards: item id and count. */
  a?: readonly { a: number; b: number }[] | null;
}

const FINAL_LAYER = 3;
const PICTURES = 'i/m/com/settle/';

/** The end of a layer of the extreme survival: on to the next, or out. */
export class BatExm extends CmpBse {
  titlBg!: Sprite;
  titleSp!: Sprite;
  desc1!: Label;
  desc2!: Label;
  cont!: Node;
  /** What shows after the first two layers, and what after the last. */
  layerNd!: Node;
  awadNd!: Node;
  btnLab!: Label;

  private goesOn = false;
  private tmTmIn = 5;

  stData(result: LayerResult | null | undefined): void {
    if (!result) {
      this.colse();
      return;
    }
    const won = result.win === 1;
    const isFinal = won && result.stage === FINAL_LAYER;
    this.goesOn = won && !isFinal;
    setSprite(this.titlBg, `${PICTURES}bg_jiesuan${won ? 1 : 2}`);
    setSprite(this.titleSp, `${PICTURES}font_jiesuan_${isFinal ? 'tzjs' : won ? 'tzcg' : 'tzsb'}`);
    this.layerNd.active = !isFinal;
    this.awadNd.active = isFinal;
    const verdict = won ? '您获得进入第{0}层的场景资格' : '非常遗憾您失去进入第{0}层的场景资格';
    this.desc1.string = StringFormat(verdict, result.stage === 1 ? '二' : '三');
    this.desc1.node.color = won ? this.color_g : this.color_r;
    this.desc2.string = '在活动第一阶段中积分排名奖励如下（邮件发送）';
    const items = (result.a ?? []).map(({ a, b }) => ({ IId: a, N: b }));
    ShowItemList(this.cont, items, { needLink: false, needName: true });

    this.showTime();
    this.schedule(this.tick, 1);
    if (this.goesOn) return;
    E.I.onE(EId.On_Nearby_Show, false);
    E.I.onE(EId.On_Exit_Jxsc);
  }

  go(): void {
    if (this.goesOn) JXSCN.I.toNext();
    else JXSCN.I.leaveScene();
    this.colse();
  }

  private tick(): void {
    if (--this.tmTmIn > 0) this.showTime();
    else this.colse();
  }

  private showTime(): void {
    this.btnLab.string = `${this.goesOn ? '进入下层' : '传出场景'}(${this.tmTmIn}s)`;
  }
}
