const text = { type: 'string', minLength: 1 };

/** The schema of a body that holds these texts and nothing else. */
export const bodyOf = (...names: string[]) => ({
  body: {
    type: 'object',
    additionalProperties: false,
    required: names,
    // The dialling code may be empty: some countries have none to send.
    properties: Object.fromEntries(
      names.map((name) => [name, name === 'countrycode' ? { type: 'string' } : text]),
    ),
  },
});
