import { BIG, BigPage, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { GoodsList } from '#prefab/com/activityLists';
import { CBTeHu } from '#s/m/xinFCB/v/offers/CBTeHu';

export default view(CBTeHu, (self) => (
  <BigPage name="CBTeHu" grows="goods/list">
    <ActivityHead ref={self.head} src="i/m/newAct/banner/rush-offers" />
    <GoodsList ref={self.goods} tiles height={616} />
    <node name="banner" node={self.banner} size={[BIG.width, 120]} />
  </BigPage>
));
