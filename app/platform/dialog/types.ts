export interface Question {
  title: string;
  message: string;
  accept: string;
  /** Without it the question can only be accepted. */
  dismiss?: string;
}
