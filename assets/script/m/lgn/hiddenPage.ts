import { GmCfg } from '#m/cfg/GmCfg';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';

const TICK_MS = 100;
const LONGEST_SHOWN_GAP_MS = 500;

/** Notices a hidden page by its slowed timers, which also works in web views that never say that they are hidden. */
export function watchHiddenPage(): void {
  let lastTick: number | undefined;
  setInterval(() => {
    const now = Date.now();
    const hidden = lastTick !== undefined && now - lastTick > LONGEST_SHOWN_GAP_MS;
    lastTick = now;
    if (hidden === GmCfg.I.IsGameHide) return;
    GmCfg.I.IsGameHide = hidden;
    E.I.onE(EId.On_Game_Hide, hidden);
  }, TICK_MS);
}
