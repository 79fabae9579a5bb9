/** A child process that draws one recipe after another, as it is told. */
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { GlobalFonts } from '@napi-rs/canvas';
import { mendedBrush } from '#look/fonts/mendedBrush';
import { writeAtomically } from '#tools/lib/files';
import { collect, type Recipe } from './recipe';

export interface Order {
  recipeFile: string;
  name: string;
  store: string;
}

export type Report = { files: string[]; bytes: number } | { error: string };

/** Here and not where lettering is set: what a recipe imports counts in its stamp, and every picture would be drawn anew. */
const brushIsReady = mendedBrush().then((data) => GlobalFonts.register(data, 'look-brush'));

async function paint({ recipeFile, name, store }: Order): Promise<Report> {
  await brushIsReady;
  const all: Recipe[] = (await import(pathToFileURL(recipeFile).href)).default;
  const outputs = await collect(all.find((recipe) => recipe.name === name)!.draw());
  let bytes = 0;
  for (const { file, data } of outputs) {
    writeAtomically(join(store, file), data);
    bytes += Buffer.byteLength(data);
  }
  return { files: outputs.map(({ file }) => file), bytes };
}

process.on('message', async (order: Order) => {
  process.send?.(await paint(order).catch((error) => ({ error: String(error?.stack ?? error) })));
});
process.on('disconnect', () => process.exit());
