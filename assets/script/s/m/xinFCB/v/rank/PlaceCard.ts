import { type Label, LabelOutline, type Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';

const STYLES: Partial<Record<number, [picture: number, outline: string]>> = { 2: [2, '#d152e6'], 3: [3, '#4dbc43'] };
const USUAL = [5, '#E64B7C'] as const;

/** Base of a list item that wears the colours of its place. */
export class PlaceCard extends CmpBse {
  bg: Sprite | null = null;
  strip!: Sprite;
  rankLab!: Label;

  protected dress(place: number, text: string): void {
    const [picture, outline] = STYLES[place] ?? USUAL;
    if (this.bg) setSprite(this.bg, `i/m/xinFCB/paihang${picture}`);
    setSprite(this.strip, `i/com/g/paimingdi${picture}`);
    this.rankLab.string = text;
    this.rankLab.node.getOrAddComponent(LabelOutline).color = outline;
  }
}
