/** The building blocks of layouts, in the look of the game. `README.md` beside this file shows how they are used. */
export { at, picture, place, prefab, use, view, withData } from '#engine/markup';
export * from './buttons';
export * from './flow';
export * from './inputs';
export * from './lists';
export * from './look';
export * from './motion';
export * from './pages';
export * from './surfaces';
export * from './text';
