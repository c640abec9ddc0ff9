// These run in the page, untranspiled, hence the old syntax.

/** Lets the channel's `postMessage` pass for the built-in one, which some of the pages' libraries insist on. */
export const startUpScript = `(function () {
  var previous = window.postMessage;
  window.postMessage = function (message, targetOrigin, transfer) { previous(message, targetOrigin, transfer); };
  window.postMessage.toString = function () {
    return String(Object.hasOwnProperty).replace('hasOwnProperty', 'postMessage');
  };
})();`

/** The page's half of the bridge. Listeners of "RNBridgeReady" take it from the event: the global is set after them. */
export const bridgeScript = `window.RNBridge = window.RNBridge || (function () {
  var sendQueue = [], receiveQueue = [], nextId = 1, defaultHandler;
  var handlers = Object.create(null), callbacks = Object.create(null);

  function post(message) { window.postMessage(JSON.stringify(message)); }

  function send(message, onAnswer) {
    if (onAnswer) {
      message.callbackId = 'cb_' + nextId++ + '_' + Date.now();
      callbacks[message.callbackId] = onAnswer;
    }
    if (window.originalPostMessage) post(message);
    else sendQueue.push(message);
  }

  function receive(text) {
    try {
      var message = JSON.parse(text);
      if (message.responseId) {
        var onAnswer = callbacks[message.responseId];
        delete callbacks[message.responseId];
        if (onAnswer) onAnswer(message.responseData);
        return;
      }
      var respond = message.callbackId && function (responseData) {
        send({ responseId: message.callbackId, responseData: responseData });
      };
      (message.handlerName ? handlers[message.handlerName] : defaultHandler)(message.data, respond);
    } catch (error) {}
  }

  var bridge = {
    init: function (handler) {
      if (!receiveQueue) throw new Error('RNBridge.init called twice');
      var waiting = receiveQueue;
      receiveQueue = null;
      defaultHandler = handler;
      waiting.forEach(receive);
    },
    send: function (data, onAnswer) { send({ data: data }, onAnswer); },
    registerHandler: function (name, handler) { handlers[name] = handler; },
    callHandler: function (name, data, onAnswer) { send({ handlerName: name, data: data }, onAnswer); }
  };

  bridge.registerHandler('fetchQueue', function () { sendQueue.splice(0).forEach(post); });
  document.addEventListener('message', function (event) {
    if (receiveQueue) receiveQueue.push(event.data);
    else receive(event.data);
  });

  var ready = new Event('RNBridgeReady');
  ready.bridge = bridge;
  document.dispatchEvent(ready);
  return bridge;
})();`
