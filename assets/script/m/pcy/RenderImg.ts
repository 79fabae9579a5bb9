import {
  drawText,
  type Label,
  type RichText,
  redrawText,
  reportError,
  type SpriteFrame,
  TEXT_IMAGE_NODE,
  type TextGraphic,
} from '#engine';
import { GmCfg } from '#m/cfg/GmCfg';
import { DAM } from '#m/mgr/DAM';
import { LABEL_IMAGE, RICH_TEXT_IMAGE } from '#m/mgr/LabelImages';
import { UIMgr } from '#m/ui/UIMgr';
import { lasting } from '#m/uts/single';

const CLOCK = /\d:\d\d/;

/** Gets null when the text could not be drawn. */
type OnImage<Data, Context> = (this: Context, frame: SpriteFrame | null, useData: Data) => void;

/** Draws labels and rich texts as pictures. Labels of the same text and look share one. */
export class RenderImg {
  static get instance(): RenderImg {
    return lasting(RenderImg);
  }

  /** Matches what the iOS shell cannot show. */
  readonly emoreg =
    /[^\u0020-\u007e\u0080-\u00be\u2000-\u201f\u2022\u2026\u20ac\u2e80-\ua4cf\uf900-\ufaff\ufe30-\ufe4f\uff00-\uffef]/g;

  /**
   * Hands over the label's picture with one holder counted; a sprite that drops it gives that back. Size, colour and
   * decorations are the label's own. True when no drawing was needed.
   */
  char2Img<Data, Context>(label: Label, callback: OnImage<Data, Context>, context?: Context, useData?: Data): boolean {
    if (label.overflow === 'resizeHeight' && label.maxWidth > 0 && label.maxWidth < label.fontSize) return true;
    const { labelImages } = DAM.I();
    const { key } = label.block;
    const cached = labelImages.take(key);
    const frame = cached ?? redrawClock(label) ?? draw(label, LABEL_IMAGE);
    if (frame && !cached) labelImages.add(key, frame);
    callback.call(context as Context, frame, useData as Data);
    return cached !== undefined;
  }

  /** Hands over a picture of the rich text's own, which goes when a sprite drops it, and makes its links tappable. */
  rt2Img<Data, Context>(
    richText: RichText,
    _value: string,
    callback: OnImage<Data, Context>,
    context?: Context,
    useData?: Data,
  ): void {
    richText.buildLinks((area, follow) => UIMgr.I.clk(area, follow, richText));
    callback.call(context as Context, draw(richText, RICH_TEXT_IMAGE), useData as Data);
  }

  /** Frees the label pictures that nobody has shown for a while. */
  checkCache(): void {
    DAM.I().labelImages.dropIdle();
  }

  /** The text without the characters that the iOS shell cannot show; elsewhere the text as it is. */
  isEmojiCharacter(text: string): string {
    return GmCfg.I.os_IOS_Native ? text.replace(this.emoreg, '') : text;
  }
}

/** A clock never shows the same text twice, so each is drawn over the one before. */
function redrawClock(label: Label): SpriteFrame | null {
  if (!CLOCK.test(label.string)) return null;
  const image = label.node.getChildByName(TEXT_IMAGE_NODE);
  const frame = DAM.I().labelImages.ofOne(image?.$Sprite?.spriteFrame?.textureFilename ?? '');
  if (!image || !frame || !redrawText(frame, label.block)) return null;
  image.setContentSize(frame.width, frame.height);
  image.repaint();
  return frame;
}

function draw(text: TextGraphic, name: string): SpriteFrame | null {
  try {
    return Object.assign(drawText(text.block), { name });
  } catch (error) {
    reportError(`drawing the text of "${text.node.path}"`, error);
    return null;
  }
}
