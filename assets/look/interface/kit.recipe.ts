/*
 * Publishes the kit's designs as sprites under their shared prefix.
 */
import { KIT } from './kit.list';
import { sprites } from './paint';

export default sprites('i/com/kit/', KIT);
