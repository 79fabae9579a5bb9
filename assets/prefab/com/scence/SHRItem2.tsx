/*
 * The shared entry in its monster form, with a cell behind the head.
 */
import { Entry } from './parts';

export default <Entry monster />;
