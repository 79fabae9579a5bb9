import { basename } from 'node:path';
import sharp from 'sharp';

/** Eight to a page: any smaller, and their texts could not be read. */
const COLUMNS = 4;
const PER_PAGE = 8;
const CELL_WIDTH = 480;
const GAP = 8;
const CAPTION = 28;

/** Lays pictures of one size side by side, each under its name. Writes `<stem>.png`, `<stem>-2.png` ... and gives them. */
export async function writeContactSheets(pictures: string[], stem: string): Promise<string[]> {
  const files: string[] = [];
  for (let first = 0; first < pictures.length; first += PER_PAGE) {
    const file = `${stem}${first > 0 ? `-${files.length + 1}` : ''}.png`;
    await writePage(pictures.slice(first, first + PER_PAGE), file);
    files.push(file);
  }
  return files;
}

async function writePage(pictures: string[], file: string): Promise<void> {
  const own = await sharp(pictures[0]).metadata();
  const columns = Math.min(pictures.length, own.width > own.height ? COLUMNS / 2 : COLUMNS);
  const width = Math.min(own.width, Math.floor((CELL_WIDTH * COLUMNS) / columns));
  const height = Math.round((own.height * width) / own.width);
  const cells = pictures.map(async (picture, index) => {
    const left = GAP + (index % columns) * (width + GAP);
    const top = Math.floor(index / columns) * (CAPTION + height);
    const name = basename(picture, '.png').replace(/[<&]/g, ' ');
    const caption = `<svg width="${width}" height="${CAPTION}"><text y="21" font-size="18" font-family="sans-serif">${name}</text></svg>`;
    return [
      { input: Buffer.from(caption), left, top },
      {
        input: await sharp(picture).resize(width, height).png({ compressionLevel: 0 }).toBuffer(),
        left,
        top: top + CAPTION,
      },
    ];
  });
  const page = {
    width: GAP + columns * (width + GAP),
    height: GAP + Math.ceil(pictures.length / columns) * (CAPTION + height),
  };
  await sharp({ create: { ...page, channels: 3, background: '#dde3e0' } })
    .composite((await Promise.all(cells)).flat())
    .png({ compressionLevel: 3 })
    .toFile(file);
}
