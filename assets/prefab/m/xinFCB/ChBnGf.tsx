import { BigPage, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { GoodsList } from '#prefab/com/activityLists';
import { ChBnGf } from '#s/m/xinFCB/v/offers/ChBnGf';

export default view(ChBnGf, (self) => (
  <BigPage name="ChBnGf" grows="goods/list">
    <ActivityHead time="left" ref={self.head} src="i/m/newAct/banner/rush-gifts" />
    <GoodsList ref={self.goods} />
  </BigPage>
));
