import { Btn, Check, Picture, Plate, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { TTiAD } from '#s/m/newAct/crosTTi/v/TTiAD';

export default view(TTiAD, (self) => (
  <Popup self={self} name="TTiAD" size={[620, 660]} title="跨服天梯">
    <Picture src="i/com/vista/storm" size={[560, 400]}>
      <sprite src="i/m/newAct/crosTTi/img_sjkqsj" y={130} />
      <Plate solid size={[440, 150]} y={-80}>
        <Text ref={self.lab_time1} role="count" fontSize={30} y={44} />
        <Text role="light" fontSize={22} text="至" />
        <Text ref={self.lab_time2} role="count" fontSize={30} y={-44} />
      </Plate>
    </Picture>
    <Btn name="BtnGoto" form="l" text="前往天梯" onTap={self.goto} />
    <Check name="to_Sel" ref={self.to_Sel} text="下次登录继续提示" onChange={self.flipChoice} />
  </Popup>
));
