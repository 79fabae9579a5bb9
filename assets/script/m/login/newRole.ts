import { storedAccount } from '#m/lgn/ticket';
import type { ServerInfo } from '#m/sdk/servers';
import { storage } from '#m/uts/storage';
import { page } from '#page/page';

export type Sex = 1 | 2;

export interface RoleChoice {
  RoleID: number;
  Sex: Sex;
}

export const ROLE_MODELS: Record<Sex, string> = { 1: 'e/prefab/login/nanzhu1', 2: 'e/prefab/login/nvzhu1' };
export const BUTTON_SHIMMER = 'e/login/ui_8028';

/** The account for which a role is made. On a page with a kit, the token is the `sign` of the raw login reply. */
export function creatingAccount(): { accountId?: number | string; token?: string; addresses?: string } {
  const account = storedAccount();
  const token = (page.SDK ? account?.sign : undefined) ?? account?.token;
  return { accountId: account?.account_id, token, addresses: account?.ip };
}

/** The stored server list, in either of the two forms in which platform hosts give it. */
export function storedServers(): ServerInfo[] {
  type Stored = { data?: { server_info?: { all_server?: ServerInfo[] }; server_list?: ServerInfo[] } };
  const data = storage.getJson<Stored>('serverInfo')?.data;
  return data?.server_info?.all_server ?? data?.server_list ?? [];
}

/** The address of the same page in the folder of another client version. Host and query stay as they are. */
export function addressOfVersion(address: string, version: number | string): string {
  const url = new URL(address);
  url.pathname = url.pathname.replace(/\/v.*\//, () => `/v${encodeURIComponent(version)}/`);
  return url.href;
}

/** Of a second role on one server. */
export const HAS_A_ROLE = 23;

export function refusalText(msg: number | string): string {
  return { 22: '昵称重复!', [HAS_A_ROLE]: '一个区只能创建一个角色' }[Number(msg)] ?? String(msg);
}
