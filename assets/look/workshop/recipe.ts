/** An `*.art.ts` is a recipe file that holds only a list, and so counts only through its params. */
export const RECIPE_FILE = /\.(recipe|art)\.ts$/;

/** One file for the store; `file` is its path under `assets/res`, with the ending. */
export interface Output {
  file: string;
  data: Uint8Array | string;
}

/** What a recipe hands back: files, or promises of files, in lists of any depth. */
export type Yield = Output | readonly Yield[] | Promise<Output | readonly Yield[]>;

/** A named job that yields files for the store. Every `*.recipe.ts` under `assets/look` default-exports a list of them. */
export interface Recipe {
  /** Unique and without blanks; by habit the resource path of its main file. */
  name: string;
  /** What sets this recipe apart from its neighbours. Functions in it count by their source text. */
  params: unknown;
  draw(): Yield;
}

/**
 * Declares a recipe. It is drawn again when `params` or any code that its file imports has changed. The exported
 * constants of a `*.list.ts` file are the exception: they count only through `params`, so that one more entry in a
 * list draws only that entry.
 */
export function recipe<Params>(name: string, params: Params, draw: (params: Params, name: string) => Yield): Recipe {
  return { name, params, draw: () => draw(params, name) };
}

/** One recipe for each entry of a list, named `prefix + key`. */
export function recipes<Params>(
  prefix: string,
  list: Readonly<Record<string, Params>>,
  draw: (params: Params, name: string) => Yield,
): Recipe[] {
  return Object.entries(list).map(([key, params]) => recipe(prefix + key, params, draw));
}

export async function collect(result: Yield): Promise<Output[]> {
  const settled = await result;
  return 'file' in settled ? [settled] : (await Promise.all(settled.map(collect))).flat();
}
