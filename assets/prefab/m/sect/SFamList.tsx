import { BigPage, Btn, Picture, view } from '#kit';
import { SFamList } from '#s/m/sect/fam/v/SFamList';
import { familyPages } from './com/familyPages';

export default view(SFamList, (self) => (
  <BigPage name="SFamList" grows="families/list">
    <Picture src="i/m/sect/fam/top_list" size={[652, 230]} />
    {familyPages(652, 92, true)}
    <Btn name="btn_Create" form="l" text="创建家族" onTap={self.create} />
  </BigPage>
));
