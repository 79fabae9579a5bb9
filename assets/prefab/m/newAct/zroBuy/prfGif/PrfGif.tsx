import { BIG, BigPage, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { GoodsList } from '#prefab/com/activityLists';
import { PrfGif } from '#s/m/newAct/zroBuy/v/PrfGif';
import goodsRow from './com/PfGfIt';

export default view(PrfGif, (self) => (
  <BigPage name="PrfGif" grows="goods/list">
    <ActivityHead time="left" counts="seconds" ref={self.head} src="i/com/prev/banner_xianyuchaozhi" />
    <GoodsList ref={self.goods} row={goodsRow} size={[BIG.width, 616]} />
    <node name="strip" node={self.strip} size={[BIG.width, 120]} />
  </BigPage>
));
