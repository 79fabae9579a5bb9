export * from './colour';
export * from './design';
export * from './lettering';
export type { MaterialName } from './materials';
export * from './ornaments';
export * from './pen';
export * from './Sprite';
export * from './shapes';
