import type { Catalog, PictureEntry } from './formats';

/** What many pictures have in common. */
type Form = Omit<PictureEntry, 'px'> & { isSheet?: true };

/** The catalog as it travels. Its pictures and sheets, nearly all of it, stand in columns: those compress far better. */
export interface PackedCatalog extends Omit<Catalog, 'pictures'> {
  /** Each folder with its names, parted by slashes. The three columns below follow this order. */
  folders: [folder: string, names: string][];
  widths: number[];
  heights: number[];
  formIndexes: number[];
  forms: Form[];
}

/** The catalog that the first screens need, and one of the other pictures and sheets and of the rarer characters. */
export function partCatalog(catalog: Catalog, isFirst: (picture: string) => boolean): [first: Catalog, rest: Catalog] {
  const { pictures, documents, supplements, ...small } = catalog;
  const part = (isWanted: (picture: string) => boolean) => ({
    pictures: Object.fromEntries(Object.entries(pictures).filter(([path]) => isWanted(path))),
    sheet: documents.sheet.filter(isWanted),
  });
  const first = part(isFirst);
  const rest = part((path) => !isFirst(path));
  return [
    { ...small, pictures: first.pictures, documents: { ...documents, sheet: first.sheet }, isPart: true },
    {
      pictures: rest.pictures,
      sounds: {},
      texts: {},
      documents: { prefab: [], sheet: rest.sheet, font: [], skeleton: [], json: [] },
      typefaces: [],
      supplements,
    },
  ];
}

export function packCatalog({ pictures, documents, ...rest }: Catalog): PackedCatalog {
  const folders = new Map<string, string[]>();
  for (const path of Object.keys(pictures)) {
    const folder = path.slice(0, path.lastIndexOf('/') + 1);
    folders.set(folder, [...(folders.get(folder) ?? []), path.slice(folder.length)]);
  }
  const paths = [...folders].flatMap(([folder, names]) => names.map((name) => folder + name));
  const sheets = new Set(documents.sheet);
  const formOfEach = paths.map((path) =>
    JSON.stringify({ ...pictures[path], px: undefined, isSheet: sheets.delete(path) || undefined }),
  );
  const forms = [...new Set(formOfEach)];
  return {
    ...rest,
    documents: { ...documents, sheet: [...sheets] },
    folders: [...folders].map(([folder, names]) => [folder, names.join('/')]),
    widths: paths.map((path) => pictures[path].px[0]),
    heights: paths.map((path) => pictures[path].px[1]),
    formIndexes: formOfEach.map((form) => forms.indexOf(form)),
    forms: forms.map((form) => JSON.parse(form)),
  };
}

export function unpackCatalog({ folders, widths, heights, formIndexes, forms, ...rest }: PackedCatalog): Catalog {
  const pictures: Catalog['pictures'] = {};
  const sheet = [...rest.documents.sheet];
  const paths = folders.flatMap(([folder, names]) => names.split('/').map((name) => folder + name));
  paths.forEach((path, index) => {
    const { isSheet, ...form } = forms[formIndexes[index]];
    pictures[path] = { ...form, px: [widths[index], heights[index]] };
    if (isSheet) sheet.push(path);
  });
  return { ...rest, pictures, documents: { ...rest.documents, sheet } };
}
