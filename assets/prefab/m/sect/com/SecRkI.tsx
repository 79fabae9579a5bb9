/*
 * Gives SecRkI the shared PersonRow layout, with its own node name.
 */
import { view } from '#kit';
import { SecRkI } from '#s/m/sect/contest/v/SecRkI';
import { PersonRow } from './sectRow';

export default view(SecRkI, (self) => <PersonRow self={self} name="SecRkI" />);
