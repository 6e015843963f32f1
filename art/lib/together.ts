/** All results, or one error that lists every fault: who mistyped three names reads of three. */
export async function together<T>(tasks: Promise<T>[]): Promise<T[]> {
  const settled = await Promise.allSettled(tasks);
  const faults = settled.filter(task => task.status === 'rejected').map(task => (task.reason as Error).message);
  if (faults.length) throw new Error(faults.join('\n'));
  return settled.map(task => (task as PromiseFulfilledResult<T>).value);
}
