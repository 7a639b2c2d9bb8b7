/**
 * Makes the stylesheet's declaration a module that exports nothing by name.
 */
export {};
