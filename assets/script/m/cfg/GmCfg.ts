import { host, isMiniGame } from '#m/sdk/host';
import { lasting } from '#m/uts/single';
import { IndexGlobal } from '#page/IndexGlobal';
import { deviceRunsIOS } from '#page/page';
import { getQueryVariable } from '#page/query';
import { ResMD5 } from '#page/ResMD5';
import { GlobalConfig } from './GlobalConfig';

/** The client's view of the page: addresses, platform flags and address builders. */
export class GmCfg {
  static get I(): GmCfg {
    return lasting(GmCfg);
  }

  /** True while the page is hidden; written by the hidden-page watch. */
  IsGameHide = false;

  /** The client runs inside the iOS app shell. */
  get os_IOS_Native(): boolean {
    return host.RunM !== undefined;
  }

  get isIOS(): boolean {
    return this.os_IOS_Native || deviceRunsIOS();
  }

  /** The iOS shell pays through its own payment call. */
  get os_IOS_PayMent(): boolean {
    return host.RunM?.inAppPurchase === true;
  }

  /** The iOS shell asks for the offers of in-app purchase, whichever way it pays. */
  get os_IOS_PayMentChange(): boolean {
    return host.RunM?.inAppOffers === true;
  }

  /** Payment goes through the iOS shell or a mini-game platform. */
  get os_IOSPayOrTTGame(): boolean {
    return this.os_IOS_PayMent || isMiniGame();
  }

  /** The browser's own word on whether the page can be seen. */
  get isWindowHide(): boolean {
    return globalThis.document?.hidden ?? false;
  }

  get pingTaiUrl(): string {
    return IndexGlobal.Config.pingTaiUrl;
  }

  /** From the page globals, because only they know whether the page is secure and whether it uses the mirror. */
  get httpUri(): string {
    return IndexGlobal.httpUri;
  }

  get projectResURL(): string {
    return ResMD5.turnSSL(GlobalConfig.projectResURL);
  }

  get ResPath(): string {
    return ResMD5.turnSSL(GlobalConfig.ResPath);
  }

  get VER(): string {
    return GlobalConfig.VER;
  }

  get mergePrefabJson(): number {
    return GlobalConfig.mergePrefabJson;
  }

  /** An address as it was before it got its version hash. */
  getOrgResURL(address: string): string {
    return ResMD5.original(address);
  }

  /** The deployed address of a remote resource; `path` begins with "/". */
  getResURL2(path: string): string {
    return ResMD5.rename(this.ResPath + path);
  }

  /** The same for the iOS shell, which reads the same resource host. */
  get0CURL(path: string): string {
    return this.getResURL2(path);
  }

  /** The raw value of a query key of the page; "" when it is absent. */
  getQueryValue(key: string): string {
    return getQueryVariable(key) || '';
  }
}
