import { AudEng } from '#m/mgr/AudEng';
import type { Swaps } from './Swaps';

/** Tells of whatever is asked for as an effect and is no sound, which the player would miss without a word. */
export function watchSounds(swaps: Swaps, report: (finding: string) => void): void {
  const { playEffectMusic } = AudEng.prototype;
  swaps.set(AudEng.prototype, {
    playEffectMusic(this: AudEng, ...effect: Parameters<AudEng['playEffectMusic']>) {
      const answer = playEffectMusic.apply(this, effect);
      if (answer === false) report(`no sound answers to ${effect[0]}`);
      return answer;
    },
  });
}
