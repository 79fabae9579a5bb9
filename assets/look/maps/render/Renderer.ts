/*
 * Draws square pieces of a world into fixed-size targets and reads them back as plain arrays. The
 * constructor uploads the meshes and renders the noise picture once; after that, a piece goes
 * through shadow map, surfaces, light and finish in that order, because each step samples what an
 * earlier one has stored. A survey runs the surface step alone, on a target of its own, and reads
 * back the facts. The targets of a piece are shared by successive calls, so its pixels are read
 * out before the call returns.
 */
import type { Vec2 } from '../geometry/math';
import type { Role } from '../things/Model';
import type { World } from '../world/World';
import { Gpu, type Target, type Uniforms } from './Gpu';
import { Solid } from './Solid';
import { FAR, FINISH, FULL_SCREEN, NOISE_PICTURE, NOISE_SIZE } from './shaders/common';
import { GROUND_SURFACE, WATER_SURFACE } from './shaders/ground';
import { LIGHT } from './shaders/light';
import { FOR_CAMERA, FOR_SUN, SHADOW_CASTER } from './shaders/solid';
import { THING_SURFACE } from './shaders/things';
import { groundBlocks, waterSheet } from './terrain';
import { cameraSight, lampUniforms, landUniforms, moodUniforms, sunView, type View } from './uniforms';

/** The side of the squares in which a picture is drawn, in finished pixels. */
export const PIECE = 1024;
/** Drawn round each piece and cut off, since shade and mirror images look at their neighbours. */
const MARGIN = 100;
/**
 * Drawn pixels per finished pixel along each side, so surfaces and lit picture are (1024 + 2 *
 * 100) * 2 = 2448 pixels square. FINISH has the same factor of 2 written into litAt; the two must
 * change together.
 */
const OVERSAMPLING = 2;
const SHADOW_MAP_SIZE = 4096;

/**
 * The roles that throw shadows and that a survey counts as standing. 'low' is left out of both,
 * and piece adds it for the visible picture only.
 */
const STANDING: readonly Role[] = ['floor', 'tall', 'prop'];
/**
 * Passed to the thing shader as uFooting, on the scale of Surface.footing in the surface shader.
 */
const FOOTING: Record<Role, number> = { floor: 1, low: 0, prop: -1, tall: -1 };
/**
 * The order is that of the output locations in surfaceShader: colour and ink, normal and material,
 * facts. Halves and floats can hold the negative numbers that normals, nearness, footing and glow
 * need, which bytes cannot.
 */
const SURFACE_FORMATS = ['bytes', 'halves', 'floats', 'depth'] as const;
/** Which of the surface pictures holds nearness, part, footing and glow. */
const FACTS = 2;

/** Draws a world: shadow map, then surfaces at double size, then light. */
export class Renderer {
  /**
   * Stays the first field: the initialisers below run in order and already use it.
   */
  private readonly gpu = new Gpu();
  private readonly programs = {
    shadow: this.gpu.program(FOR_SUN, SHADOW_CASTER),
    thing: this.gpu.program(FOR_CAMERA, THING_SURFACE),
    ground: this.gpu.program(FOR_CAMERA, GROUND_SURFACE),
    water: this.gpu.program(FOR_CAMERA, WATER_SURFACE),
    light: this.gpu.program(FULL_SCREEN, LIGHT),
    finish: this.gpu.program(FULL_SCREEN, FINISH),
  };
  private readonly shadowMap = this.gpu.target(square(SHADOW_MAP_SIZE), ['depth']);
  private readonly surfaces = this.gpu.target(square((PIECE + 2 * MARGIN) * OVERSAMPLING), SURFACE_FORMATS);
  /**
   * The finish pass samples this picture exactly where four pixels meet, so it relies on smooth
   * filtering to average them.
   */
  private readonly lit = this.gpu.target(this.surfaces.size, ['bytes'], { smooth: true });
  private readonly finished = this.gpu.target(square(PIECE), ['bytes']);
  /**
   * What holds for the whole world. Uniforms that depend on the view are added at each draw.
   */
  private readonly uniforms: Uniforms;
  private readonly things: { role: Role; solid: Solid }[];
  private readonly ground: Solid[];
  /**
   * Kept in the order of world.land.waters, because the index gives each water its number.
   */
  private readonly waters: Solid[];

  constructor(private readonly world: World) {
    const { gpu } = this;
    // The picture has to repeat, since mottle looks it up far outside 0..1; its lattice wraps at
    // the edges, so no seam shows.
    const noise = gpu.target(square(NOISE_SIZE), ['halves'], { smooth: true, repeat: true });
    gpu.fill(noise, gpu.program(FULL_SCREEN, NOISE_PICTURE));
    this.uniforms = { uNoise: noise.colours[0], ...moodUniforms(world.plan), ...landUniforms(gpu, world) };
    // One Solid for each entry of world.instances, so all places of a mesh share one upload.
    this.things = Array.from(world.instances, ([{ role, mesh }, instances]) => ({
      role,
      solid: new Solid(gpu.gl, mesh, instances),
    }));
    this.ground = Array.from(groundBlocks(world.land), (mesh) => new Solid(gpu.gl, mesh));
    this.waters = world.land.waters.map((water) => new Solid(gpu.gl, waterSheet(water)));
  }

  /** One piece as RGBA, from this top-left corner in map pixels; `scale` is finished pixels per map pixel. */
  piece([left, top]: Vec2, scale: number): Uint8Array {
    const { gpu, programs, world } = this;
    // Length of the view's side in map pixels, margin included: at scale 2 it is 1224 / 2 = 612,
    // and the corner moves out by 100 / 2 = 50.
    const side = (PIECE + 2 * MARGIN) / scale;
    const view: View = [left - MARGIN / scale, top - MARGIN / scale, side, side];

    const sun = sunView(world.plan, view);
    gpu.begin(this.shadowMap);
    gpu.use(programs.shadow, sun.uniforms);
    // The sun's own test of sight is used here, not the camera's, since a thing outside the
    // picture can still throw its shadow into it. Water is not drawn into the shadow map.
    for (const solid of [...this.ground, ...STANDING.flatMap((role) => this.thingsOf(role))]) solid.draw(sun.inSight);

    this.drawSurfaces(this.surfaces, view, [...STANDING, 'low']);
    // Follows the order of SURFACE_FORMATS; the names must match the samplers in LIGHT.
    const [uColourAndInk, uNormalAndMaterial, uFacts] = this.surfaces.colours;
    gpu.fill(this.lit, programs.light, {
      ...this.uniforms,
      ...sun.uniforms,
      ...lampUniforms(world, view),
      uColourAndInk,
      uNormalAndMaterial,
      uFacts,
      uShadowMap: this.shadowMap.depth!,
      uCorner: view.slice(0, 2),
      uDensity: OVERSAMPLING * scale,
    });
    // The margin is given in finished pixels and doubled in the shader: the first pixel, at .5,
    // reads at (.5 + 100) * 2 = 201, the meeting point of drawn pixels 200 and 201.
    gpu.fill(this.finished, programs.finish, { uLit: this.lit.colours[0], uMargin: MARGIN });
    return gpu.read(this.finished, 0, new Uint8Array(PIECE * PIECE * 4));
  }

  /** Nearness, part, footing and glow for each of `size` points of the view: of the floors alone, and of all that stands. */
  survey(view: View, size: Vec2): { floors: Float32Array; standing: Float32Array } {
    const target = this.gpu.target(size, SURFACE_FORMATS);
    // Both calls draw into the same target, so the first result is read back before the second
    // drawing starts. Ground and waters are part of both.
    const factsOf = (roles: readonly Role[]) => {
      this.drawSurfaces(target, view, roles);
      // Four floats for each point, so the facts of point i start at 4 * i.
      return this.gpu.read(target, FACTS, new Float32Array(size[0] * size[1] * 4));
    };
    return { floors: factsOf(['floor']), standing: factsOf(STANDING) };
  }

  private thingsOf(role: Role): Solid[] {
    return this.things.filter((thing) => thing.role === role).map(({ solid }) => solid);
  }

  private drawSurfaces(target: Target, view: View, roles: readonly Role[]): void {
    const { gpu, programs } = this;
    const inSight = cameraSight(view);
    // Later entries win: `own` can override the view, and both can override the world's uniforms.
    const draw = (program: WebGLProgram, solids: readonly Solid[], own: Uniforms = {}) => {
      gpu.use(program, { ...this.uniforms, uView: view, ...own });
      for (const solid of solids) solid.draw(inSight);
    };
    gpu.begin(target);
    // Marks every pixel as empty before anything is drawn: LIGHT paints plain fog where nearness
    // is -FAR or less. It acts on the bound target, so it has to follow begin.
    gpu.gl.clearBufferfv(gpu.gl.COLOR, FACTS, [-FAR, 0, 0, 0]);
    for (const role of roles) draw(programs.thing, this.thingsOf(role), { uFooting: FOOTING[role] });
    draw(programs.ground, this.ground);
    // Each water is a draw of its own because its number is a uniform. Numbers start at 1, and
    // WATER_SURFACE drops the pixels where uWays names another number.
    for (const [i, water] of this.waters.entries()) draw(programs.water, [water], { uWaterNumber: i + 1 });
  }
}

function square(side: number): Vec2 {
  return [side, side];
}
