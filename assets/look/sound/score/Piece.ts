import type { Filter } from '../dsp/Biquad';
import type { Hall } from '../dsp/hall';
import type { Breakpoint } from '../dsp/signal';
import type { Harmony } from './Harmony';
import type { Player, Seat } from './Player';

/** A piece of music that loops. */
export interface Piece<Name extends string = string> {
  /** Seeds the small unevenness of the playing. */
  name: string;
  /** The pitch of degree 1. */
  key: number;
  /** Beats a minute. */
  tempo: number;
  /** One word a bar, see `Harmony`; they set the length of the piece. */
  chords: string;
  /** How strongly all play, by bar; straight lines join the points. */
  dynamics: Breakpoint[];
  /** Below 1 short notes are detached, which suits lively pieces. */
  articulation?: number;
  /** Phrases of eight bars, the first at `firstBar`, start a touch forward and broaden at their end. */
  rubato?: { depth: number; firstBar: number };
  hall: Hall;
  filters?: Filter[];
  /** In LUFS. */
  loudness: number;
  seats: Record<Name, Seat>;
  write(players: Record<Name, Player>, harmony: Harmony): void;
}
