import { BIG, BigPage, Btn, Picture, Text, VirtualList, view } from '#kit';
import { XlAdve } from '#s/m/newAct/fndBao/xldx/v/XlAdve';
import row from './xldxPr/XlAdIt';

export default view(
  XlAdve,
  (self) => (
    <BigPage name="XlAdve" grows="list">
      <Picture src="i/com/vista/autumn" size={[BIG.width, 160]}>
        <sprite src="i/m/daily/xldx/word_qiyu" />
      </Picture>
      <VirtualList ref={self.list} render={self.renderRow} item={row} size={[BIG.width, 730]}>
        <Text name="none" node={self.none} role="caption" text="暂无奇遇，快去寻龙吧" active={false} />
      </VirtualList>
      <Btn name="BtnLing" node={self.BtnLing} form="l" text="一键领取" onTap={self.claimAll} />
    </BigPage>
  ),
  { BtnStrs: '奇遇' },
);
