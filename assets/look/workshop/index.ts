export { type Compression, encode, json, picture, resize, sheet } from './outputs';
export { type Frame, pack } from './pack';
export { type Remote, withPage } from './page';
export {
  type Box,
  blankPixels,
  copyPixels,
  crop,
  type Pixels,
  pixelsOf,
  type Raster,
  trim,
  visibleBox,
} from './pixels';
export { filesIn, ROOT, STORE } from './places';
export { type Output, type Recipe, recipe, recipes, type Yield } from './recipe';
