import { act, type Label, type Node, type Size, type Sprite } from '#engine';
import { Utils } from '#m/uts/Utils';
import { ButtonFrame } from './ButtonFrame';
import { createUi } from './createUi';
import { DEFAULT_TITLE } from './DialogView';
import type { MbBtn, MsgBoxBtnType } from './MbBtn';

export { MsgBoxBtnType } from './MbBtn';

const WON = 1;
const LOST = 0;
const OUTCOME_TITLES: Record<number, string> = { [WON]: '战斗胜利', [LOST]: '战斗失败' };
const WIDEST_PAPER = 680;
export const MARGINS = { top: 66, bottom: 38 };
const RAYS_TURN_SECONDS = 24;

/** The frame of a result dialog: a ribbon that tells won from lost, over a sheet of paper. */
export class WinFSe extends ButtonFrame {
  /** The paper, with the buttons on it; views set its height. */
  bg_img!: Node;
  /** All of the title; views set its y. */
  title_img!: Node;
  /** Ribbon and lettering, which a title animation replaces. */
  banner!: Node;
  ribbon!: Sprite;
  calmRibbon!: Sprite;
  lettering!: Sprite;
  rays!: Node;
  titleAni!: Node;
  stageLabel!: Label;
  prizeLabel!: Label;

  override hold(view: Node, size: Size): void {
    this.bg_img.setContentSize(Math.min(size.width, WIDEST_PAPER), size.height);
    this.title_img.y = size.height / 2;
    super.hold(view, size);
  }

  /** Makes the paper as long as what stands on it, with the room that ribbon and rim need. */
  hug(height: number): void {
    this.bg_img.height = height + MARGINS.top + MARGINS.bottom;
    this.title_img.y = this.bg_img.height / 2;
  }

  setData(
    btnType: MsgBoxBtnType | null = null,
    title = '',
    isSucc = -1,
    btnConfirm: MbBtn | null = null,
    btnCancel: MbBtn | null = null,
  ): void {
    this.offerTitle(title && title !== DEFAULT_TITLE ? title : (OUTCOME_TITLES[isSucc] ?? title));
    this.setButtons(btnType, btnConfirm, btnCancel);
    this.rays.active = isSucc === WON;
    this.rays.y = this.title_img.y;
    this.rays.runAction(act.repeatForever(act.rotateBy(RAYS_TURN_SECONDS, -360)));
    if (this.calmRibbon.enabled) {
      this.ribbon.enabled = isSucc === WON;
      this.calmRibbon.enabled = isSucc !== WON;
      this.calmRibbon.grey = isSucc === LOST;
    }
  }

  /** Result views end their fight in `onZheZhao`, so the corner button does what the veil does. */
  onClose(): void {
    this.dismiss();
  }

  setTitle(text: string): void {
    this.setTit(text);
  }

  /** A picture in place of the ribbon. */
  setTitleBg(path: string): void {
    this.calmRibbon.enabled = false;
    this.ribbon.enabled = true;
    this.ribbon.type = 'simple';
    this.ribbon.sizeMode = 'raw';
    Utils.I.setSprite(this.ribbon, path);
  }

  /** A picture in place of the title's text. */
  setTitleImg(path: string): void {
    Utils.I.setSprite(this.lettering, path, () => {
      this.titleLabel.node.active = false;
    });
  }

  /** A prefab in place of the whole banner. */
  setTitleAni(prefabName: string): void {
    const replaceBanner = () => {
      this.titleAni.clearChildren();
      this.banner.active = false;
    };
    createUi({ prefabName, parent: this.titleAni, onloadCall: replaceBanner });
  }

  setPrizeTitle(text: string): void {
    this.prizeLabel.string = text;
  }

  setStage(text: string): void {
    this.stageLabel.string = text;
  }

  setGK(chapter: number | string, stage: number | string): void {
    this.setStage(`第${chapter}章 · 第${stage}关`);
  }
}
