import { art, COLOR, Paper, Text, Veil, view } from '#kit';
import { WinFSe } from '#m/ui/WinFSe';
import { CornerButton, FootButtons, InnerGlow } from '../../kit/frames';

const RIBBON = [480, 72] as const;

export default view(WinFSe, (self) => (
  <node name="WinFSe">
    <Veil node={self.zhezhao} />
    <node name="panel">
      <sprite name="rays" node={self.rays} src={art('rays')} size={[760, 760]} color={COLOR.gold} opacity={170} />
      <Paper name="bg_img" node={self.bg_img}>
        <InnerGlow self={self} />
        <Text name="prize" ref={self.prizeLabel} role="heading" pin={{ top: 56 }} />
        <FootButtons self={self} />
        <CornerButton self={self} />
      </Paper>
      <node name="title_img" node={self.title_img}>
        <node name="banner" node={self.banner}>
          <sprite name="calm" ref={self.calmRibbon} src={art('ribbon-teal')} size={RIBBON} />
          <sprite name="ribbon" ref={self.ribbon} src={art('ribbon-red')} size={RIBBON} />
          <sprite name="crest" src={art('crest')} y={52} />
          <node name="titleBg" node={self.titleBg}>
            <Text ref={self.titleLabel} role="title" fontSize={44} outline={[COLOR.ink, 2.8]} size={[320, 56]} y={5} />
          </node>
          <sprite name="lettering" ref={self.lettering} y={5} />
        </node>
        <node name="titleAni" node={self.titleAni} />
        <Text name="stage" ref={self.stageLabel} role="light" fontSize={24} y={104} />
      </node>
      <node name="content" node={self.content} pin="parent" />
    </node>
  </node>
));
