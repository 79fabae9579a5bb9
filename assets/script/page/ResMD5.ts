import { GlobalConfig } from '#m/cfg/GlobalConfig';
import { RESOURCE_FOLDER, versionedName, versionKey, withoutVersion } from './hashedNames';
import { page, pageAddress } from './page';

function splitQuery(address: string): [file: string, rest: string] {
  const start = address.search(/[?#]/);
  return start < 0 ? [address, ''] : [address.slice(0, start), address.slice(start)];
}

function withoutProtocol(address: string): string {
  return address.replace(/^https?:/, '');
}

/** Resource-name hashing: a deployed file carries its version in its name, so that browsers may keep it for good. */
export const ResMD5 = {
  /** The deployed address of a file. An address that is not in the hash list, or already renamed, stays as it is. */
  rename(address: string): string {
    const hash = page.resHashMap?.[ResMD5.crypt(address)];
    const [file, query] = splitQuery(address);
    if (typeof hash !== 'string' || versionedName(withoutVersion(file), hash) === file) return address;
    return versionedName(file, hash) + query;
  },

  /** The address that `rename` was given. */
  original(address: string): string {
    const [file, query] = splitQuery(address);
    const plain = withoutVersion(file) + query;
    return ResMD5.rename(plain) === address ? plain : address;
  },

  /** The key of an address in `resHashMap`: that of its path in the built folder, whichever host and root serve it. */
  crypt(address: string): string {
    const file = withoutProtocol(splitQuery(address)[0]);
    const resources = withoutProtocol(GlobalConfig.ResPath);
    const project = withoutProtocol(GlobalConfig.projectResURL);
    if (file.startsWith(`${resources}/`)) return versionKey(RESOURCE_FOLDER + file.slice(resources.length));
    return file.startsWith(`${project}/`) ? versionKey(file.slice(project.length)) : file;
  },

  /** A secure page may load nothing from a plain address. */
  turnSSL(address: string): string {
    return pageAddress().protocol === 'https:' ? address.replace(/^http:/, 'https:') : address;
  },
};
