// By itself, so that only icons with a tip load the kit's.
export { ElTooltip as default } from 'element-plus'
