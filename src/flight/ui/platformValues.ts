export * from '../../common/platformValues';
