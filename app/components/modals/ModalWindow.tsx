/** What modals open in. */
export { Modal as ModalWindow } from 'react-native';
