import { escapeRichText, Label, LabelOutline, Node, RichText } from '#engine';
import { GmCfg } from '#m/cfg/GmCfg';
import { isMiniGame, isNative } from '#m/sdk/host';
import { getColor, getDarkNamecolor, getNamecolor, getStrokeColor } from '#m/uts/colors';
import { stringOutput } from '#m/uts/texts';

const GOLD = 6;
const RAINBOW = 7;
const RAINBOW_COLORS = 6;

// A rainbow or gold name is drawn by a twin beside the hidden label.
const richTwinName = (label: Label) => `${label.id}rrt`;
const goldTwinName = (label: Label) => String(label.id);

function removeTwin(label: Label, name: string): void {
  label.node.parent?.getChildByName(name)?.destroy();
}

/** Finds or makes the twin, puts it where the label is, and hides the label. */
function twinOf(label: Label, name: string, parent = label.node.parent): Node {
  const { node } = label;
  let twin = parent?.getChildByName(name);
  if (!twin) {
    twin = new Node(name);
    twin.transient = true;
    parent?.insertChild(twin, node.getSiblingIndex());
  }
  twin.position = node.position;
  twin.setAnchorPoint(node.anchorX, node.anchorY);
  twin.active = true;
  node.active = false;
  return twin;
}

function copyStyle(from: Label, to: Label | RichText): void {
  to.fontSize = from.fontSize;
  to.lineHeight = from.lineHeight;
  to.fontFamily = from.fontFamily;
  to.horizontalAlign = from.horizontalAlign;
}

function showPlain(label: Label, text: string, color: string): void {
  removeTwin(label, richTwinName(label));
  removeTwin(label, goldTwinName(label));
  label.gradient = null;
  label.node.color = color;
  label.node.active = true;
  label.string = text;
}

function showGold(label: Label, text: string): void {
  removeTwin(label, richTwinName(label));
  const twin = twinOf(label, goldTwinName(label));
  const gold = twin.getOrAddComponent(Label);
  copyStyle(label, gold);
  gold.overflow = label.overflow;
  twin.setContentSize(label.node.width, label.node.height);
  const outline = twin.getOrAddComponent(LabelOutline);
  outline.color = getStrokeColor(GOLD);
  outline.width = 2;
  twin.color = getNamecolor(GOLD);
  gold.string = text;
  label.string = text;
}

function rainbowMarkup(text: string, outline: string, dark: boolean, outlineTag: string): string {
  if (!text) return '';
  if (isMiniGame() || isNative() || GmCfg.I.isIOS) {
    const letters = [...text].map(escapeRichText).map((letter, index) => {
      const color = getColor(RAINBOW_COLORS - 1 - (index % RAINBOW_COLORS), dark);
      return `<color=${color}>${outline ? `<outline width=1 color=${outline}>${letter}</outline>` : letter}</color>`;
    });
    return letters.join('');
  }
  const span = `<multiColor color=${dark ? 2 : 1}>${escapeRichText(text)}</multiColor>`;
  return outline ? `${outlineTag}${span}</outline>` : span;
}

/** A plain text as rich text in rainbow colours. */
export function getRainBowStr(text: string, outline = '', dark = false): string {
  return rainbowMarkup(text, outline, dark, `<outline width=1 color = ${outline} >`);
}

export function getDarkRainBowStr(text: string, outline = ''): string {
  return rainbowMarkup(text, outline, true, `<outline color=${outline} width=1>`);
}

/** A plain name as rich text in its quality's colour. */
export function getRainBowStrQ(text: string, quality: number): string {
  return quality === RAINBOW ? getRainBowStr(text) : stringOutput(escapeRichText(text), getNamecolor(quality));
}

export function showRainbowStr1(text: string, richText: RichText, quality: number): void {
  richText.string = getRainBowStrQ(text, quality);
}

function outlineOf(label: Label): string {
  const outline = label.getComponent(LabelOutline);
  return outline?.enabled ? `#${outline.color.toHEX()}` : '';
}

/** Hides the label and shows the text in rainbow colours in its place; without an outline of its own, in the label's. */
export function setFillColor(
  parent: Node | null,
  label: Label,
  text: string,
  dark = false,
  outline = outlineOf(label),
): void {
  removeTwin(label, goldTwinName(label));
  const rich = twinOf(label, richTwinName(label), parent).getOrAddComponent(RichText);
  copyStyle(label, rich);
  rich.maxWidth = label.maxWidth;
  rich.shrinks = label.overflow === 'shrink';
  rich.string = dark ? getDarkRainBowStr(text, outline) : getRainBowStr(text, outline);
  label.string = text;
}

/**
 * Writes a name in the style of its quality, for dark grounds. Without `twins` gold is a plain colour. A rainbow or gold name is a
 * twin beside the hidden label: the next name is written through these functions, too, or the twin stays.
 */
export function showRainBowStr(
  text: string,
  label: Label,
  quality = 0,
  rainbowQuality = RAINBOW,
  twins = true,
  hide = false,
): void {
  if (quality === rainbowQuality) setFillColor(label.node.parent, label, text);
  else if (quality === GOLD && twins) showGold(label, text);
  else showPlain(label, text, getNamecolor(quality));
  if (hide) label.node.active = false;
}

/** Like `showRainBowStr`, for small letters: gold has no outline. */
export function showFlatName(text: string, label: Label, quality = 0): void {
  showRainBowStr(text, label, quality, RAINBOW, false);
}

/** Writes a name in the style of its quality, for paper. */
export function showDarkRainBow(
  text: string,
  label: Label,
  quality = 0,
  rainbowQuality = RAINBOW,
  _twins = true,
  hide = false,
  dark = true,
  outline = '',
): void {
  if (quality === rainbowQuality) setFillColor(label.node.parent, label, text, dark, outline);
  else showPlain(label, text, getDarkNamecolor(quality));
  if (hide) label.node.active = false;
}
