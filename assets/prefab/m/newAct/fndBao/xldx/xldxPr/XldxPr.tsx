import { BIG, BigPage, Picture, VirtualList, view } from '#kit';
import { XldxPr } from '#s/m/newAct/fndBao/xldx/v/XldxPr';
import row from '../com/SgRdIt';

export default view(
  XldxPr,
  (self) => (
    <BigPage name="XldxPr" grows="list">
      <Picture src="i/com/vista/autumn" size={[BIG.width, 200]}>
        <sprite src="i/m/daily/xldx/gate" scale={1.5} />
      </Picture>
      <VirtualList ref={self.list} render={self.onRenderList} item={row} size={[BIG.width, 780]} />
    </BigPage>
  ),
  { BtnStrs: '层数奖励' },
);
