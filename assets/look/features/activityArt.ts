/** The pictures that every activity needs, from a list. Spread the result into the `art` of your own list file. */
import { banner, entrance } from '#look/make/index';

function drawnFrom<Line extends unknown[], Work>(folder: string, make: (...line: Line) => Work) {
  return (lines: Record<string, Line>) =>
    Object.fromEntries(Object.entries(lines).map(([name, line]) => [folder + name, make(...line)]));
}

/** By icon id, which is the activity's id unless its plan gives an `icon`. The lobby writes the name below it. */
export const entrances = drawnFrom('i/m/actIcn/', entrance);
/** By a name for the `BrPath` "i/m/newAct/banner/<name>". */
export const banners = drawnFrom('i/m/newAct/banner/', banner);
