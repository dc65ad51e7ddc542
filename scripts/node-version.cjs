// Older versions can't even read the commands, so this one is written for them and runs before.
var parts = process.versions.node.split('.').map(Number)
if (parts[0] < 20 || (parts[0] === 20 && parts[1] < 19)) {
  console.error('澜汐 needs Node.js 20.19 or later; this is ' + process.version + '.')
  process.exit(1)
}
