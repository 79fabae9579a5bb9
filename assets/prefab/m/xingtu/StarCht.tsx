import { Mask, ScrollView } from '#engine';
import { at, BigPage, Picture, Plate, Row, use, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { STAR_ART, STAR_RULES } from '#s/m/xingtu/ids';
import { GRID } from '#s/m/xingtu/rules';
import { StarCht } from '#s/m/xingtu/v/StarCht';
import { Field, SkyBtn } from './pieces';

const PORT = [640, 988] as const;
const INSIDE = { left: 6, right: 6, top: 6, bottom: 6 };

export default view(StarCht, (self) => (
  <BigPage name="StarCht" grows="picture" most={320}>
    <Picture src={`${STAR_ART}bg_super`} height={1000}>
      <node
        name="aniScroll"
        size={PORT}
        pin={INSIDE}
        with={[use(ScrollView, { ref: self.aniScroll, content: at('view/content'), horizontal: true, vertical: true })]}
      >
        <node name="view" size={PORT} pin="parent" with={[use(Mask)]}>
          <node name="content" size={[GRID.width, GRID.height]} anchor={[0, 1]} x={-PORT[0] / 2} y={PORT[1] / 2}>
            <Field ref={self.field} node={self.aniContent} />
          </node>
        </node>
      </node>
      <Help name="helpBtn" msgId={STAR_RULES.superStar} x={282} pin={{ top: 10 }} />
      <Plate solid size={[560, 104]} pin={{ bottom: 16 }}>
        <Row gap={30}>
          <SkyBtn name="skillShowBtn" icon="btn_skills" text="技能" onTap={self.showSkills} />
          <SkyBtn name="attrBtn" icon="btn_total" text="属性" onTap={self.showAttributes} />
          <SkyBtn name="infoShowBtn" ref={self.infoShowBtn} icon="img_yincangxx2" onTap={self.toggleLabels} />
          <SkyBtn name="scaleBtn" ref={self.scaleLab} icon="img_fangda" onTap={self.toggleZoom} />
          <SkyBtn name="resetBtn" icon="btn_reset" text="重置" onTap={self.reset} />
        </Row>
      </Plate>
    </Picture>
  </BigPage>
));
