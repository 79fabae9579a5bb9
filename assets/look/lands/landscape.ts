import { readFileSync } from 'node:fs';
import { type Pixels, withPage } from '#look/workshop/index';
import type { Mood, Scene } from './scene';

const SHADERS = {
  noise: new URL('./glsl/noise.glsl', import.meta.url),
  shapes: new URL('./glsl/shapes.glsl', import.meta.url),
  light: new URL('./glsl/light.glsl', import.meta.url),
  view: new URL('./glsl/view.glsl', import.meta.url),
  ink: new URL('./glsl/ink.glsl', import.meta.url),
  brush: new URL('./glsl/brush.glsl', import.meta.url),
  grade: new URL('./glsl/grade.glsl', import.meta.url),
};

const PASSES = [['noise', 'shapes', 'light', 'view'], ['ink'], ['brush'], ['brush'], ['grade']] as const;

/** In design pixels: the design screen in the middle, and room round it for wider and taller ones. */
export const LAND = { width: 960, height: 1600 };

/** A blue-green painting of a scene. It takes minutes. */
export function paintLandscape(scene: Scene, mood: Mood, scale: number, size = LAND): Promise<Pixels> {
  const [width, height] = [size.width * scale, size.height * scale];
  const lists = listsOf(scene);
  const preamble = `#version 300 es
    precision highp float;
    precision highp int;
    out vec4 result;
    const vec2 SIZE = vec2(${width}, ${height});
    const float SCALE = float(${scale}), SEED = float(${scene.seed});
    const float PITCH = float(${scene.pitch}), VIEW = float(${(scene.view * size.height) / 1280});
    const vec3 EYE = vec3(${scene.eye}), SUN = normalize(vec3(${scene.sun})), SUN_DISC = normalize(vec3(${scene.disc}));
    uniform sampler2D earlierPass;
    vec4 earlier(ivec2 offset) {
      return texelFetch(earlierPass, clamp(ivec2(gl_FragCoord.xy) + offset, ivec2(0), ivec2(SIZE) - 1), 0);
    }`;
  const declarations = [
    ...Object.entries(mood).map(([name, colour]) => `const vec3 ${name} = vec3(${colour});`),
    ...Object.entries(lists).map(([name, values]) => `uniform vec4 ${name}[${values.length / 4}];`),
  ];
  const passes = PASSES.map((names) =>
    [preamble, ...declarations, ...names.map((name) => readFileSync(SHADERS[name], 'utf8'))].join('\n'),
  );
  return withPage<typeof import('./page'), Pixels>(new URL('./page.ts', import.meta.url), (page) =>
    page.runPasses(width, height, passes, lists),
  );
}

function listsOf(scene: Scene): Record<string, number[]> {
  return {
    peaks: scene.peaks.flat(),
    terraces: scene.terraces.flat(),
    islands: scene.islands.flat(),
    clouds: scene.clouds.flat(),
    buildings: scene.buildings.flatMap(({ at, storeys, hall, turn = 0 }) => [...at, storeys, hall ? 1 : 0, turn, 0]),
    trees: scene.trees.flatMap(({ at, blossom }) => [...at, blossom ? 1 : 0, 0, 0, 0]),
    falls: scene.falls.flatMap((fall) => [...fall, 0, 0, 0]),
  };
}
