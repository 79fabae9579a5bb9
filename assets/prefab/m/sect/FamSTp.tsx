import { Column, Heading, Rich, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { FamSTp } from '#s/m/sect/fam/v/FamSTp';

export default view(FamSTp, (self) => (
  <Popup self={self} name="FamSTp" size={[560, 470]} title="家族技能" label={{ ref: self.l_title }} gap={14}>
    <node size={[300, 104]}>
      <sprite ref={self.img_kuang} size={[96, 96]} x={-90} />
      <sprite ref={self.img_skill} size={[78, 78]} x={-90} />
      <Text ref={self.lab_name} role="name" fontSize={28} align="left" x={-24} y={20} />
      <Text ref={self.lab_grad} role="number" align="left" x={-24} y={-20} />
      <Text ref={self.lab_NLV} color="#ff4242" align="left" x={-24} y={-20} />
    </node>
    <Heading line={150} text="当前效果" />
    <Text ref={self.lab_des1} />
    <Column node={self.nex_desc} gap={14}>
      <Heading line={150} text="下级效果" />
      <Text ref={self.lab_des2} />
      <Rich ref={self.cr_des} />
    </Column>
    <Text node={self.nr_Full} role="name" text="已满级" />
  </Popup>
));
