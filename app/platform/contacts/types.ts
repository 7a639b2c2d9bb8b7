export interface PickedContact {
  /** As the contact book holds them. */
  phones: string[];
}
