import { GlTexture, GlTextureSystem, ImageSource } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import './uploadInStrips';

vi.hoisted(() => vi.stubGlobal('navigator', { userAgent: '' }));

/** As much of a graphics context as an upload needs: each row of a texture holds the number of the row that it shows. */
class Context {
  readonly UNPACK_SKIP_ROWS: number = 1;
  rows: (number | undefined)[] = [];
  private skipped = 0;

  pixelStorei(_name: number, rows: number): void {
    this.skipped = rows;
  }

  texImage2D(...values: unknown[]): void {
    const [, , , , height, , , , resource] = values as number[];
    this.rows = Array.from({ length: height }, (_, row) => (resource ? row + this.skipped : undefined));
  }

  texSubImage2D(...values: unknown[]): void {
    const [, , , top, , height] = values as number[];
    for (let row = 0; row < height; row++) this.rows[top + row] = row + this.skipped;
  }
}

class Bitmap {
  constructor(
    readonly width: number,
    readonly height: number,
  ) {}
}

test('a picture of any size arrives whole, and leaves the context as it was', () => {
  vi.stubGlobal('ImageBitmap', Bitmap);
  const gl = new Context();
  const { upload } = GlTextureSystem.uploadExtensions.image;
  for (const [width, height] of [
    [64, 64],
    [1664, 1442],
    [1200, 2000],
    [200_000, 3],
  ]) {
    const source = new ImageSource({ resource: new Bitmap(width, height) as unknown as ImageBitmap });
    upload(source, new GlTexture({} as WebGLTexture), gl as unknown as WebGL2RenderingContext, 2);
    expect(gl.rows, `${width} x ${height}`).toEqual(Array.from({ length: height }, (_, row) => row));
  }
});
