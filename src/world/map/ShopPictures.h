#pragma once

#include <string>
#include <vector>

#include "engine/Texture.h"
#include "src/data/Shop.h"

struct FurnitureData;

/// Loads the pictures of a shop in the background, before the shop is shown. Also adds missing pictures to the next
/// batch of downloads.
class ShopPictures : public Ref {
 public:
  /// Returns whether all pictures of the item are on this device. Missing ones are downloaded, and `onArrived` is
  /// called each time one has arrived.
  static bool areOnDevice(const FurnitureData& item, const Callback<const std::string&>& onArrived);

  // These functions add pictures to the next batch of downloads, unless they are already on this device
  /// The pictures that any shop may need.
  static void addDefaultsToDownloads();
  static void addFloorsToDownloads(const std::vector<TileRecord>& tiles);
  static void addFurnitureToDownloads(const std::vector<FurnitureRecord>& pieces);

  /// Starts loading. Calls `onReady` when it has finished, even if some pictures can't be read. The pictures stay in
  /// memory as long as this object exists.
  ShopPictures(const Shop& shop, const Callback<>& onReady);

 private:
  void onPictureLoaded(Texture* picture);

  const Callback<> onReady_;
  std::vector<Ptr<Texture>> pictures_;
  size_t picturesToLoad_ = 0;
};
