import type { FastifyError, FastifyInstance, FastifyRequest } from 'fastify';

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

export const unknownPath = ({ method, url }: FastifyRequest) =>
  new Refusal(404, 'UNKNOWN_PATH', `No service answers ${method} ${url}`);

export function answerErrors(server: FastifyInstance) {
  server.setNotFoundHandler((request) => {
    throw unknownPath(request);
  });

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
      message: [problem.message, unwanted(problem)].filter(Boolean).join(': '),
    });
  });
}

/** The member that a schema does not allow; the validator's own message leaves it out. */
const unwanted = (problem: FastifyError) => problem.validation?.[0]?.params.additionalProperty;
