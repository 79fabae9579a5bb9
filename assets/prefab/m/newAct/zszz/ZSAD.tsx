import { Btn, Picture, Plate, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { ZSAD } from '#s/m/newAct/zszz/v/ZSAD';

export default view(ZSAD, (self) => (
  <Popup self={self} name="ZSAD" size={[620, 620]} title="诸神之战">
    <Picture src="i/com/vista/ember" size={[560, 400]}>
      <sprite name="sp_zhanqu" node={self.sp_zhanqu} src="i/m/newAct/zszz/font_zhanqu" y={130} />
      <Plate solid size={[440, 130]} y={-110}>
        <Text ref={self.lab_name} role="light" fontSize={24} y={38} />
        <Text ref={self.lab_time} role="count" fontSize={30} />
        <Text ref={self.lab3} role="light" fontSize={24} y={-38} />
      </Plate>
    </Picture>
    <Btn name="BtnSignUp" node={self.BtnSignUp} form="l" text="前往报名" onTap={self.signUp} />
    <Btn name="BtnGoto" node={self.BtnGoto} form="l" text="前往查看" onTap={self.goto} />
  </Popup>
));
