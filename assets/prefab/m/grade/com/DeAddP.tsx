/*
 * Hands its whole self to the shared AttrPaper, which does the layout.
 */
import { view } from '#kit';
import { AttrPaper } from '#prefab/com/widget/attrSheet';
import { DeAddP } from '#s/m/grade/v/cells/DeAddP';

export default view(DeAddP, (self) => <AttrPaper self={self} />);
