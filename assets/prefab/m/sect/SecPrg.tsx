import { Heading, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { SecPrg } from '#s/m/sect/zongm/v/SecPrg';

export default view(SecPrg, (self) => (
  <Popup self={self} name="SecPrg" size={[600, 540]} title="宗主特权" gap={16}>
    <node name="title" size={[200, 70]}>
      <node node={self.n_Ani} scale={1.2} />
    </node>
    <Text
      width={440}
      align="left"
      lineHeight={36}
      text={'· 雕像立于宗门，受众人膜拜\n· 每日领取宗门供奉\n· 可修改仙宗名称、徽章与公告\n· 争夺战中直接晋级守擂赛'}
    />
    <Heading text="就任奖励" line={160} />
    <ItemRow node={self.n_prize} side={98} />
  </Popup>
));
