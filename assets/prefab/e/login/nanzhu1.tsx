/*
 * Stands the figure from the sheet `e/login/nanzhu1` on its shadow.
 */
import { Hero } from '#prefab/e/login/parts';

export default <Hero name="nanzhu1" />;
