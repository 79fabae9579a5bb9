/*
 * Holds a triangle mesh in one vertex buffer and its places in another, and draws all visible
 * places with a single instanced call. The constructor uploads the corners once, records the
 * attribute layout and works out a bounding ball for each instance. Each draw tests these balls,
 * refills the instance buffer with the survivors and draws them; the caller must have chosen the
 * target, program and uniforms before.
 */
import { CORNER_FLOATS, type Mesh } from '../geometry/Mesh';
import { subtract, type Vec3, vec3 } from '../geometry/math';
import type { Instance } from '../world/World';

/**
 * Three vec4 slots: position and turn, scale and seed, tint and one unused float. The stride in
 * the constructor and the list in draw both depend on it.
 */
const INSTANCE_FLOATS = 12;
const FLOAT_BYTES = 4;
/**
 * Also serves as a marker: the constructor compares with this very object to keep the tighter ball
 * of the mesh.
 */
const IN_PLACE: Instance = { position: [0, 0, 0], turn: 0, scale: [1, 1, 1], tint: [1, 1, 1], seed: 0 };

/** Whether anything of a ball can be seen. */
export type Sight = (centre: Vec3, radius: number) => boolean;

/** A mesh on the graphics card, with all the places where it stands; without any, it stands where it was built. */
export class Solid {
  private readonly layout: WebGLVertexArrayObject;
  private readonly instanceBuffer: WebGLBuffer;
  private readonly cornerCount: number;
  /**
   * Runs parallel to `instances`; draw pairs the two by index.
   */
  private readonly bounds: { centre: Vec3; radius: number }[];

  constructor(
    private readonly gl: WebGL2RenderingContext,
    mesh: Mesh,
    private readonly instances: readonly Instance[] = [IN_PLACE],
  ) {
    const corners = mesh.data();
    this.cornerCount = corners.length / CORNER_FLOATS;
    this.layout = gl.createVertexArray();
    // From here on the vertex array records each attribute together with the buffer bound when its
    // pointer is set, so every buffer must be bound before its loop.
    gl.bindVertexArray(this.layout);
    gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer());
    gl.bufferData(gl.ARRAY_BUFFER, corners, gl.STATIC_DRAW);
    // Locations 0 to 3 are position, normal, colour, and material with pattern, three floats each,
    // at byte offsets 0, 12, 24 and 36.
    for (let i = 0; i < 4; i++) {
      gl.enableVertexAttribArray(i);
      gl.vertexAttribPointer(i, 3, gl.FLOAT, false, CORNER_FLOATS * FLOAT_BYTES, i * 3 * FLOAT_BYTES);
    }
    this.instanceBuffer = gl.createBuffer();
    gl.bindBuffer(gl.ARRAY_BUFFER, this.instanceBuffer);
    // Locations 4 to 6 start at bytes 0, 16 and 32. The divisor of 1 makes them advance once per
    // instance instead of once per corner.
    for (let i = 0; i < 3; i++) {
      gl.enableVertexAttribArray(4 + i);
      gl.vertexAttribPointer(4 + i, 4, gl.FLOAT, false, INSTANCE_FLOATS * FLOAT_BYTES, i * 4 * FLOAT_BYTES);
      gl.vertexAttribDivisor(4 + i, 1);
    }

    const { centre, radius } = ballAround(corners);
    // However an instance is turned, it stays within this distance of its position.
    const reach = Math.hypot(...centre) + radius;
    // Instances turn about the mesh's origin, not about the ball's centre, so the ball is put at
    // the position and widened. A mesh ball 30 from the origin with radius 50 reaches 80; with
    // scale [1, 2, 1] its radius becomes 160.
    this.bounds = instances.map((instance) =>
      instance === IN_PLACE
        ? { centre, radius }
        : { centre: instance.position, radius: reach * Math.max(...instance.scale) },
    );
  }

  draw(inSight: Sight): void {
    const { gl } = this;
    const seen = this.instances.filter((_, i) => inSight(this.bounds[i].centre, this.bounds[i].radius));
    // With nothing in sight, neither the upload nor the draw call is made.
    if (seen.length === 0) return;
    // The order must match the attribute slots of the constructor and the vertex shader; the
    // closing 0 only fills the last slot.
    const floats = seen.flatMap(({ position, turn, scale, seed, tint }) => [
      ...position,
      turn,
      ...scale,
      seed,
      ...tint,
      0,
    ]);
    gl.bindBuffer(gl.ARRAY_BUFFER, this.instanceBuffer);
    // Replaces the whole store, so the number of visible instances may change from draw to draw.
    // The recorded layout stays valid because the buffer object is the same.
    gl.bufferData(gl.ARRAY_BUFFER, new Float32Array(floats), gl.DYNAMIC_DRAW);
    gl.bindVertexArray(this.layout);
    gl.drawArraysInstanced(gl.TRIANGLES, 0, this.cornerCount, seen.length);
  }
}

/**
 * Takes the middle of the bounding box and half its diagonal, which holds every corner but need
 * not be the smallest ball. A box from [0, 0, 0] to [6, 8, 0] gives centre [3, 4, 0] and radius 5.
 * The mesh needs at least one corner, otherwise the result is NaN.
 */
function ballAround(corners: Float32Array): { centre: Vec3; radius: number } {
  const extreme = (pick: (a: number, b: number) => number) =>
    vec3((axis) => {
      let value = corners[axis];
      for (let i = axis; i < corners.length; i += CORNER_FLOATS) value = pick(value, corners[i]);
      return value;
    });
  const [least, most] = [extreme(Math.min), extreme(Math.max)];
  return { centre: vec3((axis) => (least[axis] + most[axis]) / 2), radius: Math.hypot(...subtract(most, least)) / 2 };
}
