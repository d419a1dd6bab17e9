#pragma once

#include "src/app/UpperLayerInterface.h"

class Scene;

/// What the play scene needs from the code that launches the game. src/launch implements this interface with one
/// object, which exists before play begins.
class PlayHost : public UpperLayerInterface<PlayHost> {
 public:
  virtual Scene* createTitleScene() = 0;
  /// Called when a shop's pictures have been downloaded. Requests the clerks' work in this shop. For the first shop
  /// of a session, also requests everything else that play needs.
  virtual void onShopLoaded() = 0;
  /// Requests again what the player owns, except money and the furniture that stands in the shop.
  virtual void requestPossessions() = 0;
  /// Called when the loading screen has gone.
  virtual void onPlayReady() = 0;
  /// Called after midnight, as soon as the player is in his own shop. Requests what is new, such as the daily bonus.
  virtual void onNewDay() = 0;
  /// Requests the player's clerks. The reply passes them on to ShopPeople.
  virtual void requestClerks() = 0;
  virtual void requestVisitors() = 0;
  /// Called when the player has entered a friend's shop. The visit may earn a reward.
  virtual void onFriendVisited() = 0;

 protected:
  ~PlayHost() = default;
};
