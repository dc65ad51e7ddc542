/*
 * Runs the install step alone and hands its result to need.
 */
import { install, need } from './project.js'

need(await install())
