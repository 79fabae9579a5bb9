/*
 * Hovers the picture `i_3` in pale violet light.
 */
import { Hovering } from './hovering';

export default <Hovering bond={3} color="#dca8ff" />;
