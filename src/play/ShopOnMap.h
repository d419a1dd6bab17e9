#pragma once

#include "engine/Ref.h"

class ShopPeople;

/// Puts the shop that is shown onto the map, with its furniture and people. Empties it while the player furnishes it,
/// and removes it before the next shop is shown.
class ShopOnMap : public Ref {
 public:
  explicit ShopOnMap(ShopPeople& shopPeople);
  ~ShopOnMap() override;

  /// Call this when the shop's pictures have been downloaded. They are decoded in the background; then the shop
  /// appears and the game's state becomes PlayState::loaded.
  void showShop();
  /// Loads some of the sounds, so that none is late when it is played for the first time. Call this once a frame
  /// until it returns true.
  bool preloadSound();

  void startFurnishing();
  /// Brings the people back after furnishing.
  void endFurnishing();

  /// Removes the furniture and the people. Finished work that the player hasn't collected yet can be collected later.
  void removeShop();

 private:
  void onPicturesDecoded();

  const Ptr<ShopPeople> shopPeople_;
  Ptr<Ref> picturesBeingDecoded_;  // only while they are being decoded
  int preloadedSoundCount_ = 0;
};
