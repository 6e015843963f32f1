/** Lets taps and pictures have their turn between two pieces of work. */
export const nextTurn = () => new Promise<void>(resolve => setTimeout(resolve));
