export { InlineAlertComponent as default, InlineAlertComponent } from './InlineAlertComponent';
