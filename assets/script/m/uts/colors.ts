import { Color } from '#engine';

interface QualityLook {
  word: string;
  /** For names on dark plates and pictures. */
  name: string;
  /** For names on paper: deep enough that small, heavy letters keep their strokes apart. */
  dark: string;
  stroke: string;
}

/** By quality; everything above the last looks like the last. */
const QUALITIES: readonly QualityLook[] = [
  { word: '白', name: '#fef8e6', dark: '#8d4a2c', stroke: '#3a1c0c' },
  { word: '绿', name: '#6fe05a', dark: '#17741a', stroke: '#185a2a' },
  { word: '蓝', name: '#62b9ff', dark: '#1c5fb8', stroke: '#174684' },
  { word: '紫', name: '#cf8cff', dark: '#8530bd', stroke: '#481f80' },
  { word: '橙', name: '#ffa63f', dark: '#b85300', stroke: '#983f0c' },
  { word: '红', name: '#ff5f58', dark: '#cc1f24', stroke: '#7c1218' },
  { word: '金', name: '#ffdc66', dark: '#946400', stroke: '#8f560a' },
  { word: '彩', name: '#ff8ad0', dark: '#bd2f78', stroke: '#5a1a52' },
  { word: '粉', name: '#fca6ca', dark: '#c73572', stroke: '#952c62' },
];

function lookOf(quality: number): QualityLook {
  return QUALITIES[Math.min(quality, QUALITIES.length - 1)] ?? QUALITIES[0];
}

export function hex2Rgba(hex: string): Color {
  return Color.fromHEX(hex);
}

/** For dark plates and pictures. */
export const getNamecolor = (quality: number) => lookOf(quality).name;
/** For paper. */
export const getDarkNamecolor = (quality: number) => lookOf(quality).dark;
export const getStrokeColor = (quality: number) => lookOf(quality).stroke;
export const getColor = (quality: number, dark = false) => (dark ? getDarkNamecolor(quality) : getNamecolor(quality));
export const realmColor = getDarkNamecolor;

/** "紫", as in "紫品". */
export const getQualityName = (quality: number) => lookOf(quality).word;
/** "紫色", as in "紫色装备". */
export const getQualityColorString = (quality: number) => `${lookOf(quality).word}色`;

/** Reached or done. */
export const green = () => hex2Rgba('#12a710');
/** Missed. */
export const red = () => hex2Rgba('#ff3e40');
/** The own entry of a ranking. */
export const yellow = () => hex2Rgba('#d99a00');
/** Ordinary text. */
export const brown = () => hex2Rgba('#8d4a2c');

export const gEnoughColor = (enough: boolean) => (enough ? green() : red());
export const showPropColor = (own: number, need: number) => gEnoughColor(own >= need);
