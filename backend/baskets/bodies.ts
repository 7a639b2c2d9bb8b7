/**
 * Describes as JSON schemas what the basket routes accept as a body. Small shared pieces feed
 * `record`, which builds an object schema whose first map of properties is required and whose
 * second is optional. The exported map then holds one schema for each kind of request. The route
 * handlers use the body as typed data, so limits such as 1 to 999 for a quantity are kept here and
 * not repeated there.
 */
const text = { type: 'string', minLength: 1 };
const anyText = { type: 'string' };
const quantity = { type: 'integer', minimum: 1, maximum: 999 };
const groups = { type: 'array' };
const record = (properties: object, optional: object = {}) => ({
  type: 'object',
  properties: { ...properties, ...optional },
  required: Object.keys(properties),
});

const time = record({ isForNow: { type: 'boolean' }, futureDateTime: { type: 'integer' } });

/** Each sender has its own spelling of the product's id. */
const added = {
  type: 'object',
  oneOf: [
    { ...record({ Id: text, quantity }, { modGrps: groups }), not: { required: ['id'] } },
    // A product's page and past orders, which name the product, and utensils.
    {
      ...record({ id: text, quantity }, { modGrps: groups }),
      not: { required: ['Id'] },
      anyOf: [{ required: ['name'] }, { required: ['UtensilType'] }],
    },
  ],
};

/**
 * The creation schema first lets the address be an object or null, then narrows it by service: a
 * delivery must send an object, any other service must send null.
 */
export const bodies = {
  creation: {
    ...record({
      storeId: text,
      service: text,
      channel: { const: 'app' },
      requestedDateTime: time,
      customerId: text,
      deliveryAddress: { type: ['object', 'null'] },
      catalog: text,
      lang: anyText,
      source: { enum: ['android', 'ios'] },
    }),
    if: { properties: { service: { const: 'delivery' } } },
    then: { properties: { deliveryAddress: { type: 'object' } } },
    else: { properties: { deliveryAddress: { type: 'null' } } },
  },
  /** The address is an empty record unless it is a delivery. */
  move: record({
    storeID: text,
    service: text,
    deliveryAddress: { type: 'object' },
    requestedDateTime: time,
  }),
  time,
  line: record({ Id: text, quantity, modGrps: groups }),
  lines: { type: 'array', minItems: 1, items: added },
  lineIds: { type: 'array', minItems: 1, items: text },
  quantity: record({ quantity }),
  code: record({ couponCode: text }),
  donation: record({ donationAmount: { type: 'integer', minimum: 0 } }),
  validation: record({ id: text }),
};
