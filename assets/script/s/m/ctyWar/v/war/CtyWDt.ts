import { instantiate, isValid, Label, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';

export interface CityDetail {
  name: string;
  desc: string;
  list: readonly { lab: string; name: string }[];
}

/** A city of a war: who holds it or fights for it. */
export class CtyWDt extends CmpBse {
  private static shown: CtyWDt | null = null;

  static override get I(): CtyWDt | null {
    return isValid(CtyWDt.shown) ? CtyWDt.shown : null;
  }

  static Show(detail: CityDetail): void {
    const callFunc = (node: Node) => node.need('', CtyWDt).draw(detail);
    UIMgr.I.createUi({ prefabName: 'p/m/com/CtyWDt', parent: GmMgr.I.topUI, callFunc });
  }

  cityName!: Label;
  desc!: Label;
  /** Its first child is the placeholder, its second the first line. */
  lines!: Node;

  private draw({ name, desc, list }: CityDetail): void {
    CtyWDt.I?.colse();
    CtyWDt.shown = this;
    this.cityName.string = name;
    this.desc.string = desc;
    const [placeholder, first] = this.lines.children;
    placeholder.active = !list.length;
    first.active = list.length > 0;
    for (const [index, line] of list.entries()) {
      if (index) this.lines.addChild(instantiate(first));
      const row = this.lines.children[index + 1];
      row.need('Label', Label).string = line.lab;
      row.need('LabelFam', Label).string = line.name;
    }
  }
}
