export * from '../../store/session/authController';
