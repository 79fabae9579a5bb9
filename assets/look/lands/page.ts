/*
 * Runs inside a browser page, where WebGL is at hand, and returns the finished pixels to the
 * caller. Each pass covers the picture in strips of rows and leaves its result in one of two float
 * textures, which swap roles so that the next pass can read it. The last pass goes to the canvas,
 * which is then read back.
 */
import type { Pixels } from '#look/workshop/pixels';

const WHOLE_SCREEN = '#version 300 es\nlayout(location = 0) in vec2 at; void main() { gl_Position = vec4(at, 0, 1); }';
/** One long draw call would be taken for a hung graphics card. */
const ROWS_PER_CALL = 48;

/** Runs fragment shaders one after another, each reading the one before it. `lists` fill their `vec4` arrays. */
export function runPasses(width: number, height: number, passes: string[], lists: Record<string, number[]>): Pixels {
  const canvas = new OffscreenCanvas(width, height);
  const gl = canvas.getContext('webgl2', { preserveDrawingBuffer: true, antialias: false })!;
  // Without this extension a float texture cannot be drawn into.
  gl.getExtension('EXT_color_buffer_float');
  gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer());
  // One triangle with corners at -1 and 3 covers the whole square from -1 to 1.
  gl.bufferData(gl.ARRAY_BUFFER, new Float32Array([-1, -1, 3, -1, -1, 3]), gl.STATIC_DRAW);
  gl.enableVertexAttribArray(0);
  gl.vertexAttribPointer(0, 2, gl.FLOAT, false, 0, 0);
  gl.enable(gl.SCISSOR_TEST);
  const targets = [target(gl, width, height), target(gl, width, height)];
  for (const [index, source] of passes.entries()) {
    const program = compile(gl, source);
    gl.useProgram(program);
    // A pass that does not use a list has no location for it, and WebGL ignores a value set at a
    // null location.
    for (const [name, values] of Object.entries(lists)) gl.uniform4fv(gl.getUniformLocation(program, name), values);
    // Pass 0 writes target 0 and reads target 1, pass 1 the reverse. A pass must not read the
    // texture it is writing.
    gl.bindFramebuffer(gl.FRAMEBUFFER, index < passes.length - 1 ? targets[index % 2].frame : null);
    gl.bindTexture(gl.TEXTURE_2D, targets[(index + 1) % 2].texture);
    for (let row = 0; row < height; row += ROWS_PER_CALL) {
      gl.scissor(0, row, width, ROWS_PER_CALL);
      gl.drawArrays(gl.TRIANGLES, 0, 3);
      // Waits for the strip, so that the calls do not pile up into one long job.
      gl.finish();
    }
  }
  // Reading through a 2D canvas gives the rows from the top, where WebGL's own reading starts at
  // the bottom.
  const copy = new OffscreenCanvas(width, height).getContext('2d')!;
  copy.drawImage(canvas, 0, 0);
  const { data } = copy.getImageData(0, 0, width, height);
  // A lost context makes WebGL calls do nothing instead of throwing, so it has to be asked for.
  if (gl.isContextLost()) throw new Error('the graphics context was lost while painting');
  return { width, height, data };
}

function target(gl: WebGL2RenderingContext, width: number, height: number) {
  const [texture, frame] = [gl.createTexture(), gl.createFramebuffer()];
  gl.bindTexture(gl.TEXTURE_2D, texture);
  gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA32F, width, height, 0, gl.RGBA, gl.FLOAT, null);
  // Float textures of this size per channel cannot be smoothed without a further extension, and
  // the default filter expects mipmaps.
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.NEAREST);
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MAG_FILTER, gl.NEAREST);
  gl.bindFramebuffer(gl.FRAMEBUFFER, frame);
  gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, texture, 0);
  return { texture, frame };
}

function compile(gl: WebGL2RenderingContext, fragment: string): WebGLProgram {
  const program = gl.createProgram();
  for (const kind of [gl.VERTEX_SHADER, gl.FRAGMENT_SHADER]) {
    const shader = gl.createShader(kind)!;
    gl.shaderSource(shader, kind === gl.VERTEX_SHADER ? WHOLE_SCREEN : fragment);
    gl.compileShader(shader);
    if (!gl.getShaderParameter(shader, gl.COMPILE_STATUS)) throw new Error(gl.getShaderInfoLog(shader) ?? '');
    gl.attachShader(program, shader);
  }
  gl.linkProgram(program);
  return program;
}
