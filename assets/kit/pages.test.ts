/*
 * Checks the built layouts against the art lists: a picture drawn with Chinese words must not be
 * the scenery of a block that `TallPage` lets grow. The names of such pictures are gathered first,
 * then each layout's growing blocks are looked up in its node tree.
 */
import { expect, test } from 'vitest';
import { buildLayouts } from '#tools/build/layouts';
import { listModules } from '#tools/lib/files';
import { modules } from '#tools/lib/modules';

/**
 * Just the parts of a built layout's JSON that the test reads.
 */
interface Laid {
  name: string;
  components?: { type: string; settings?: { grows?: string[]; spriteFrame?: { path?: string } } }[];
  children?: Laid[];
}

interface Work {
  name: string;
  params: { args?: unknown[] };
}

/** Pictures that were drawn with words on them. */
async function lettered(): Promise<Set<string>> {
  const lists = listModules('assets/look/features').filter((file) => file.endsWith('.art.ts'));
  const works: Work[] = (await Promise.all(lists.map((file) => modules.load(file)))).flatMap(
    (list) => list.default as Work[],
  );
  // A work without a second argument becomes the string "undefined", which holds no Han character,
  // and so counts as wordless.
  const hasWords = ({ params }: Work) => /\p{Script=Han}/u.test(String(params.args?.[1]));
  return new Set(works.filter(hasWords).map(({ name }) => name));
}

/**
 * A missing step gives undefined instead of throwing, so a growing block without scenery is passed
 * over.
 */
const below = (node: Laid | undefined, path: string) =>
  path.split('/').reduce((parent, name) => parent?.children?.find((child) => child.name === name), node);

test('on a tall screen no picture grows that has words on it: they would be cut off at its sides', async () => {
  const words = await lettered();
  // With an empty set the check below would pass without comparing anything.
  expect(words.size).toBeGreaterThan(50);
  const { value } = await buildLayouts();
  const cut = Object.entries(value).flatMap(([path, text]) => {
    const { root }: { root: Laid } = JSON.parse(text);
    // Layouts without a `TallPage` on their root have no settings here and add nothing to the
    // result.
    const { settings } = root.components?.find(({ type }) => type === 'TallPage') ?? {};
    return (settings?.grows ?? []).flatMap((grown) => {
      const image = below(root, `page/${grown}/scenery/image`);
      const src = image?.components?.find(({ type }) => type === 'Sprite')?.settings?.spriteFrame?.path;
      return src && words.has(src) ? `${path}: ${src}` : [];
    });
  });
  expect(cut).toEqual([]);
});
