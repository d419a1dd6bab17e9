#pragma once

#include "src/app/UpperLayerInterface.h"

/// The functions of the running game that the network code calls, to report events and to request data again.
/// GameScene.cpp implements them.
class NetworkEvents : public UpperLayerInterface<NetworkEvents> {
 public:
  /// Called with true when a request is sent, and with false when a reply has arrived, before its handler is called.
  /// While `locked` is true, the game ignores touches.
  virtual void setNetworkLock(bool locked) = 0;
  /// Called when a reply is unreadable, so that it is unknown what the server did.
  virtual void onUnreadableReply() = 0;
  /// Calls `sendRequest` some seconds later, for example to repeat a failed request whose data the game needs.
  virtual void sendLater(void (*sendRequest)()) = 0;
  /// Called when it is unknown whether the server has changed the player's shop or possessions. Requests them again.
  virtual void resyncShop() = 0;
  /// Like resyncShop(), but calls `requestData`, which requests only the data that may have changed.
  virtual void resyncData(void (*requestData)()) = 0;
  /// Requests only the player's totals from the server, such as money and experience.
  virtual void requestTotals() = 0;
  /// Called once when the player's account is used on another device. The server then refuses all further requests.
  virtual void onSignedInElsewhere() = 0;

 protected:
  ~NetworkEvents() = default;
};
