/** A package without a price, or with nothing to pay in it. */
export const isFreePackage = (price: string) => price.split(',').every(entry => !(Number(entry.split('_')[2]) > 0));
