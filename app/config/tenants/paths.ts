/*
 * Turns the nesting of the tenant record into dotted paths and finds the type at the end of one,
 * so that a mistyped path does not compile.
 */
import type { TenantRecord } from '@/config/tenants/types';

/**
 * Without lists and expressions here, their methods would become paths.
 */
type Leaf = RegExp | readonly unknown[] | string | number | boolean | null | undefined;

type PathsOf<T> = T extends Leaf
  ? never
  : { [K in keyof T & string]: K | `${K}.${PathsOf<NonNullable<T[K]>>}` }[keyof T & string];

type ValueOf<T, P extends string> = P extends keyof T
  ? T[P]
  : P extends `${infer K}.${infer Rest}`
    ? K extends keyof T
      ? ValueOf<NonNullable<T[K]>, Rest>
      : never
    : never;

/** Every dotted path into the tenant record, such as "componentOptions.app.cart.freeItem". */
export type TenantPath = PathsOf<TenantRecord>;

export type TenantValueAt<P extends TenantPath> = ValueOf<TenantRecord, P>;
