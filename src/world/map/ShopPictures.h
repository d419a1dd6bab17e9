#pragma once

#include <string>
#include <vector>

#include "engine/Texture.h"
#include "src/data/Shop.h"

struct FurnitureData;

/// The pictures of a shop: those that are missing join the next batch of downloads, and those that are here are
/// decoded beside the frame before the shop is put up.
class ShopPictures : public Ref {
 public:
  /// Whether the pictures of something that can be bought are here. Those that aren't are fetched, and `arrived` is
  /// called for each.
  static bool areHere(const FurnitureData& item, const Callback<const std::string&>& arrived);

  // What the patcher has to bring
  static void fetchDefaults();
  static void fetchTiles(const std::vector<TileRecord>& tiles);
  static void fetchFurniture(const std::vector<PieceRecord>& pieces);

  /// `ready` is called when all have been read, also when some can't be. They stay while this object does.
  ShopPictures(const Shop& shop, const Callback<>& ready);

 private:
  void take(Texture* picture);

  const Callback<> ready_;
  std::vector<Ptr<Texture>> pictures_;
  size_t missing_ = 0;
};
