/*
 * Draws the shared skill cell with its own wording for the mark.
 */
import { view } from '#kit';
import { SkillFace } from '#prefab/m/marry/com/pieces';
import { MTSkIt } from '#s/m/marry/v/token/MTSkIt';

export default view(MTSkIt, (self) => <SkillFace self={self} mark="可激活" />);
