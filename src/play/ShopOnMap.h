#pragma once

#include "engine/Ref.h"

class ShopPeople;

/// Puts a shop onto the map, with its furniture and people. Removes the people while the player furnishes the shop,
/// and removes the whole shop before the next one is shown.
class ShopOnMap : public Ref {
 public:
  explicit ShopOnMap(ShopPeople& shopPeople);
  ~ShopOnMap() override;

  /// Call this when the shop's pictures have been downloaded. They are decoded in the background; then the shop
  /// appears and the game's state becomes PlayState::loaded.
  void showShop();
  /// Loads a few of the sounds, because a sound that isn't loaded yet would start late. Call this once a frame until
  /// it returns true.
  bool preloadSound();

  /// Removes the people, so that the player can furnish the shop.
  void startFurnishing();
  /// Brings the people back after furnishing.
  void endFurnishing();

  /// Removes the furniture and the people. Finished work that the player hasn't collected yet can be collected later.
  void removeShop();

 private:
  void onPicturesDecoded();

  const Ptr<ShopPeople> shopPeople_;
  Ptr<Ref> picturesBeingDecoded_;  // null when all pictures are decoded
  int preloadedSoundCount_ = 0;
};
