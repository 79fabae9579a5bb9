/*
 * Draws the shared skill cell marked as not yet active.
 */
import { view } from '#kit';
import { SkillFace } from '#prefab/m/marry/com/pieces';
import { MarSklIt } from '#s/m/marry/v/com/MarSklIt';

export default view(MarSklIt, (self) => <SkillFace self={self} mark="未激活" />);
