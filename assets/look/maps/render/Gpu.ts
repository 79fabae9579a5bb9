/*
 * Wraps a WebGL 2 context for drawing into textures instead of onto a page. Shader sources become
 * programs, and textures are made alone or bundled into targets with a framebuffer. A pass binds
 * its target first, then selects a program with its uniforms, then draws; `fill` does all three
 * for full-screen work, and `read` brings a result back to memory. The context's bindings are
 * shared state that most calls change, so nothing should count on an earlier binding. Failures in
 * shaders, uniforms and reading are thrown as errors.
 */
import type { Vec2 } from '../geometry/math';

type Gl = WebGL2RenderingContext;

/** Each is the stored format, the channels and the type in which data is handed over. */
const FORMATS = {
  bytes: ['RGBA8', 'RGBA', 'UNSIGNED_BYTE'],
  halves: ['RGBA16F', 'RGBA', 'HALF_FLOAT'],
  floats: ['RGBA32F', 'RGBA', 'FLOAT'],
  float: ['R32F', 'RED', 'FLOAT'],
  depth: ['DEPTH_COMPONENT32F', 'DEPTH_COMPONENT', 'FLOAT'],
} as const;

interface TextureOptions {
  /**
   * Left out, the texture starts as zeros.
   */
  data?: ArrayBufferView;
  smooth?: boolean;
  repeat?: boolean;
}

/** Somewhere to draw to. */
export interface Target {
  size: Vec2;
  framebuffer: WebGLFramebuffer;
  /**
   * The place in this list is the number of the shader's output and also the `colour` that `read`
   * takes.
   */
  colours: WebGLTexture[];
  depth?: WebGLTexture;
}

/** By name in the shader: a float, the floats of a vector or an array, or a texture. */
export type Uniforms = Record<string, number | readonly number[] | WebGLTexture>;

/** The little of WebGL that the renderer needs. */
export class Gpu {
  readonly gl: Gl;

  constructor() {
    // One pixel is enough, as the drawing goes to framebuffers of their own size.
    const gl = new OffscreenCanvas(1, 1).getContext('webgl2', { antialias: false });
    // The first extension allows drawing into float textures, the second smooth sampling of 32-bit
    // ones.
    if (!gl?.getExtension('EXT_color_buffer_float') || !gl.getExtension('OES_texture_float_linear')) {
      throw new Error('Maps need WebGL 2 with float textures');
    }
    this.gl = gl;
  }

  program(vertex: string, fragment: string): WebGLProgram {
    const { gl } = this;
    const program = gl.createProgram();
    for (const [stage, source] of [
      [gl.VERTEX_SHADER, vertex],
      [gl.FRAGMENT_SHADER, fragment],
    ] as const) {
      const shader = gl.createShader(stage)!;
      gl.shaderSource(shader, source);
      gl.compileShader(shader);
      if (!gl.getShaderParameter(shader, gl.COMPILE_STATUS)) throw new Error(`${gl.getShaderInfoLog(shader)}`);
      gl.attachShader(program, shader);
    }
    gl.linkProgram(program);
    if (!gl.getProgramParameter(program, gl.LINK_STATUS)) throw new Error(`${gl.getProgramInfoLog(program)}`);
    return program;
  }

  /** Selects the program and sets every uniform that it uses. */
  use(program: WebGLProgram, uniforms: Uniforms): void {
    const { gl } = this;
    gl.useProgram(program);
    // Texture units are handed out afresh on each call, in the order in which the program reports
    // its samplers.
    let unit = 0;
    for (let i = 0; i < gl.getProgramParameter(program, gl.ACTIVE_UNIFORMS); i++) {
      const { name, type } = gl.getActiveUniform(program, i)!;
      const location = gl.getUniformLocation(program, name);
      // WebGL reports an array as `name[0]`, while callers give the bare name.
      const value = uniforms[name.replace('[0]', '')];
      // A value the program doesn't use is ignored, but a missing one stops the drawing instead of
      // leaving an old value in place.
      if (value === undefined) throw new Error(`No value for ${name}`);
      if (type === gl.SAMPLER_2D) {
        gl.activeTexture(gl.TEXTURE0 + unit);
        gl.bindTexture(gl.TEXTURE_2D, value);
        gl.uniform1i(location, unit++);
        continue;
      }
      // Brings a single number and a list into the same form: 3 becomes [3].
      const floats = [value].flat() as number[];
      if (floats.length === 0) continue;
      // The last branch takes whatever is left as a vec4, so shaders must keep to floats, vectors
      // of floats and 2D samplers.
      if (type === gl.FLOAT) gl.uniform1fv(location, floats);
      else if (type === gl.FLOAT_VEC2) gl.uniform2fv(location, floats);
      else if (type === gl.FLOAT_VEC3) gl.uniform3fv(location, floats);
      else gl.uniform4fv(location, floats);
    }
  }

  texture(
    [width, height]: Vec2,
    format: keyof typeof FORMATS,
    { data, smooth, repeat }: TextureOptions = {},
  ): WebGLTexture {
    const { gl } = this;
    const [stored, channels, type] = FORMATS[format].map((name) => gl[name]);
    const texture = gl.createTexture();
    gl.bindTexture(gl.TEXTURE_2D, texture);
    gl.texImage2D(gl.TEXTURE_2D, 0, stored, width, height, 0, channels, type, data ?? null);
    // The filters have to be set: WebGL's default for shrinking expects mipmaps, and none are made
    // here.
    for (const filter of [gl.TEXTURE_MIN_FILTER, gl.TEXTURE_MAG_FILTER]) {
      gl.texParameteri(gl.TEXTURE_2D, filter, smooth ? gl.LINEAR : gl.NEAREST);
    }
    for (const wrap of [gl.TEXTURE_WRAP_S, gl.TEXTURE_WRAP_T]) {
      gl.texParameteri(gl.TEXTURE_2D, wrap, repeat ? gl.REPEAT : gl.CLAMP_TO_EDGE);
    }
    return texture;
  }

  target(size: Vec2, formats: readonly (keyof typeof FORMATS)[], options?: TextureOptions): Target {
    const { gl } = this;
    // Depth is taken out before counting, so ['halves', 'depth', 'float'] puts the float texture
    // at colour 1.
    const colours = formats.filter((format) => format !== 'depth').map((format) => this.texture(size, format, options));
    // Gets no options, because a depth texture read as plain values can't be filtered smoothly.
    const depth = formats.includes('depth') ? this.texture(size, 'depth') : undefined;
    const framebuffer = gl.createFramebuffer();
    gl.bindFramebuffer(gl.FRAMEBUFFER, framebuffer);
    for (const [i, colour] of colours.entries()) {
      gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0 + i, gl.TEXTURE_2D, colour, 0);
    }
    if (depth) gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.DEPTH_ATTACHMENT, gl.TEXTURE_2D, depth, 0);
    // Without this list just the first colour would be written.
    gl.drawBuffers(colours.map((_, i) => gl.COLOR_ATTACHMENT0 + i));
    return { size, framebuffer, colours, depth };
  }

  /** Starts drawing to the target, with its depth cleared. */
  begin({ size, framebuffer, depth }: Target): void {
    const { gl } = this;
    gl.bindFramebuffer(gl.FRAMEBUFFER, framebuffer);
    gl.viewport(0, 0, ...size);
    gl.enable(gl.DEPTH_TEST);
    // 1 is the furthest depth. The colours keep their old content, so a pass that doesn't cover
    // the target must clear them itself.
    if (depth) gl.clearBufferfv(gl.DEPTH, 0, [1]);
  }

  /** Runs a full-screen program once for every pixel of the target. */
  fill(target: Target, program: WebGLProgram, uniforms: Uniforms = {}): void {
    this.begin(target);
    this.use(program, uniforms);
    // No vertex data is bound, so the vertex shader has to work out the three corners from
    // `gl_VertexID`.
    this.gl.bindVertexArray(null);
    this.gl.drawArrays(this.gl.TRIANGLES, 0, 3);
  }

  /**
   * `into` needs four entries for each pixel, even for a texture of one channel: 100 by 50 pixels
   * take 20,000. Use bytes for a `bytes` texture and floats for the float formats. The first row
   * is the bottom one in WebGL's terms.
   */
  read<Data extends Uint8Array | Float32Array>(target: Target, colour: number, into: Data): Data {
    const { gl } = this;
    gl.bindFramebuffer(gl.FRAMEBUFFER, target.framebuffer);
    gl.readBuffer(gl.COLOR_ATTACHMENT0 + colour);
    gl.readPixels(0, 0, ...target.size, gl.RGBA, into instanceof Uint8Array ? gl.UNSIGNED_BYTE : gl.FLOAT, into);
    // WebGL keeps an error until it is asked for, so this can also report one from an earlier
    // call.
    const error = gl.getError();
    if (error) throw new Error(`WebGL error ${error}: the picture would be wrong`);
    return into;
  }
}
