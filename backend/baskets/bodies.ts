const text = { type: 'string', minLength: 1 };
const quantity = { type: 'integer', minimum: 1, maximum: 999 };
const record = (properties: object, required = Object.keys(properties)) => ({
  type: 'object',
  properties,
  required,
});

const time = record({ isForNow: { type: 'boolean' } });
const line = record({ Id: text, quantity, modGrps: { type: 'array' } }, ['Id', 'quantity']);

export const bodies = {
  creation: record({ storeId: text, service: text, requestedDateTime: time }),
  move: record({ storeID: text, service: text, requestedDateTime: time }),
  time,
  line,
  lines: { type: 'array', minItems: 1, items: line },
  lineIds: { type: 'array', minItems: 1, items: text },
  quantity: record({ quantity }),
  code: record({ couponCode: text }),
  donation: record({ donationAmount: { type: 'integer', minimum: 0 } }),
  validation: record({ id: text }),
};
