/*
 * Puts the extension page into a big window of its own. `init` gives the page its texts and type,
 * ties its leaving to the closing of the window, and then loads the skin.
 */
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import type { SknExtUp } from '#s/com/v/SknExtUp';
import { EXTENSION_KINDS } from '#s/m/skin/extensionKinds';

const RULES = 108_010;

/** A window around the extension page, for the kinds whose own window has none. */
export class SkinExtWin extends WinBig {
  static Show(type: number, skinId = 0): void {
    UIMgr.I.showWindowFrameBig({ prefabName: 'p/m/partnerskin/SkinExtWin' }, type, skinId);
  }

  page!: SknExtUp;

  override init([funcType, skinId]: [type: number, skinId: number]): void {
    const shfx = EXTENSION_KINDS[funcType]?.name ?? '';
    this.winframe.setTitle(shfx);
    // The type and texts must be in place before `stData` fills the page.
    Object.assign(this.page, { funcType, shfx, shfxType: '星', shfxType2: '等级', helpId: RULES });
    this.page.onLeave = () => this.colse();
    this.page.stData(skinId);
  }

  override changeTab(_type?: number, args?: [type: number, skinId: number]): void {
    // An open window is filled anew for the new type and skin; without arguments it stays as it
    // is.
    if (args) this.init(args);
  }
}
