/*
 * Hovers the picture `i_1` in pale blue light.
 */
import { Hovering } from './hovering';

export default <Hovering bond={1} color="#8fd8ff" />;
