import { RESOURCE_FOLDER } from '#page/hashedNames';
import { getQueryVariable } from '#page/query';
import { type Edition, pageFolder, settings } from '#page/settings';

const REPORT_PATH = '/r/button_new';

/** The page's global configuration: switches and addresses. `initGlobalConfig` fills in the addresses. */
export const GlobalConfig = {
  isOpenHearBeat: 1,
  /** When 0, only "allMap.txt" of the merged containers is loaded. */
  mergePrefabJson: 1,
  showLog: false,
  /** Shown on the login screen when there is no `ClientVer`. */
  VER: '',
  httpUri: '',
  httpsUri: '',
  /** Empty where the deployment has no report host. */
  BuryingpointUrl: '',
  BuryingpointUrls: '',
  /** Root of the remote resources. */
  ResPath: RESOURCE_FOLDER,
  ResTestPath: '',
  ResTestBasePath: '',
  /** Root of the client's own files: containers, descriptor, script packages. */
  projectResURL: '',
  LogoResPath: undefined as string | undefined,
};

/** Takes over the deployment's settings and adjusts them by the page's query. */
export function initGlobalConfig(): void {
  const deployment = settings();
  const { resourceHost } = deployment;
  GlobalConfig.showLog = deployment.showLog;
  GlobalConfig.LogoResPath = deployment.LogoResPath;
  GlobalConfig.projectResURL = pageFolder();
  GlobalConfig.ResTestPath = `${resourceHost}/Res4`;
  GlobalConfig.ResTestBasePath = `${resourceHost}/Res`;
  GlobalConfig.ResPath = chooseResourceRoot(resourceHost);

  useEdition(deployment);
  if (getQueryVariable('shenYu') && deployment.shenYu) useEdition(deployment.shenYu);
  if (getQueryVariable('orrin') && deployment.orrin) useEdition(deployment.orrin);
}

function chooseResourceRoot(host: string): string {
  if (getQueryVariable('resMd5')) return `${host}/VRLN_ResMD5`;
  const choice = getQueryVariable('res') || '';
  if (choice === 'test') return GlobalConfig.ResTestPath;
  if (choice === 'md5') return `${host}/Resmd5`;
  return /^[1-6]$/.test(choice) ? GlobalConfig.ResTestBasePath + choice : host + RESOURCE_FOLDER;
}

function useEdition({ webService, reportHost }: Edition): void {
  GlobalConfig.httpUri = webService.plain;
  GlobalConfig.httpsUri = webService.secure;
  GlobalConfig.BuryingpointUrl = reportHost?.plain ? reportHost.plain + REPORT_PATH : '';
  GlobalConfig.BuryingpointUrls = reportHost?.secure ? reportHost.secure + REPORT_PATH : '';
}
