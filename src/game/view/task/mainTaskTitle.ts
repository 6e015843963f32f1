/** "3.招募员工.2" gives "招募员工": what stands between the points, of which the one in "7.2万" is none. */
export const mainTaskTitle = (desc: string) => /\.(\D(?:\d\.\d|[^.])*)/.exec(desc)?.[1] ?? desc;
