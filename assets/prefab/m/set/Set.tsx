import type { NodeProps } from '#engine/markup';
import {
  art,
  Badge,
  BigPage,
  Btn,
  Card,
  COLOR,
  Grid,
  Heading,
  Picture,
  Plate,
  place,
  Rich,
  Row,
  Slide,
  Strip,
  type Tappable,
  Text,
  tappable,
  use,
  VirtualList,
  view,
} from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Head, Power } from '#prefab/com/widgets';
import { Medal } from '#prefab/m/guanKa/GuanKa';
import { BLOCK_SWITCHES } from '#s/m/set/ids';
import { Set as SetWindow } from '#s/m/set/v/Set';
import { SetPage } from '#s/m/set/v/SetPage';
import { SetSkins } from '#s/m/set/v/SetSkins';
import cell from './com/SetItm';
import { StarRow, Tick } from './parts';

type OnOffProps = NodeProps & Tappable & { on: NodeProps['node']; off: NodeProps['node'] };

function OnOff({ on, off, onTap, ...props }: OnOffProps) {
  return tappable(
    <node size={[96, 56]} {...props}>
      <sprite name="off" node={off} src={art('switch-off')} />
      <sprite name="on" node={on} src={art('switch-on')} />
    </node>,
    { onTap },
  );
}

const LEFT = -300;

const settings = view(SetPage, (self) => (
  <BigPage name="SetNd" grows="picture" gap={8}>
    <Picture src="i/m/set/top" height={184}>
      <Head ref={self.head} side={132} x={-236} />
      <Plate solid size={[310, 140]} x={6}>
        <Text
          ref={self.RoleName}
          role="name"
          fontSize={28}
          color={COLOR.gold}
          align="left"
          size={[270, 38]}
          x={-136}
          y={42}
        />
        <Text role="light" text="区服" align="left" x={-136} />
        <Text ref={self.ServerID} role="light" align="left" size={[210, 30]} x={-80} />
        <Text role="light" text="编号" align="left" x={-136} y={-38} />
        <Text ref={self.RoleID} role="light" align="left" size={[130, 30]} x={-80} y={-38} />
        <Btn name="Bt_FZ" form="s" tone="paper" width={88} text="复制" x={100} y={-38} onTap={self.copyId} />
      </Plate>
      <Btn name="ChgeN" form="s" tone="jade" width={136} text="修改名字" x={242} y={32} onTap={self.rename} />
      <Btn name="ChageS" form="s" tone="jade" width={136} text="修改资料" x={242} y={-32} onTap={self.changeSex} />
    </Picture>
    <Heading text="声音与画面" />
    <Card deep height={232}>
      <Text text="游戏声音" align="left" x={LEFT} y={82} />
      <OnOff name="Bt_OF" on={self.SprOn} off={self.SprOFF} x={-140} y={82} onTap={self.flipSound} />
      <Text text="低性能模式" align="left" x={40} y={82} />
      <OnOff name="S_OF" on={self.SprOnS} off={self.SprOFFS} x={230} y={82} onTap={self.flipLowPerformance} />
      <Text text="背景音乐" align="left" x={LEFT} y={28} />
      <Slide name="Bgslider" ref={self.Bgslider} width={450} x={50} y={28} onChange={self.slideMusic} />
      <Text text="游戏音效" align="left" x={LEFT} y={-26} />
      <Slide name="Efslider" ref={self.Efslider} width={450} x={50} y={-26} onChange={self.slideEffects} />
      <Text text="画面帧率" align="left" x={LEFT} y={-80} />
      <Tick
        name="togFrame30"
        node={self.togFrame30}
        text="省电 30帧"
        width={180}
        x={-92}
        y={-80}
        onTap={self.slowFrames}
      />
      <Tick
        name="togFrame60"
        node={self.togFrame60}
        text="流畅 60帧"
        width={180}
        x={128}
        y={-80}
        onTap={self.fastFrames}
      />
    </Card>
    <Heading text="屏蔽显示" />
    <Card deep height={284}>
      <Grid width={620} gap={0}>
        {BLOCK_SWITCHES.map(([name, , text], index) => (
          <Tick name={name} node={self.blocks[index]} text={text} width={154} />
        ))}
      </Grid>
    </Card>
    <Row gap={48}>
      <Medal name="GamAstBtn" icon="auto" text="游戏助手" onTap={self.openAssistant} />
      <Medal name="btnSwitches" icon="fast" text="更多设置" onTap={self.openSwitches} />
      <Medal name="btnPrivacy" icon="task" text="隐私政策" onTap={self.openPrivacy} />
      <Medal name="btnExit" icon="leave" text="退出游戏" onTap={self.exit} />
    </Row>
    <Text ref={self.tVer} role="caption" />
  </BigPage>
));

const skins = view(SetSkins, (self) => (
  <BigPage name="TXNd" grows="picture" gap={10} active={false}>
    <Picture src="i/m/set/wardrobe" height={400}>
      <sprite src={art('rays')} color={COLOR.gold} size={[380, 380]} opacity={150} y={24} />
      <Head ref={self.portrait} side={176} y={24} />
      <sprite name="bubble" ref={self.bubble} y={24} scale={1.3} />
      <Plate solid size={[260, 46]} y={160}>
        <Text ref={self.HedNam} role="name" fontSize={26} />
      </Plate>
      <StarRow node={self.Hednde} side={30} y={-98} />
      <Text ref={self.HedStar} role="count" fontSize={22} x={108} y={-98} />
      <Power ref={self.ZLnde} y={-158} x={-60} />
      <Btn name="Btn_Use" node={self.Btn_Use} tone="jade" width={136} text="使用" x={240} y={-152} onTap={self.wear} />
      <sprite name="Usede" node={self.Usede} src="i/m/set/in-use" x={240} y={-140} />
      <sprite name="noActive" node={self.noActive} src="i/m/set/not-owned" x={240} y={-140} />
    </Picture>
    <VirtualList ref={self.SV} render={self.renderSkin} item={cell} horizontal size={[652, 212]} gap={12} />
    <Heading line={180} label={{ ref: self.BT1 }} />
    <Row>
      {[0, 1, 2].map((line) => (
        <Strip size={[212, 44]}>
          <Text ref={self.now[line]} align="left" x={-96} />
          <Text ref={self.gains[line]} role="number" align="right" x={98} />
        </Strip>
      ))}
    </Row>
    <Strip size={[652, 44]}>
      <Text text="动态效果" align="left" x={-316} />
      <Text ref={self.EffLab} role="number" align="left" x={-200} />
    </Strip>
    <Heading label={{ ref: self.BT2 }} />
    <node name="foot" size={[652, 150]}>
      <node name="pfnde" node={self.pfnde}>
        <ItemCell ref={self.Item} side={92} x={-150} y={16} />
        <Rich ref={self.Lab_count} fontSize={24} x={-150} y={-50} />
        <Btn name="btn_jihip" form="l" text="激 活" label={{ ref: self.raiseText }} x={90} y={6} onTap={self.raise}>
          <Badge name="img_hongdian" node={self.raiseDot} x={106} y={28} />
        </Btn>
      </node>
      <sprite name="YImj" node={self.YImj} src="i/m/set/at-top" />
    </node>
  </BigPage>
));

export default view(
  SetWindow,
  (self) => (
    <node name="Set">
      {place(settings, { with: [use(SetPage, { ref: self.SetNd })] })}
      {place(skins, { with: [use(SetSkins, { ref: self.TXNd })] })}
    </node>
  ),
  { BtnStrs: '设置,头像,头像框,聊天框' },
);
