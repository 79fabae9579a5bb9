import type { Label, Sprite } from '#engine';
import { setSprite } from '#m/uts/sprites';

/** So many places of a ranking, from the first, get a medal. */
export const MEDALS = 3;

export const hasMedal = (place: number) => place >= 1 && place <= MEDALS;

/** The medal's picture is `medals` + place. Says whether the place has one. */
export function showMedal(medal: Sprite, place: number, medals: string): boolean {
  medal.node.active = hasMedal(place);
  if (medal.node.active) setSprite(medal, medals + place);
  return medal.node.active;
}

/** A medal, or the text where there is none. */
export function showPlace(medal: Sprite, label: Label, place: number, medals: string, text = String(place)): void {
  label.string = showMedal(medal, place, medals) ? '' : text;
}
