/*
 * Hovers the picture `i_2` in warm orange light.
 */
import { Hovering } from './hovering';

export default <Hovering bond={2} color="#ffb860" />;
