import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync } from 'node:fs';
import { join } from 'node:path';

import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

/** What the schema generator makes of a type; the keywords that our records lead to. */
interface Schema {
  $ref?: string;
  anyOf?: Schema[];
  type?: string | string[];
  const?: unknown;
  enum?: unknown[];
  items?: Schema;
  properties?: Record<string, Schema>;
  required?: string[];
  additionalProperties?: Schema | boolean;
}

interface Contract extends Schema {
  properties: Record<string, Schema>;
  definitions: Record<string, Schema>;
  /** Laid into every record of an answer. */
  unknownFields?: object;
  /** Optional fields without a value are written as `null`. */
  writesNulls: boolean;
}

const unknownFields = { remark: 'The app does not know this', audit: { by: 7, tags: [null] } };

const root = join(__dirname, '../..');
const records = join(root, 'app/records');

/** The schemas of `Answers`, made anew when a record has changed: that takes some seconds. */
function readContract(): Contract {
  const hash = createHash('sha256');
  for (const name of readdirSync(records).sort()) hash.update(readFileSync(join(records, name)));
  const cache = join(root, 'node_modules/.cache/answers');
  const file = join(cache, `${hash.digest('hex').slice(0, 16)}.json`);
  if (!existsSync(file)) {
    mkdirSync(cache, { recursive: true });
    const own = `${file}.${process.pid}`;
    const generator = join(
      root,
      'node_modules/ts-json-schema-generator/bin/ts-json-schema-generator.js',
    );
    const source = ['--path', join(records, 'answers.ts'), '--type', 'Answers'];
    const flags = ['--tsconfig', join(root, 'tsconfig.json'), '--no-type-check', '--no-top-ref'];
    execFileSync(process.execPath, [generator, ...source, ...flags, '--out', own]);
    renameSync(own, file);
  }
  return JSON.parse(readFileSync(file, 'utf8')) as Contract;
}

const typeOf = (value: unknown) =>
  value === null ? 'null' : Array.isArray(value) ? 'array' : typeof value;

/** Something is missing, or of another kind than it should be. */
class Broken extends Error {}

const isRecord = (value: unknown): value is Record<string, unknown> => typeOf(value) === 'object';

/** What either of two copies of the same value has kept. */
function joined(one: unknown, other: unknown): unknown {
  if (Array.isArray(one) && Array.isArray(other)) {
    return one.map((member, index) => joined(member, other[index]));
  }
  if (!isRecord(one) || !isRecord(other)) return one;
  const both = Object.entries(other).map(([name, member]) => [
    name,
    Object.hasOwn(one, name) ? joined(one[name], member) : member,
  ]);
  return { ...one, ...Object.fromEntries(both) };
}

const nameOf = ({ $ref = '' }: Schema) => decodeURIComponent($ref.replace('#/definitions/', ''));

/** A copy of `value` that holds what `schema` names, and nothing else. */
function cut(value: unknown, schema: Schema, contract: Contract, place: string): unknown {
  if (schema.$ref) return cut(value, contract.definitions[nameOf(schema)], contract, place);
  if (schema.anyOf) {
    const problems: string[] = [];
    const fitting = schema.anyOf.flatMap((one) => {
      try {
        return [cut(value, one, contract, place)];
      } catch (error) {
        problems.push((error as Error).message);
        return [];
      }
    });
    if (fitting.length === 0) throw new Broken(problems.join(', or '));
    return fitting.reduce(joined);
  }

  const type = typeOf(value);
  if (schema.type && ![schema.type].flat().includes(type)) {
    throw new Broken(`${place} is ${type}, not ${[schema.type].flat().join(' or ')}`);
  }
  if ('const' in schema ? value !== schema.const : schema.enum && !schema.enum.includes(value)) {
    throw new Broken(`${place} is ${JSON.stringify(value)}`);
  }
  if (Array.isArray(value) && schema.items) {
    const { items } = schema;
    return value.map((one, index) => cut(one, items, contract, `${place}[${index}]`));
  }
  if (type !== 'object' || schema.type !== 'object') return value;

  const { properties = {}, required = [], additionalProperties: others = true } = schema;
  // With nulls, an empty list has no value either. The app may have sent a `null` back to us.
  const isEmpty = (name: string, member: unknown) =>
    member === undefined ||
    (contract.writesNulls &&
      !required.includes(name) &&
      (member === null || (Array.isArray(member) && member.length === 0)));
  const members = Object.entries(value as object).filter((entry) => !isEmpty(...entry));
  const missing = required.find((name) => !members.some(([own]) => own === name));
  if (missing) throw new Broken(`${place}.${missing} is missing`);
  const owed = members.flatMap(([name, member]) => {
    const own = Object.hasOwn(properties, name) ? properties[name] : others;
    if (own === false) return [];
    return [[name, own === true ? member : cut(member, own, contract, `${place}.${name}`)]];
  });
  const empty = contract.writesNulls ? Object.keys(properties).map((name) => [name, null]) : [];
  return {
    ...Object.fromEntries(empty),
    ...Object.fromEntries(owed),
    ...(others === false && contract.unknownFields),
  };
}

/** The path as `Answers` writes it, in steps. */
const stepsOf = (url: string) => url.replace(/^\/ordering\/:tenantCode\//, '').split('/');

/** Whether an entry of `Answers` speaks of a route: `{value}` stands for any step. */
function speaksOf(call: string, method: string, url: string): boolean {
  const [ownMethod, path] = call.split(' ');
  const [own, steps] = [path.split('/'), stepsOf(url)];
  return (
    ownMethod === method &&
    own.length === steps.length &&
    own.every((step, index) => step.startsWith('{') || step === steps[index])
  );
}

const isOwed = (url: string) => /^\/(ordering|api\/v\d)\//.test(url);

interface Owed {
  schema: Schema;
  /** A good answer may have any status from 200 to 299. */
  hasFreeStatus: boolean;
}

/** What a call is owed; undefined for calls of which `answers.ts` does not speak. */
export type OwedBy = (request: FastifyRequest) => Owed | undefined;

/**
 * Keeps every service to what `app/records/answers.ts` says that it owes the app: the rest is
 * dropped from good answers on their way out, and one that lacks something is an error of ours.
 */
export function keepContract(server: FastifyInstance): OwedBy {
  const contract = {
    ...readContract(),
    ...(server.settings.manners.has('unknownFields') && { unknownFields }),
    writesNulls: server.settings.manners.has('nulls'),
  };
  // Paths without a value in them speak first.
  const answers = Object.entries(contract.properties).sort(
    ([one], [other]) => one.split('{').length - other.split('{').length,
  );
  const owed = new Map<string, Owed>();

  function readOwed(method: string, schema: Schema): Owed {
    const isWith200 = nameOf(schema).startsWith('With200<');
    return {
      schema: isWith200 ? contract.definitions[nameOf(schema)] : schema,
      hasFreeStatus: method !== 'GET' && !isWith200,
    };
  }

  server.addHook('onRoute', ({ method, url }) => {
    for (const one of [method].flat()) {
      if (one === 'HEAD' || !isOwed(url)) continue;
      const found = answers.find(([call]) => speaksOf(call, one, url));
      if (!found) throw new Error(`app/records/answers.ts does not say what ${one} ${url} owes`);
      owed.set(`${one} ${url}`, readOwed(one, found[1]));
    }
  });

  const owedBy: OwedBy = ({ method, routeOptions }) => owed.get(`${method} ${routeOptions.url}`);
  const schemaOf = (request: FastifyRequest, { statusCode }: FastifyReply) =>
    statusCode < 300 ? owedBy(request)?.schema : undefined;

  server.addHook('preSerialization', async (request, reply, payload) => {
    const schema = schemaOf(request, reply);
    if (!schema || schema.type === 'null') return payload;
    return cut(payload, schema, contract, 'the answer');
  });
  server.addHook('onSend', async (request, reply, payload) =>
    schemaOf(request, reply)?.type === 'null' ? '' : payload,
  );
  return owedBy;
}
