/** The version of each file below `res/`, by its folder and its name. */
export type FileTags = Record<string, Record<string, string>>;

const split = (path: string) => {
  const end = path.lastIndexOf('/') + 1;
  return [path.slice(0, end), path.slice(end)] as const;
};

/** Pictures bear the name of what is drawn; what is loaded is WebP. */
export const fileName = (path: string, tag: string) => {
  const dot = path.lastIndexOf('.');
  return `res/${path.slice(0, dot)}.${tag}${path.slice(dot).replace('.png', '.webp')}`;
};

export const hasFile = (tags: FileTags, path: string) => !!tagOf(tags, path);

function tagOf(tags: FileTags, path: string) {
  const [folder, name] = split(path);
  return tags[folder]?.[name];
}

/** Where the version of a file lies that the build has made. */
export function stamped(tags: FileTags, path: string) {
  const tag = tagOf(tags, path);
  return tag ? fileName(path, tag) : path;
}

/** The folders and names are written once: a phone reads this list before it shows anything. */
export function tagsOf(files: Record<string, string>): FileTags {
  const tags: FileTags = {};
  for (const [path, address] of Object.entries(files)) {
    const [folder, name] = split(path);
    tags[folder] ??= {};
    tags[folder][name] = address.split('.').at(-2)!;
  }
  return tags;
}
