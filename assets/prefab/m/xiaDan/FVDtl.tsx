import { CloseHint, Column, Paper, TitlePlate, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { CLOSE_SOUND } from '#m/ui/Taps';
import { FVDtl } from '#s/m/xiaDan/v/FVDtl';
import { AttrLine } from './parts';

export default view(FVDtl, (self) => (
  <node name="FVDtl">
    <Veil name="btnBg" with={[use(Tap, { handler: self.colse, sound: CLOSE_SOUND })]} />
    <Paper name="bg1" node={self.bg1} size={[460, 250]}>
      <TitlePlate text="丹药属性" pin={{ top: -36 }} />
      <Column name="atrLst" node={self.atrLst} y={-8}>
        <AttrLine width={380} height={42} />
      </Column>
      <CloseHint pin={{ bottom: -56 }} />
    </Paper>
  </node>
));
