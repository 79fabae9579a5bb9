import { Bar, Text, view } from '#kit';
import { Loading } from '#m/login/Loading';
import { Backdrop, FootShade, HealthAdvice, Logo } from '#prefab/m/login/parts';

export default view(Loading, (self) => (
  <node name="StartLoading" pin="screen">
    <Backdrop ref={self.background} />
    <FootShade />
    <Logo />
    <node size={[600, 150]} pin={{ bottom: 110 }}>
      <Text ref={self.tip} role="light" fontSize={24} y={20} />
      <Bar ref={self.bar} tone="amber" size={[600, 30]} y={-30} label={{ ref: self.percentage, text: '0%' }} />
    </node>
    <HealthAdvice />
  </node>
));
