/** The loading screen tells why the game does not start. In old JavaScript, since newer syntax may be what fails. */

function loadAgain() {
  document.getElementById('welcome')!.className = ''
  if (window.startAnew) window.startAnew(true)
  else location.reload()
}

function tellFailure(why?: string) {
  var welcome = document.getElementById('welcome')
  if (!welcome) return
  if (why) welcome.lastChild!.textContent = why
  if (welcome.className) return
  welcome.className = 'failed'
  if (!why) welcome.onclick = loadAgain
}

function showGame() {
  var welcome = document.getElementById('welcome')!
  function remove() {
    welcome.remove()
  }
  welcome.animate([{ opacity: 1 }, { opacity: 0 }], { duration: 200, fill: 'forwards' }).onfinish = remove
}

/** Apps inject scripts into the pages that they show, and those may fail. */
function isOurs(file: string) {
  var folder = document.baseURI.replace(/[?#].*/, '').replace(/[^/]*$/, '')
  return file.indexOf(folder) === 0 && /^(assets|src|node_modules)\//.test(file.slice(folder.length))
}

function hearError(event: ErrorEvent) {
  var element = event.target as HTMLScriptElement
  var script = element.tagName === 'SCRIPT' && element.src
  if (!isOurs(event.filename || script || '')) return
  if (script && window.startAnew) window.startAnew()
  else tellFailure()
}

window.tellFailure = tellFailure
window.showGame = showGame
// Captured, since scripts that do not load tell only that.
addEventListener('error', hearError, true)
