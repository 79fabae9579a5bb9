/*
 * A skill slot: the plain skill icon with selection, effect, new and upgrade marks drawn over it.
 * The icon's own PSItem component is handed to this view through `self.item`.
 */
import { art, place, use, view } from '#kit';
import { PetSIt } from '#s/com/pet/v/PetSIt';
import { PSItem } from '#s/com/pet/v/PSItem';
import Icon from './PSItem';

export default view(PetSIt, (self) => (
  <node name="PetSIt" size={[84, 84]}>
    {place(Icon, { with: [use(PSItem, { ref: self.item })] })}
    <sprite name="chosen" node={self.selNd} src={art('cell-chosen')} size={[84, 84]} active={false} />
    <node name="effect" node={self.amiNd} />
    <sprite name="new" node={self.newFg} src="i/com/g/img_font_xin" x={30} y={30} active={false} />
    <sprite name="up" node={self.sprUp} src={art('arrow-up')} x={30} y={-26} active={false} />
  </node>
));
