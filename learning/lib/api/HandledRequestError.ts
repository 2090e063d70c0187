/** A failure that the client has dealt with: nobody needs to tell the user. */
export class HandledRequestError extends Error {
  readonly errorType = 1;
}
