import { Bar, Btn, Plate, place, RoundBtn, Text, use, view } from '#kit';
import { LoadBar } from '#m/lgn/LoadBar';
import { LoginView } from '#m/lgn/LoginView';
import { ClearTips } from '#m/login/ClearTips';
import { Backdrop, FootShade, HealthAdvice, Logo } from '#prefab/m/login/parts';

const loadBar = view(LoadBar, (self) => (
  <node name="loadbar" size={[600, 150]} active={false}>
    <Text name="img_txt" role="light" fontSize={24} text="正在加载......" y={56} />
    <Bar name="progressBarT" size={[520, 18]} y={12} label={{ name: 'lab_progress', text: '0%' }} />
    <Bar name="progressBarB" tone="amber" size={[600, 30]} y={-30} label={{ ref: self.tProgress1, text: '0%' }} />
  </node>
));

const clearTips = view(ClearTips, (self) => (
  <Plate name="ClearTipsPanel" solid size={[600, 96]} active={false}>
    <Text
      ref={self.ClearLabel}
      role="light"
      align="left"
      text="加载迟迟没有进展？可以清除缓存后重新进入"
      size={[410, 60]}
      x={-280}
    />
    <Btn name="Clearbtn_ok" node={self.Clearbtn_ok} form="s" tone="jade" text="清除缓存" onTap={self.clear} x={206} />
    <RoundBtn name="Clearbtn_close" kind="close" node={self.Clearbtn_close} onTap={self.dismiss} x={294} y={46} />
  </Plate>
));

export default view(LoginView, (self) => (
  <node name="LoginView" pin="screen">
    <Backdrop ref={self.BgSp} />
    <FootShade />
    <Logo ref={self.GameTitle} />
    {place(loadBar, {
      pin: { bottom: 110 },
      with: [use(LoadBar, { ref: self.loadbar })],
      children: <Text ref={self.txtPro} role="light" fontSize={15} size={[600, 22]} opacity={110} y={-66} />,
    })}
    {place(clearTips, { pin: { bottom: 290 }, with: [use(ClearTips, { ref: self.ClearTipsPanel })] })}
    <Text ref={self.txtVer} role="light" fontSize={16} align="right" opacity={190} pin={{ top: 12, right: 14 }} />
    <HealthAdvice />
  </node>
));
