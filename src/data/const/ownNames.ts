/** A table of names in which each member holds its own name. */
export function ownNames<Name extends string>(...names: Name[]) {
  return Object.fromEntries(names.map(name => [name, name])) as { readonly [N in Name]: N };
}
