import { GmCfg } from '#m/cfg/GmCfg';
import { isWeChatGame } from '#m/sdk/host';

/** Pixels of loaded pictures at which each delay reaches 0, and ms of delay for every pixel below that. */
const ROOMY = { frames: 140_000_000, pool: 100_000_000, msPerPixel: 0.006 };
const TIGHT = { frames: 40_000_000, pool: 30_000_000, msPerPixel: 0.004 };
const SHORT_DELAY_MS = 5000;

/** How long unused resources are kept: the more pixels are loaded, the shorter. No `pool` means "as it is". */
export function releaseDelays(area: number): { frames: number; pool?: number } {
  if (isWeChatGame() || GmCfg.I.isIOS) return { frames: SHORT_DELAY_MS };
  const { frames, pool, msPerPixel } = isSafari() ? TIGHT : ROOMY;
  return { frames: Math.max(0, frames - area) * msPerPixel, pool: Math.max(0, pool - area) * msPerPixel };
}

function isSafari(): boolean {
  const agent = globalThis.navigator?.userAgent ?? '';
  return agent.includes('Safari') && !/Chrom|Android/.test(agent);
}
