import { Btn, COLOR, view } from '#kit';
import { LoginXieyi2 } from '#m/login/LoginXieyi2';
import { Agreements, Sheet } from '#prefab/m/login/parts';

const TEXT = '欢迎道友！开始游戏前，请仔细阅读\n{}\n点击“同意”即表示您接受其中的全部内容。';

export default view(LoginXieyi2, (self) => (
  <Sheet name="loginXieyi2" size={[616, 360]} title={{ text: '温馨提示' }}>
    <Agreements role="body" fontSize={24} lineHeight={42} text={TEXT} link={COLOR.green} width={540} y={42} />
    <Btn name="BtnRefuse" node={self.BtnRefuse} form="l" tone="red" text="拒绝" x={-136} y={-106} />
    <Btn name="BtnAccept" node={self.BtnAccept} form="l" text="同意" x={136} y={-106} />
  </Sheet>
));
