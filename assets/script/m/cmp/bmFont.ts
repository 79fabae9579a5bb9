import { BitmapFont, type BitmapFontData, Component, Label, loader, SpriteFrame } from '#engine';
import { GmCfg } from '#m/cfg/GmCfg';
import { ResMgr } from '#m/mgr/ResMgr';
import { retry, retryAsync } from '#m/uts/retry';

type FontMap = Record<string, BitmapFontData>;

const RETRY_MS = 1000;

let fontMap: FontMap | undefined;
let fontMapArrival: Promise<FontMap> | undefined;

/** Gives the label on its node picture letters whose image and glyph table lie on the resource host. */
export class bmFont extends Component {
  static override readonly settings: readonly string[] = ['key'];

  /** The font's name in the font map; also the path of its image. */
  key = '';
  /** The address of the image, once it is asked for. */
  pathPng = '';
  private stopLoading?: () => void;

  override onLoad(): void {
    if (fontMap) this.setFont(fontMap);
    else void loadFontMap().then((map) => this.setFont(map));
  }

  override onDestroy(): void {
    this.stopLoading?.();
    ResMgr.I.uses.RemoteBmfontCount(this.pathPng, -1, -1);
  }

  private setFont(map: FontMap): void {
    const key = this.key.trim();
    const label = this.getComponent(Label);
    if (!this.isValid || !label || !Object.hasOwn(map, key)) return;
    label.enabled = false;
    this.pathPng = GmCfg.I.getResURL2(`/${key}.png`);
    ResMgr.I.uses.RemoteBmfontCount(this.pathPng, 1, 1);
    this.stopLoading = retry(RETRY_MS, (again) => {
      loader.load('texture', this.pathPng, (error, texture) => {
        if (!texture) {
          console.error('err - - - ', error);
          again();
        } else if (label.isValid) {
          // The frame has no id, so the hooks leave the counting to this component.
          label.font = new BitmapFont(map[key], new SpriteFrame(texture));
          label.enabled = true;
        }
      });
    });
  }
}

function loadFontMap(): Promise<FontMap> {
  fontMapArrival ??= retryAsync(RETRY_MS, async () => {
    const text = await loader.source.text({ url: GmCfg.I.getResURL2('/f/font.txt'), type: 'text', foreign: true });
    fontMap = JSON.parse(text) as FontMap;
    return fontMap;
  });
  return fontMapArrival;
}
