import { Btn, Text, view } from '#kit';
import { LoginMsgBox } from '#m/login/LoginMsgBox';
import { Sheet } from '#prefab/m/login/parts';

export default view(LoginMsgBox, (self) => (
  <Sheet name="LoginMsgBox" size={[600, 340]} title={{ text: '提示' }}>
    <Text ref={self.text} fontSize={26} size={[510, 150]} wrap y={40} />
    <Btn name="BtnOk" node={self.BtnOk} form="l" text="确定" y={-98} />
  </Sheet>
));
