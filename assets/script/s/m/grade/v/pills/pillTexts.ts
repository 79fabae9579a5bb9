import { inBrown, inGreen } from '#m/uts/tints';
/** The rich texts of the windows in which pills are eaten. */

export const gainLine = (name: string, value: number) => `${inBrown(name)}${inGreen(`+${value}`)}`;
export const shareLine = (part: number, whole: number) => `${inGreen(part)}<color=#8d4a2c>/${whole}</c>`;
