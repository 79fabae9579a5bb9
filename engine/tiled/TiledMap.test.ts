/*
 * Checks tiled maps from the TMX text up to the triangles that a layer hands over for drawing. Two
 * helpers build the text of a small map, and a third loads it through an in-memory host and puts
 * it on the stage, which is cleared after each test. The last test needs no stage and calls the
 * parser directly.
 */
import { afterEach, expect, test } from 'vitest';
import { loader, type MeshPatch, Node, stage, TiledMap } from '#engine';
import { MemoryHost } from '#tests/support/memoryAssets';
import { parseTmx } from './parseTmx';

const tmx = (size: number, data: string, orientation = 'isometric') => `<?xml version="1.0"?>
<map orientation="${orientation}" width="${size}" height="${size}" tilewidth="20" tileheight="10">
  <tileset firstgid="1" name="ground" tilewidth="20" tileheight="10"><image source="ground.png" width="40"/></tileset>
  <tileset firstgid="5" name="trees" tilewidth="20" tileheight="20"><image source="trees.png" width="40"/></tileset>
  <layer name="camp" width="${size}" height="${size}">${data}</layer>
  <objectgroup name="city"><object gid="6" x="15" y="5" width="20" height="20"/></objectgroup>
</map>`;
/**
 * The line breaks around the numbers are part of the input, so the reader has to skip them.
 */
const csv = (tiles: number[]) => `<data encoding="csv">\n${tiles.join(',')}\n</data>`;

async function show(text: string): Promise<TiledMap> {
  await MemoryHost.start({ pictures: ['i/map/ground', 'i/map/trees'], maps: { 'i/map/one': text } });
  const map = new Node().addComponent(TiledMap);
  map.tmxAsset = await loader.loadAsync('tiledMap', 'i/map/one');
  stage.canvas.addChild(map.node);
  return map;
}

afterEach(() => stage.clear());

test('tiles come from the right picture and stand on their cells; a copy of a layer has tiles of its own', async () => {
  const map = await show(tmx(2, csv([4, 0, 0, 6])));
  const layer = map.getLayer('camp')!;
  const copy = map.addLayer({ ...layer.info, name: 'camp2' });
  copy.setTileGIDAt(0, 1, 1);
  // Column 3 of row 0 lies outside, yet 0 * 2 + 3 is the index of the 6, so a check of the index
  // alone would not do.
  expect([layer.getTileGIDAt(1, 1), copy.getTileGIDAt(1, 1), layer.getTileGIDAt(3, 0)]).toEqual([6, 0, 0]);

  const corners = (layer.paint() as MeshPatch[]).map(({ texture, positions, texels }) => [
    texture.name,
    ...positions.slice(0, 2),
    ...texels.slice(0, 2),
  ]);
  // Id 4 is the ground's fourth tile: second column, second row, texel 20, 10. The tree is twice
  // as tall as its cell, so its top left corner meets that of the ground tile one cell further
  // back.
  expect(corners).toEqual([
    ['ground', -10, 10, 20, 10],
    ['trees', -10, 10, 20, 0],
  ]);
  const [city] = map.getObjectGroup('city');
  expect(map.tmxAsset!.positionOf(city)).toEqual(layer.getPositionAt(1, 0));

  map.tmxAsset = null;
  expect(map.node.children).toEqual([]);
});

test.each(['isometric', 'orthogonal'])('a point near the centre of an %s cell lies in that cell', async (kind) => {
  const asset = (await show(tmx(3, csv(Array(9).fill(1)), kind))).tmxAsset!;
  for (let cell = 0; cell < 9; cell++) {
    const [x, y] = [cell % 3, Math.floor(cell / 3)];
    const centre = asset.centreOf(x, y);
    // On the isometric map this adds 0.4 to the column and nothing to the row: 0.5 becomes 0.9,
    // still the same cell.
    expect(asset.cellAt({ x: centre.x + 4, y: centre.y - 2 })).toEqual({ x, y });
  }
});

test('of a large map only the part near the screen is drawn, and a drag brings the next part', async () => {
  const map = await show(tmx(600, csv(Array(600 * 600).fill(1)), 'orthogonal'));
  const [layer] = map.getLayers();
  const [{ indices }] = layer.paint() as MeshPatch[];
  expect(indices.length / 6).toBeLessThan(2 * 36 * 128);

  let repaints = 0;
  layer.node.repaint = () => repaints++;
  // The counts are running totals.
  for (const [x, expected] of [
    [30, 0],
    [300, 1],
  ]) {
    map.node.x = x;
    stage.step();
    expect(repaints).toBe(expected);
  }
});

test('base64 layers are read, and what cannot be read says why', () => {
  // 300 does not fit into one byte, so reading byte by byte would fail here.
  const packed = Buffer.from(new Uint32Array([300]).buffer).toString('base64');
  expect([...parseTmx(tmx(1, `<data encoding="base64">${packed}</data>`)).layers[0].tiles]).toEqual([300]);
  expect(() => parseTmx(tmx(1, `<data encoding="base64" compression="zlib">${packed}</data>`))).toThrow('uncompressed');
  expect(() => parseTmx(tmx(2, csv([1, 2, 3])))).toThrow('2 x 2');
});
