import { ExtensionType, extensions, type GLTextureUploader, glUploadImageResource } from 'pixi.js';

/**
 * The browser copies what it uploads. Up to about a megabyte it has memory for that at hand; a larger copy makes it ask
 * the system for pages, which takes twenty times as long as the copying.
 */
const STRIP_BYTES = 500_000;
const BYTES_PER_PIXEL = 4;

/** Only bitmaps: an image element would be decoded anew for each strip. */
const uploadInStrips: GLTextureUploader = {
  id: 'image',
  upload(source, glTexture, gl, webGLVersion, target = glTexture.target, ...rest) {
    const { resource } = source;
    const { width, height } = resource;
    const rows = Math.ceil(STRIP_BYTES / BYTES_PER_PIXEL / width);
    if (webGLVersion < 2 || !(resource instanceof ImageBitmap) || rows >= height) {
      glUploadImageResource.upload(source, glTexture, gl, webGLVersion, target, ...rest);
      return;
    }
    const { internalFormat, format, type } = glTexture;
    gl.texImage2D(target, 0, internalFormat, width, height, 0, format, type, null);
    for (let top = 0; top < height; top += rows) {
      gl.pixelStorei(gl.UNPACK_SKIP_ROWS, top);
      gl.texSubImage2D(target, 0, 0, top, width, Math.min(rows, height - top), format, type, resource);
    }
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
    glTexture.width = width;
    glTexture.height = height;
  },
};

extensions.add({ type: ExtensionType.TextureUploaderWebGL, name: 'image', ref: uploadInStrips });
