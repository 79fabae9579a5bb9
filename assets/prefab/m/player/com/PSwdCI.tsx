import { art, Plate, Text, tappable, view } from '#kit';
import { PSwdCI } from '#s/m/player/info/v/gear/PSwdCI';

export default view(PSwdCI, (self) =>
  tappable(
    <node name="PSwdCI" size={[140, 116]}>
      <sprite name="frame" ref={self.frame} src={art('cell-0')} size={[84, 84]} y={14} />
      <sprite name="icon" ref={self.item_icon} size={[68, 68]} y={14} />
      <sprite name="cover" node={self.mask_node} src={art('lock')} y={14} />
      <sprite name="select" node={self.selection} src={art('cell-chosen')} size={[84, 84]} y={14} active={false} />
      <Plate solid size={[150, 28]} y={-44}>
        <Text name="LabelName" ref={self.label_node} role="light" fontSize={18} />
      </Plate>
    </node>,
    { onTap: self.onTap },
  ),
);
