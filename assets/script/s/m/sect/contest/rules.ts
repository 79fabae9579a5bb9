/** How the contest ends. The sandbox plays by the same rules. */
import type { Config } from '#m/cfg/Config';
import { SectJob } from '../ids';

/** The post that a place among those who fought the beast is worth, counted from 0; 0 for none. The first fights for the seat. */
export function postOfPlace({ Cfg_SectJob_Data: rows }: Pick<Config, 'Cfg_SectJob_Data'>, index: number): number {
  const jobs = [SectJob.master, SectJob.elder, SectJob.protector];
  return jobs.flatMap((job) => Array<number>(rows[job]?.MaxNum ?? 0).fill(job))[index] ?? 0;
}
