import { download } from './download';
import { page, type VersionRecord } from './page';
import { pageFolder } from './settings';

const ANSWER_WITHIN_MS = 5000;

/** Whether the host has another build by now, whose files have other names than this page asks for. */
export async function isOutdated(): Promise<boolean> {
  try {
    const request = new Request(`${pageFolder()}/version.js`, { cache: 'no-store' });
    const script = await download(request, (reply) => reply.text(), ANSWER_WITHIN_MS);
    const present: VersionRecord = JSON.parse(script.slice(script.indexOf('{'), script.lastIndexOf('}') + 1));
    return page.ClientVer !== undefined && present.createTime !== page.ClientVer.createTime;
  } catch {
    return false;
  }
}
