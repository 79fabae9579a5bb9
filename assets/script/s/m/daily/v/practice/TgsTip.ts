import { instantiate, Label, type Node, RichText } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { type Book, type BookRate, PraM } from '../../PraM';

const linesOf = ({ A, D, B }: Book) => `攻击+${A}\n防御+${D}\n生命+${B}`;

function textsOf({ FName, FRate, IsEnable, NLevel, NFRate }: BookRate): [now: string, next: string] {
  if (!IsEnable) return [`<color=#b1b1b1>${FName}基础属性 ${FRate}</c>`, `(修炼${NLevel}级解锁)`];
  const now = `<color=#6ce1fc>${FName}</c><color=#ffffff>基础属性 ${FRate}</c>`;
  return [now, NLevel ? `${NFRate}(修炼${NLevel}级获取)` : '(属性已满)'];
}

/** What the heavenly book gives, now and at its next level. */
export class TgsTip extends CmpBse {
  static Show(level: number): void {
    const callFunc = (node: Node) => node.need('', TgsTip).setDat(level);
    UIMgr.I.createUi({ prefabName: 'p/m/daily/practi/TgsTip', parent: GmMgr.I.topUI, callFunc });
  }

  CurNam!: RichText;
  curcnt!: Label;
  NexN!: Node;
  NexCnt!: Label;
  JT!: Node;
  /** Its first child is the pattern of a row. */
  AtrCnt!: Node;

  setDat(level: number): void {
    const [now, next] = PraM.I.getBookFV(level);
    if (!now) return;
    this.CurNam.string = next ? `${now.Desc} Lv.${level}` : '<color=#ff4242>已满级</c>';
    this.curcnt.string = linesOf(now);
    this.NexN.active = this.JT.active = Boolean(next);
    if (next) this.NexCnt.string = linesOf(next);
    const { AtrCnt: rows } = this;
    for (const [index, rate] of PraM.I.getFRate().entries()) {
      if (index >= rows.childrenCount) rows.addChild(instantiate(rows.children[0]));
      const row = rows.children[index];
      [row.need('Label1', RichText).string, row.need('Label2', Label).string] = textsOf(rate);
    }
  }
}
