import { h } from 'vue'
import AdChannel from './AdChannel.vue'

type Place = InstanceType<typeof AdChannel>['$props']['place']

/** A box of the side column for the advertisements of one place. */
export const adBox = (place: Place, attributes: object = { shown: true }) => () => h(AdChannel, { ...attributes, place })
