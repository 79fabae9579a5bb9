import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { gAttrIcon } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { attrKey, inUnits } from '../attr/attrKinds';

type Amount = number | string;

export interface AttrLine {
  /** Numbers are shown in the unit of this attribute type, unless a `unit` is given. */
  type: number;
  name: string;
  value: Amount;
  /** Hidden when it is nothing. */
  gain?: Amount;
  unit?: string;
  icon?: boolean;
  nameColor?: string;
  valueColor?: string;
  gainColor?: string;
}

const BROWN = '#8d4a2c';
const GREEN = '#12a710';

/** One attribute with its gain: "攻击：120 ↑15". The four `setData` forms are `fill` with its fields in a row. */
export class AddPry extends CmpBse {
  icon!: Sprite;
  attrName!: Label;
  value!: Label;
  arrow!: Node;
  gain!: Label;

  fill({ type, name, value, gain = 0, unit, icon = false, nameColor = BROWN, valueColor, gainColor }: AttrLine): void {
    const shown = (amount: Amount) =>
      unit !== undefined || typeof amount === 'string' ? `${amount}${unit ?? ''}` : inUnits(attrKey(type), amount);
    const picture = icon ? gAttrIcon(type) : '';
    const rises = Number.parseFloat(String(gain)) > 0;
    this.icon.node.active = picture !== '';
    if (picture) setSprite(this.icon, picture);
    write(this.attrName, value === '' ? name : `${name}：`, nameColor);
    write(this.value, shown(value), valueColor ?? nameColor);
    write(this.gain, rises ? shown(gain) : '', gainColor ?? GREEN);
    this.arrow.active = rises;
    this.fit();
  }

  setData(
    type: number,
    name: string,
    value: Amount,
    gain: Amount = 0,
    icon = false,
    nameColor?: string,
    gainColor?: string,
    _mode = 1,
    unit?: string,
  ): void {
    this.fill({ type, name, value, gain, icon, nameColor, gainColor, unit });
  }

  /** Without a gain; the value has a colour of its own. */
  setData1(
    type: number,
    name: string,
    value: Amount,
    icon = false,
    nameColor?: string,
    valueColor = GREEN,
    _mode = -1,
  ) {
    this.fill({ type, name, value, icon, nameColor, valueColor });
  }

  /** The gain follows the value as "+15". */
  setData3(...line: Parameters<AddPry['setData']>): void {
    this.setData(...line);
    if (this.arrow.active) this.gain.string = `+${this.gain.string}`;
    this.arrow.active = false;
    this.fit();
  }

  /** For values that are ready for display. */
  setData5(
    type: number,
    name: string,
    value: Amount,
    gain: Amount = 0,
    icon = false,
    nameColor?: string,
    valueColor = GREEN,
    _mode = 1,
    isPercent = false,
    gainColor?: string,
  ): void {
    const unit = isPercent && !String(value).endsWith('%') ? '%' : '';
    this.fill({ type, name, value, gain, icon, nameColor, valueColor, gainColor, unit });
  }

  /** Between name, value and gain. */
  setSpace(gap: number): void {
    if (this.node.$Layout) this.node.$Layout.spacingX = gap;
    this.fit();
  }

  /** Long numbers make the line smaller, so that it keeps to its place. */
  private fit(): void {
    const { node } = this;
    const room = node.width * node.scaleX;
    const parts = node.children.filter(({ active }) => active);
    const gaps = (parts.length - 1) * (node.$Layout?.spacingX ?? 0);
    const width = Math.max(
      room,
      parts.reduce((sum, part) => sum + part.width, gaps),
    );
    node.width = width;
    node.scale = room / width;
  }
}

function write(label: Label, text: string, color: string): void {
  label.string = text;
  label.node.color = color;
}
