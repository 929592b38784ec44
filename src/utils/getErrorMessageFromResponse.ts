interface Meta {
  message?: string;
  errors?: { message?: string }[];
}

/** What a failure says, whatever form it has: a text, an error, an envelope or a response with one. */
export function getErrorMessageFromResponse(error: unknown): string | undefined {
  if (typeof error === 'string') return error;
  const { message, data, meta } = (error ?? {}) as { message?: string; data?: { meta?: Meta }; meta?: Meta };
  const { errors, message: summary } = data?.meta ?? meta ?? {};
  return message || errors?.[0]?.message || summary;
}
