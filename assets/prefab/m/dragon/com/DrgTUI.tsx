/*
 * One attribute row: name, current value, arrow, new value, and a closing icon whose picture the
 * controller supplies, as none is set here.
 */
import { art, Strip, Text, view } from '#kit';
import { DrgTUI } from '#s/m/dragon/v/raise/DrgTUI';

export default view(DrgTUI, (self) => (
  <Strip name="DrgTUI" size={[560, 40]}>
    <Text name="at_name" ref={self.at_name} align="left" x={-250} />
    <Text name="at_curValue" ref={self.at_curValue} x={-50} />
    <sprite name="s_arrows" node={self.s_arrows} src={art('arrow')} size={[20, 26]} x={30} />
    <Text name="at_upValue" ref={self.at_upValue} role="number" fontSize={22} x={110} />
    <sprite name="s_UpOrAdd" ref={self.s_UpOrAdd} x={220} />
  </Strip>
));
