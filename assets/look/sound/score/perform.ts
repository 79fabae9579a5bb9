/*
 * Turns a piece into one finished stereo loop. The players first write their notes; then each part
 * is recorded, levelled and added both to the dry mix and to the hall's send, and the echo,
 * filters, compressor and mastering follow. The buffers share the length from `Timing`, and the
 * stages work on a circle, which keeps the seam of the loop inaudible. The order matters, since
 * the later levels are measured on what the earlier steps left.
 */
import { type Filter, filterLoop } from '../dsp/Biquad';
import { Dice } from '../dsp/Dice';
import { compressLoop, master } from '../dsp/dynamics';
import { reverberate } from '../dsp/hall';
import { overallLoudness } from '../dsp/loudness';
import { amplify, fromDecibels, locate, mixInto, type Stereo } from '../dsp/signal';
import { Harmony } from './Harmony';
import { BEATS_PER_BAR } from './notation';
import type { Piece } from './Piece';
import { type Band, type Instrument, Player } from './Player';
import { Take } from './Take';
import { Timing } from './Timing';

/** In LUFS, before the whole is mastered. */
const LEAD_LOUDNESS = -20;
/**
 * The mix is brought to this loudness first, so that the compressor works equally hard on a thin
 * piece and a full one.
 */
const COMPRESSOR_INPUT = -18;

/** How far each instrument sits below the leading voice, measured while it plays. */
const BALANCE: Record<Instrument, number> = {
  xiao: 0,
  dizi: -1,
  erhu: 0,
  gehu: -4,
  suona: -1.5,
  guzheng: -4.5,
  pipa: -4.5,
  yangqin: -11,
  ruan: -8,
  strings: -8.5,
  warm: -10,
  sheng: -13,
  choir: -7,
  stab: -9,
  bianzhong: -10,
  chime: -17,
  drum: -9,
  wood: -18,
  gong: -12,
  cymbals: -16,
  wind: -22,
};

const HALL_LEVEL = 1.9;
/**
 * Above 1, each side takes away some of the other side's echo, which widens the hall: the gains
 * come to about 2.57 for the own side and -0.67 for the other.
 */
const HALL_WIDTH = 1.7;
const HALL_FILTERS: Filter[] = [
  ['highPass', 170, 0.7],
  ['highShelf', 6000, 0.7, -3],
];
const MASTER_FILTERS: Filter[] = [
  ['highPass', 32, 0.7],
  ['lowShelf', 110, 0.7, 1.5],
  ['highShelf', 4500, 0.6, 3.5],
];

/** Rounds off the sharpest plucks and strokes, like tape. */
function soften(sample: number): number {
  // Samples up to 0.25 pass unchanged, and louder ones bend smoothly towards a limit of 0.6. A
  // sample of 0.6 comes out at about 0.52.
  const excess = Math.abs(sample) - 0.25;
  return excess > 0 ? Math.sign(sample) * (0.25 + 0.35 * Math.tanh(excess / 0.35)) : sample;
}

function rehearse(piece: Piece, harmony: Harmony): Record<string, Player> {
  const band: Band = {
    key: piece.key,
    harmony,
    dice: new Dice(`${piece.name}/score`),
    articulation: piece.articulation ?? 1,
    // The dynamics are laid out in bars, so the beat is converted before the level is read off
    // between two marks.
    levelAt(beat) {
      const { from, to, progress } = locate(piece.dynamics, beat / BEATS_PER_BAR);
      return from + (to - from) * progress;
    },
  };
  const players = Object.fromEntries(Object.entries(piece.seats).map(([name, seat]) => [name, new Player(seat, band)]));
  piece.write(players, harmony);
  return players;
}

/** One round of the piece, mixed and mastered; its end runs on into its beginning. */
export function perform(piece: Piece): Stereo {
  const harmony = new Harmony(piece.chords, piece.key);
  const timing = new Timing(piece, harmony.bars);
  const bus = (): Stereo => [new Float32Array(timing.samples), new Float32Array(timing.samples)];
  const [mix, send] = [bus(), bus()];

  for (const [name, { seat, notes }] of Object.entries(rehearse(piece, harmony))) {
    // A silent take has no loudness to level by.
    if (notes.length === 0) continue;
    // Dice of its own for every seat: a note more in one part does not shift the rolls of another.
    const take = new Take(seat, timing, harmony, new Dice(`${piece.name}/${name}`)).record(notes);
    // A pipa take measured at -26 is raised by -20 - 4.5 + 26 = 1.5 dB, before the seat's own
    // decibels.
    const gain = fromDecibels(LEAD_LOUDNESS + BALANCE[seat.instrument] + (seat.decibels ?? 0) - overallLoudness(take));
    for (const [side, channel] of take.entries()) {
      // Softening follows the gain, so its threshold applies to the balanced level. It is done in
      // place, and the hall hears the softened sound too.
      for (let i = 0; i < channel.length; i++) channel[i] = soften(channel[i] * gain);
      mixInto(mix[side], channel);
      mixInto(send[side], channel, seat.send);
    }
  }

  // Filtering the send rather than the echo keeps the low end from ever exciting the hall.
  for (const channel of send) filterLoop(channel, ...HALL_FILTERS);
  const echo = reverberate(send, { ...piece.hall, loop: true });
  for (const [side, channel] of mix.entries()) {
    mixInto(channel, echo[side], (HALL_LEVEL * (1 + HALL_WIDTH)) / 2);
    mixInto(channel, echo[1 - side], (HALL_LEVEL * (1 - HALL_WIDTH)) / 2);
    filterLoop(channel, ...MASTER_FILTERS, ...(piece.filters ?? []));
  }

  const measure = () => overallLoudness(mix);
  const toCompressor = fromDecibels(COMPRESSOR_INPUT - measure());
  // No result is taken here: the compression reaches `mix` because these calls work on its own
  // channels.
  compressLoop(mix.map((channel) => amplify(channel, toCompressor)));
  // `measure` is passed as a function, so the loudness can be taken again once the mix has
  // changed.
  master(mix, { measure, loudness: piece.loudness, ceiling: -2, loop: true });
  return mix;
}
