import { place, use, view } from '#kit';
import { Title } from '#s/m/role/title/v/Title';
import { TitleP } from '#s/m/role/title/v/TitleP';
import page from './Title';

export default view(
  TitleP,
  (self) => <node name="TitleP">{place(page, { with: [use(Title, { ref: self.page })] })}</node>,
  {
    BtnStrs: '称号,时装',
  },
);
