import type { FastifyError, FastifyInstance } from 'fastify';

/**
 * A call that is refused: `throw new Refusal(409, 'BSIVE0003', 'This item is sold out')`.
 * The answer is JSON with `errorCode` and `message`, and never has a member named `error`:
 * the app takes that for a failed sign-in.
 */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly errorCode: string,
    message: string,
    readonly details: Record<string, unknown> = {},
  ) {
    super(message);
  }
}

export function answerErrors(server: FastifyInstance) {
  server.setNotFoundHandler((request, reply) =>
    reply.code(404).send({
      errorCode: 'UNKNOWN_PATH',
      message: `No service answers ${request.method} ${request.url}`,
    }),
  );

  server.setErrorHandler<FastifyError | Refusal>((problem, request, reply) => {
    if (problem instanceof Refusal) {
      return reply
        .code(problem.status)
        .send({ errorCode: problem.errorCode, message: problem.message, ...problem.details });
    }
    const status = problem.statusCode ?? 500;
    if (status >= 500) console.error(`${request.method} ${request.url}`, problem);
    return reply.code(status).send({
      errorCode: problem.validation ? 'INVALID_REQUEST' : (problem.code ?? 'INTERNAL'),
      message: problem.message,
    });
  });
}
