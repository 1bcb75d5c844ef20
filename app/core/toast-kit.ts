// By itself, so that it isn't part of the first screen's code.
export { ElMessage as default } from 'element-plus'
