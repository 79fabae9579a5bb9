import type { Label } from '#engine';
import type { Settings } from '#engine/markup';
import { art, BIG, BigPage, Btn, Grid, Picture, Plate, place, Row, Strip, Text, use, view } from '#kit';
import { Head, Power } from '#prefab/com/widgets';
import { PInfo } from '#s/m/player/info/v/PInfo';
import { PInfUI } from '#s/m/player/info/v/PInfUI';

function Fact({ text, value }: { text: string; value: Settings<Label>['ref'] }) {
  return (
    <Strip size={[322, 44]}>
      <Text text={text} align="left" x={-146} />
      <Text ref={value} role="number" color="#1b7f86" size={[230, 32]} align="left" x={-84} />
    </Strip>
  );
}

const action = { width: 152 } as const;

const card = view(PInfo, (self) => (
  <BigPage name="PInfo" grows="picture">
    <Picture src="i/m/player/info/card" height={590}>
      <sprite src={art('dais')} y={-190} />
      <node name="figure" node={self.aniNd} y={-180} scale={1.3} />
      <Plate size={[200, 40]} x={-210} pin={{ top: 16 }}>
        <Text ref={self.rankLb} role="light" />
      </Plate>
      <Plate size={[200, 36]} x={-210} pin={{ top: 62 }}>
        <Text role="light" fontSize={18} text="编号" x={-62} />
        <Text ref={self.idLb} role="light" fontSize={18} size={[120, 28]} x={26} />
      </Plate>
      <Btn
        name="roleBtn"
        node={self.roleBtn}
        form="s"
        tone="paper"
        text="属性"
        x={250}
        pin={{ top: 14 }}
        onTap={self.showSheet}
      />
      <Power ref={self.zhanNd} y={-252} />
    </Picture>
    <Row name="who" size={[BIG.width, 92]} gap={14}>
      <Head ref={self.head} side={88} />
      <Text name="name" ref={self.nameLb} role="heading" fontFamily="serif" fontSize={30} />
      <node name="vip" node={self.vipSp} size={[90, 36]} />
    </Row>
    <Grid width={BIG.width}>
      <Fact text="等级" value={self.levLb} />
      <Fact text="转生" value={self.reborn} />
      <Fact text="境界" value={self.jingLb} />
      <Fact text="飞升" value={self.flyLb} />
      <Fact text="仙宗" value={self.secLb} />
      <Fact text="家族" value={self.famLb} />
      <Fact text="区服" value={self.svrLb} />
      <Fact text="仙侣" value={self.banLv} />
    </Grid>
    <Row name="actions" gap={12}>
      <Btn {...action} name="jubaBt" tone="paper" text="举报" onTap={self.report} />
      <Btn {...action} name="pbBt" node={self.pbBt} tone="red" text="屏蔽" onTap={self.block} />
      <Btn {...action} name="noPbBt" node={self.noPbBt} tone="paper" text="解除屏蔽" onTap={self.unblock} />
      <Btn {...action} name="chatBt" tone="jade" text="聊天" onTap={self.chat} />
      <Btn {...action} name="qiecuoBtn" node={self.qiecuoBtn} text="切磋" onTap={self.spar} />
    </Row>
  </BigPage>
));

export default view(
  PInfUI,
  (self) => <node size={[720, 1280]}>{place(card, { with: [use(PInfo, { ref: self.card })] })}</node>,
  { BtnStrs: '名片,阵容,装备,宠物,伙伴,凶兽,对比' },
);
