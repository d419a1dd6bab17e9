#pragma once

#include "src/app/UpperLayerInterface.h"

/// The network code calls these functions to tell the running game what has happened, and to let it request data
/// again. GameScene.cpp implements them.
class NetworkEvents : public UpperLayerInterface<NetworkEvents> {
 public:
  /// Called with true when a request is sent. From then on, the game ignores touches. Called with false when a reply
  /// has arrived, just before the reply is handled.
  virtual void setNetworkLock(bool locked) = 0;
  /// Called when a reply is unreadable. Nobody knows then what the server did, so the game ends with a message.
  virtual void onUnreadableReply() = 0;
  /// Calls `sendRequest` some seconds later, for example to repeat a failed request whose data the game needs.
  virtual void sendLater(void (*sendRequest)()) = 0;
  /// Requests the player's shop and possessions again. Called when it is unknown whether the server has changed them.
  virtual void resyncShop() = 0;
  /// Like resyncShop(), but requests less: `requestData` requests only the data that may have changed.
  virtual void resyncData(void (*requestData)()) = 0;
  /// Requests only the player's totals from the server, such as money and experience.
  virtual void requestTotals() = 0;
  /// Called once when the player's account is used on another device. The server then refuses all further requests.
  virtual void onSignedInElsewhere() = 0;

 protected:
  ~NetworkEvents() = default;
};
