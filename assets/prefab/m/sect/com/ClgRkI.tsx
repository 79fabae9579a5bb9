/*
 * Gives ClgRkI the shared PersonRow layout, with its own node name.
 */
import { view } from '#kit';
import { ClgRkI } from '#s/m/sect/contest/v/ClgRkI';
import { PersonRow } from './sectRow';

export default view(ClgRkI, (self) => <PersonRow self={self} name="ClgRkI" />);
