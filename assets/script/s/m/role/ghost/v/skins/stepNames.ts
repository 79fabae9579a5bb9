/*
 * Names the grades and levels of the transformation for display.
 */
import type { ExtRow } from '#s/m/skin/extensions';

/** The transformation's grades and levels, from 1. */
export const HSgradeName = ['', '通灵', '入神', '合道', '归真'];
export const HSLvName = ['', '一层', '二层', '三层', '四层', '五层', '六层', '七层', '八层', '九层', '十层'];

/**
 * Grade 2 with level 3 reads 入神·三层; beyond the lists the number is used, as in 11层 for level 11.
 */
export const stepName = ({ GCGrade, GCLevel }: Pick<ExtRow, 'GCGrade' | 'GCLevel'>) =>
  `${HSgradeName[GCGrade] ?? `${GCGrade}阶`}·${HSLvName[GCLevel] ?? `${GCLevel}层`}`;
