import { download } from './download';
import { page, type VersionRecord } from './page';
import { pageFolder } from './settings';

const ANSWER_WITHIN_MS = 5000;

/** Of the index page, which may be an old copy. It asks for its `version.js` anew each time, so that tells nothing of it. */
function ownTime(): number | undefined {
  const built = globalThis.document?.querySelector<HTMLMetaElement>('meta[name=built]')?.content;
  return built ? Number(built) : page.ClientVer?.createTime;
}

/** Whether the host has another build by now, whose files have other names than this page asks for. */
export async function isOutdated(): Promise<boolean> {
  try {
    const request = new Request(`${pageFolder()}/version.js`, { cache: 'no-store' });
    const script = await download(request, (reply) => reply.text(), ANSWER_WITHIN_MS);
    const present: VersionRecord = JSON.parse(script.slice(script.indexOf('{'), script.lastIndexOf('}') + 1));
    const own = ownTime();
    return own !== undefined && present.createTime !== own;
  } catch {
    return false;
  }
}
