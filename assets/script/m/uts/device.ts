import { GmCfg } from '#m/cfg/GmCfg';
import { PlatformEnum } from '#m/cfg/PlatformEnum';
import { isMiniGame, isNative, isWeChatGame } from '#m/sdk/host';
import { storage } from '#m/uts/storage';
import { IndexGlobal } from '#page/IndexGlobal';
import { page } from '#page/page';

/** Model identifiers up to "iPhone11" have too little memory for text pictures in full colour. */
const LAST_SMALL_IPHONE = 11;

export type PixelFormat = 'RGBA4444' | null;

let pixelFormat: PixelFormat = null;

/** Empty on the mini-game platforms other than WeChat. */
export function checkPlatfrom(): PlatformEnum | '' {
  const { isIOS } = GmCfg.I;
  if (isWeChatGame()) return isIOS ? PlatformEnum.weGameIos : PlatformEnum.weGameAndroid;
  if (isMiniGame()) return '';
  if (isNative()) return isIOS ? PlatformEnum.iosNative : PlatformEnum.androidNative;
  return PlatformEnum.h5;
}

/** A QQ mini game offers WeChat's interface, and its own global beside it. */
export function IsQQGame(): boolean {
  return isMiniGame() && 'qq' in globalThis;
}

/** Chooses the reduced texture format on older iPhones; those without a notch all count as old. */
export function initPixel(): void {
  pixelFormat = isShortOfMemory() ? 'RGBA4444' : null;
}

/** Null for full colour. */
export function getPixelFormat(): PixelFormat {
  return pixelFormat;
}

function isShortOfMemory(): boolean {
  const platform = checkPlatfrom();
  if (platform === PlatformEnum.weGameIos) return !Number(storage.get('__statusBarHeight__'));
  if (platform !== PlatformEnum.h5 || !GmCfg.I.isIOS) return false;
  if (!Number(storage.get('sdk_notch_height'))) return true;
  const generation = /iPhone(\d+),./.exec(page.phone_model || IndexGlobal.Params.phone_model)?.[1];
  return Number(generation) <= LAST_SMALL_IPHONE;
}

/** Copies to the clipboard, and answers whether that worked. Call it from a tap. */
export async function copyPaste(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    // Pages without https, and most web views, have no clipboard interface.
    const field = Object.assign(document.createElement('textarea'), { value: text, readOnly: true });
    field.style.cssText = 'position:fixed;opacity:0';
    document.body.append(field);
    field.select();
    const copied = document.execCommand('copy');
    field.remove();
    return copied;
  }
}

export function getQueryValue(key: string): string {
  return GmCfg.I.getQueryValue(key);
}

/** Local storage of one user. */
export function setStorageById(id: number | string, name: string, value: string | number | boolean): void {
  storage.set(`${id}_${name}`, value);
}

export function getStorageById(id: number | string, name: string): string | null {
  return storage.get(`${id}_${name}`);
}
