/**
 * How the session recorder treats an element: "fs-mask" keeps it with its characters masked,
 * "fs-exclude" leaves it out, "fs-unmask" records it in clear.
 * Spread it into the element: phones read the property, browsers the data attribute.
 */
export const replayPrivacy = (fsClass: string) => ({ fsClass, dataSet: { fsClass } });

/** Around a modal's content, which the recorder would otherwise leave out. */
export const recordedInClear = { ...replayPrivacy('fs-unmask'), nativeID: '__FS_NATIVEID' };
