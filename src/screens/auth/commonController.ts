export * from '../../store/session/commonController';
