import { BIG, BigPage, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { GoodsList } from '#prefab/com/activityLists';
import { PrfGif } from '#s/m/newAct/zroBuy/v/PrfGif';

export default view(PrfGif, (self) => (
  <BigPage name="PrfGif" grows="goods/list">
    <ActivityHead ref={self.head} src="i/com/prev/banner_xianyuchaozhi" />
    <GoodsList ref={self.goods} size={[BIG.width, 616]} />
    <node name="strip" node={self.strip} size={[BIG.width, 120]} />
  </BigPage>
));
