import type { Label, Node, RichText } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { AttrModel } from '#s/com/attr/AttrModel';
import { withChildView } from '#s/com/childView';
import { AttrNextInfo } from './AttrNextInfo';

export { AttrNextInfo };

/** The present effect beside the next one. */
export class AttrNext extends CmpBse {
  static Show(holder: Node, info?: AttrNextInfo): void {
    const block = { name: 'AttrNext', prefab: 'p/m/hero/com/AttrNext', type: AttrNext };
    withChildView(holder, block, (view) => view.setData(info));
  }

  nCurr!: Node;
  nNext!: Node;
  nArrow!: Node;
  tCurrTitle!: RichText;
  tNextTitle!: RichText;
  tCurrAttr!: Label;
  tNextAttr!: Label;

  setData(info?: AttrNextInfo): void {
    if (!info) return;
    const { currAttr, nextAttr } = info;
    this.tCurrTitle.string = info.curTitle;
    this.tNextTitle.string = currAttr ? info.nextTitle : info.unactiveTitle;
    this.nCurr.active = Boolean(currAttr);
    this.nNext.active = Boolean(nextAttr);
    this.nArrow.active = Boolean(currAttr && nextAttr);
    if (currAttr) this.tCurrAttr.string = AttrModel.GetStr(currAttr, 1, '\n', '+').trimEnd();
    if (nextAttr) this.tNextAttr.string = AttrModel.GetStr(nextAttr, 1, '\n', '+').trimEnd();
  }
}
