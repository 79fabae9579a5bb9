/** The names of the fairies' ten ranks. */
export const RANK_NAMES = ['餐霞', '凌云', '玉清', '上清', '太清', '瑶光', '紫府', '广寒', '九华', '无极'].map(
  (word) => `${word}仙阶`,
);
