import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { single } from '#m/uts/single';
import { steadyMs } from '#m/uts/steadyClock';
import { isOutdated } from '#page/release';

const ASK_EVERY_MS = 30_000;

/** Remembers the host's last answer for a while: what fails after a release fails in crowds. */
class Release {
  static get I(): Release {
    return single(Release);
  }

  private askedAt = -Infinity;
  private answer: Promise<boolean> = Promise.resolve(false);

  isOutdated(): Promise<boolean> {
    if (steadyMs() - this.askedAt < ASK_EVERY_MS) return this.answer;
    this.askedAt = steadyMs();
    this.answer = isOutdated();
    return this.answer;
  }
}

/** For whatever fails as it does in a page that is older than the host's release: if it is, the player is asked to load it anew. */
export async function tellIfOutdated(): Promise<boolean> {
  const isOld = await Release.I.isOutdated();
  if (isOld) E.I.onE(EId.On_Page_Outdated);
  return isOld;
}
