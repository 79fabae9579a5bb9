import { Label, type Node, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { gAttrIcon } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { Attr } from '#s/com/attr/Attribute';
import { TunJinM } from '../../TunJinM';

/** Refining has raised the level: the attributes gained. It closes by itself. */
export class TunLSu extends CmpBse {
  static Show(): void {
    UIMgr.I.createUi({ prefabName: 'p/m/bag/TunLSu', parent: GmMgr.I.topUI });
  }

  lblCurrentLv!: Label;
  lblTargetLv!: Label;
  ndAttrContainer!: Node;
  lblConfirmTitle!: Label;

  private _autoCloseTime = 5;
  private _closeCb: (() => void) | null = null;

  override start(): void {
    const model = TunJinM.I;
    const { oldLv, newLv } = model;
    const before = oldLv > 0 ? model.getAttrByLevel(oldLv).attrs : [];
    const lines = model
      .getAttrByLevel(newLv)
      .attrs.map((attr) => ({ attr, old: before.find(({ attrType }) => attrType === attr.attrType)?.value ?? 0 }))
      .filter(({ attr, old }) => attr.value > old)
      .sort((a, b) => a.attr.attrType - b.attr.attrType);
    this.lblCurrentLv.string = `Lv.${oldLv}`;
    this.lblTargetLv.string = `Lv.${newLv}`;
    showEach(this.ndAttrContainer, lines, (row, { attr, old }) => {
      setSprite(row.need('Sprite', Sprite), gAttrIcon(attr.attrType));
      row.need('Label', Label).string = attr.name;
      row.need('LabelAtt', Label).string = Attr.of(attr.key, old).showValue;
      row.need('LabelAttAdd', Label).string = `+${Attr.of(attr.key, attr.value - old).showValue}`;
    });
    this.showTime();
  }

  setCloseCallback(callback: () => void): void {
    this._closeCb = callback;
  }

  override uptPerS(): void {
    this._autoCloseTime--;
    if (this._autoCloseTime > 0) this.showTime();
    else this.colse();
  }

  override colse(): void {
    super.colse();
    this._closeCb?.();
  }

  private showTime(): void {
    this.lblConfirmTitle.string = `确定(${this._autoCloseTime}s)`;
  }
}
