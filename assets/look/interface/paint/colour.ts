/**
 * Colour arithmetic: hex strings become channel triples, are blended in a straight line per
 * channel, and are spread into a table of 256. `ramp` places the stops, finds the pair round each
 * step and mixes it. Blended channels stay fractional, as nothing here rounds them.
 */
export type Rgb = readonly [red: number, green: number, blue: number];

/** Colours at even steps, or each with its place from 0 to 1. */
export type Stops = readonly (string | readonly [at: number, colour: string])[];

/** The line round every object. */
export const INK = '#3a1c0c';

export function clamp(value: number, low = 0, high = 1): number {
  return Math.max(low, Math.min(value, high));
}

export function smoothstep(from: number, to: number, value: number): number {
  const share = clamp((value - from) / (to - from));
  return share * share * (3 - 2 * share);
}

/** From "#rrggbb". */
export function rgb(hex: string): Rgb {
  const value = Number.parseInt(hex.slice(1), 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
}

export function mix(a: Rgb, b: Rgb, share: number): Rgb {
  return [a[0] + (b[0] - a[0]) * share, a[1] + (b[1] - a[1]) * share, a[2] + (b[2] - a[2]) * share];
}

export function faint(hex: string, opacity: number): string {
  return `rgba(${rgb(hex)},${opacity})`;
}

export function placed(stops: Stops): (readonly [at: number, colour: string])[] {
  // A bare colour's place comes from its index, so three land at 0, 0.5 and 1.
  return stops.map((stop, index) => (typeof stop === 'string' ? [index / (stops.length - 1), stop] : stop));
}

/** The stops as 256 colours. */
export function ramp(stops: Stops): Rgb[] {
  const places = placed(stops);
  return Array.from({ length: 256 }, (_, index) => {
    const at = index / 255;
    // Order 0 is passed over so that a stop comes before the match. The last place must reach 1,
    // or step 255 finds none.
    const next = places.findIndex(([place], order) => order > 0 && at <= place);
    const [[from, low], [to, high]] = [places[next - 1], places[next]];
    return mix(rgb(low), rgb(high), (at - from) / (to - from));
  });
}
