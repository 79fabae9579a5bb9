/*
 * Lays out a dialog with a picture on top, three titled text sections below it, a button and a top
 * mark. The layout decides nothing: texts, power and visibility are left to the component, which
 * gets the parts as refs and nodes.
 */
import { Btn, DialogPage, Picture, Text, view } from '#kit';
import { Power } from '#prefab/com/widgets';
import { Red, Section, TopMark } from '#prefab/m/marry/com/pieces';
import { MTknUp } from '#s/m/marry/v/token/MTknUp';

/**
 * The first section binds only its text, while the other two bind their whole cards, so those can
 * be switched off as units.
 */
export default view(MTknUp, (self) => (
  <DialogPage name="MTknUp" size={[650, 759]}>
    <Picture src="i/com/vista/heaven" size={[580, 220]}>
      <sprite src="i/m/marry/heart" size={[88, 88]} y={52} />
      <Text name="name" ref={self.tit_name} role="title" fontSize={36} y={-14} />
      <Power ref={self.n_FV} y={-70} />
    </Picture>
    <Section title="当前效果" textRef={self.lbl_Cur} />
    <Section node={self.nexAttr} title="下级效果" textRef={self.lbl_Nex} />
    <Section node={self.upDesc} title="提升条件" textRef={self.lbl_Desc} />
    <Btn name="bt_Up" node={self.bt_Up} form="l" text="提升" onTap={self.raise}>
      <Red x={106} y={28} />
    </Btn>
    <TopMark node={self.n_Full} />
  </DialogPage>
));
