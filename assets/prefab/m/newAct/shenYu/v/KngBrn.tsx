import { Btn, COLOR, Picture, Plate, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { KngBrn } from '#s/m/newAct/honrFm/v/KngBrn';

export default view(KngBrn, (self) => (
  <Popup self={self} name="KngBrn" size={[650, 690]} title="神王降临">
    <Picture src="i/com/vista/heaven" size={[590, 470]}>
      <node name="NodeAni" node={self.NodeAni} y={-120} scale={1.1} />
      <Plate solid size={[400, 84]} y={-180}>
        <Text name="LabelName" ref={self.LabelName} role="light" fontSize={26} color={COLOR.gold} y={18} />
        <Text ref={self.LabelSect} role="light" fontSize={20} y={-18} />
      </Plate>
    </Picture>
    <Btn name="BtnOk" text="关闭" label={{ ref: self.seconds }} onTap={self.colse} />
  </Popup>
));
