// biome-ignore lint/suspicious/noExplicitAny: a class of any kind
export type Class<T = any> = new (...args: any[]) => T;

/** Classes that layouts and code create by name. */
export class ClassUtils {
  private static classes = new Map<string, Class>();

  static regClass(name: string, ctor: Class) {
    ClassUtils.classes.set(name, ctor);
  }

  static getClass<T>(name: string) {
    return ClassUtils.classes.get(name) as Class<T> | undefined;
  }
}
