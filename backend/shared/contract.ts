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
}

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

/** A copy of `value` that holds what `schema` names, and nothing else. */
function cut(value: unknown, schema: Schema, contract: Contract, place: string): unknown {
  if (schema.$ref) {
    const name = decodeURIComponent(schema.$ref.replace('#/definitions/', ''));
    return cut(value, contract.definitions[name], contract, place);
  }
  if (schema.anyOf) {
    const problems: string[] = [];
    for (const one of schema.anyOf) {
      try {
        return cut(value, one, contract, place);
      } catch (error) {
        problems.push((error as Error).message);
      }
    }
    throw new Broken(problems.join(', or '));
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
  const members = Object.entries(value as object).filter(([, member]) => member !== undefined);
  const missing = required.find((name) => !members.some(([own]) => own === name));
  if (missing) throw new Broken(`${place}.${missing} is missing`);
  return Object.fromEntries(
    members.flatMap(([name, member]) => {
      const own = Object.hasOwn(properties, name) ? properties[name] : others;
      if (own === false) return [];
      return [[name, own === true ? member : cut(member, own, contract, `${place}.${name}`)]];
    }),
  );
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

/**
 * Keeps every service to what `app/records/answers.ts` says that it owes the app: the rest is
 * dropped from good answers on their way out, and one that lacks something is an error of ours.
 */
export function keepContract(server: FastifyInstance) {
  const contract = readContract();
  // Paths without a value in them speak first.
  const answers = Object.entries(contract.properties).sort(
    ([one], [other]) => one.split('{').length - other.split('{').length,
  );
  const owed = new Map<string, Schema>();

  server.addHook('onRoute', ({ method, url }) => {
    for (const one of [method].flat()) {
      if (one === 'HEAD' || !isOwed(url)) continue;
      const found = answers.find(([call]) => speaksOf(call, one, url));
      if (!found) throw new Error(`app/records/answers.ts does not say what ${one} ${url} owes`);
      owed.set(`${one} ${url}`, found[1]);
    }
  });

  const schemaOf = ({ method, routeOptions }: FastifyRequest, { statusCode }: FastifyReply) =>
    statusCode < 300 ? owed.get(`${method} ${routeOptions.url}`) : undefined;

  server.addHook('preSerialization', async (request, reply, payload) => {
    const schema = schemaOf(request, reply);
    if (!schema || schema.type === 'null') return payload;
    return cut(payload, schema, contract, 'the answer');
  });
  server.addHook('onSend', async (request, reply, payload) =>
    schemaOf(request, reply)?.type === 'null' ? '' : payload,
  );
}
