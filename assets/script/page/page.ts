import type { EntryMap } from './container';
import type { PlatformKit } from './kit';
import type { PackedDatabase } from './MPQDB';
import type { Settings } from './settings';

/** The version record that every build writes. */
export interface VersionRecord {
  codeVersion: number;
  dataVersion: number;
  /** Milliseconds since the epoch. */
  createTime: number;
}

/**
 * The values that live on the page itself, where the platform kit and the app shells can reach them. A module that
 * owns more of them adds them with `declare module '#page/page' { interface PageGlobals { ... } }`.
 */
export interface PageGlobals {
  ClientSettings?: Partial<Settings>;
  ClientVer?: VersionRecord;
  /** A debugging console that the hosting page may offer. */
  startDebugConsole?: () => void;
  /** Chooses test configuration containers on a development page. */
  Dev_Config_Ver?: string | number;

  KQSDK?: PlatformKit;
  /** The page's payment object; present when the platform kit logs the player in. */
  SDK?: { pay(order: string, done?: () => void): void };
  SDK_On_Game_Hide?: () => void;
  SDK_On_Game_Show?: () => void;
  /** The channel offers red packets for recharges. */
  SDK_Show_RedBag?: boolean;
  SDK_On_Game_veskNews?: () => void;
  SDK_On_Game_veskNews_state?: unknown;
  SDK_Hide_Act_Focus?: boolean;
  getMemoryDataCallBack?: (value: unknown) => void;
  sdk_ActBtnIconLink?: string;
  sdk_openPrivacyAgreement?: number | string;
  billing_point?: string;
  phone_model?: string;
  cps_id?: number | string;

  /** Installed by the engine script: starts the engine with the first scene. */
  boot?: () => Promise<void>;
  /** Installed by the engine script: the context that plays the sound, once there is one. */
  getAudioContext?: () => Pick<AudioContext, 'state' | 'resume'> | null | undefined;

  MPQDB?: PackedDatabase;
  /** The entries of the advance container. */
  resFileData?: EntryMap;
  advanceJsonList?: string[];
  /** Version hash by the key that `ResMD5.crypt` makes of an address. */
  resHashMap?: Record<string, string>;
  /** By address, the version hash of the copy that the browser's database holds. */
  resHashMap_local?: Record<string, string>;
  __urlHashMap?: Record<string, string>;
}

export const page = globalThis as PageGlobals;

/** The page's address. Without a browser it is that of a page at the root of localhost. */
export function pageAddress(): URL {
  return new URL(globalThis.location?.href ?? 'http://localhost/');
}

/** Whether the device is an iPhone or iPad; a newer iPad calls itself a Macintosh, but one with a touch screen. */
export function deviceRunsIOS(): boolean {
  const { userAgent = '', maxTouchPoints = 0 } = globalThis.navigator ?? {};
  return /iPhone|iPad|iPod/.test(userAgent) || (userAgent.includes('Macintosh') && maxTouchPoints > 1);
}
