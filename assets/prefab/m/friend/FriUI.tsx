import { Mask } from '#engine';
import { ArrowBtn, BIG, BigPage, Btn, COLOR, Column, Picture, place, Row, Strip, Text, use, view } from '#kit';
import { FriPan, PER_PAGE } from '#s/m/friend/v/FriPan';
import entry from './Fritem';

const PAGE = [BIG.width, 672] as const;
const rows = () =>
  Array.from({ length: PER_PAGE }, (_, index) => place(entry, { name: `Fritem${index}`, active: false }));

export default view(
  FriPan,
  (self) => (
    <BigPage name="FriUI" grows="pages" gap={8}>
      <Picture src="i/m/friend/top" ref={self.banner} height={180} />
      <Strip size={[BIG.width, 42]}>
        <Text ref={self.txt_zuobian} align="left" x={-300} />
        <Text ref={self.txt_zhongjian} />
        <Text ref={self.txt_youbian} align="right" x={300} />
      </Strip>
      <node name="pages" size={PAGE} with={[use(Mask)]}>
        <Column name="page1" node={self.pagelist[0]} size={PAGE} pin={{ top: 0, bottom: 0 }} gap={4}>
          {rows()}
        </Column>
        <Column name="page2" node={self.pagelist[1]} size={PAGE} pin={{ top: 0, bottom: 0 }} gap={4} active={false}>
          {rows()}
        </Column>
        <Text name="empty" ref={self.empty} role="heading" color={COLOR.caption} y={-30}>
          <sprite src="i/com/fn/friends" opacity={170} y={76} />
        </Text>
      </node>
      <node name="foot" size={[BIG.width, 76]}>
        <Row anchor={[0, 0.5]} x={BIG.left} gap={0}>
          <ArrowBtn to="left" name="btn_left" onTap={self.turnBack} />
          <Text name="txt_fanye" ref={self.txt_fanye} role="number" fontSize={25} size={[76, 36]} />
          <ArrowBtn to="right" name="btn_right" onTap={self.turnOn} />
        </Row>
        <Row anchor={[1, 0.5]} x={BIG.right} gap={14}>
          {/* It goes when all are given to, and no other may then slide under the finger. */}
          <Btn name="btn_yijianzengsong" node={self.btn_yijianzengsong} text="一键赠送" onTap={self.giveAll} />
          <Btn name="btn_shanchu" node={self.btn_shanchu} tone="paper" text="删除好友" onTap={self.deleteStage} />
          <Btn name="btn_tuichu" node={self.btn_tuichu} tone="paper" text="退出删除" onTap={self.normalStage} />
          <Btn name="btn_yijianjieshou" node={self.btn_yijianjieshou} text="一键接收" onTap={self.receiveAll} />
          <Btn name="btn_yijianguanzhu" node={self.btn_yijianguanzhu} text="一键关注" onTap={self.followAll} />
        </Row>
      </node>
    </BigPage>
  ),
  { BtnStrs: '关注,粉丝,黑名单,推荐,仇人' },
);
