export * from '../../platform/svg';
