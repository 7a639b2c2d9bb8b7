export { totalMemory } from 'expo-device';
