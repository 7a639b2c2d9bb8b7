import type { FastifyInstance, FastifyReply } from 'fastify';

import { pictureFile } from './files';
import { folderOf } from './folders';

/**
 * Pictures of content (`/pictures/emoji/…`, `/pictures/icons/…`) and of the catalogue, whose
 * addresses name the tenant, the kind and the size: `…/images/items/md/hamburger.jpg?ver=1.0`.
 */
export async function pictures(server: FastifyInstance) {
  server.get<{ Params: { '*': string } }>(
    '/pictures/:tenantId/images/*',
    async (request, reply) => {
      // One drawing serves every kind and size; sizes and formats in the query change nothing.
      const file = request.params['*'].split('/').pop() ?? '';
      return send(reply, `${folderOf(file.replace(/\.\w+$/, ''))}/${file}`);
    },
  );

  server.get<{ Params: { '*': string } }>('/pictures/*', async (request, reply) =>
    send(reply, request.params['*']),
  );
}

function send(reply: FastifyReply, path: string) {
  const { content, contentType } = pictureFile(path);
  return reply.type(contentType).header('cache-control', 'public, max-age=604800').send(content);
}
