#include "src/world/map/ShopPictures.h"

#include <algorithm>
#include <set>

#include "src/app/FurnitureKind.h"
#include "src/app/ZupUtility.h"
#include "src/data/tables/Furnitures.h"
#include "src/platform/resources.h"
#include "src/world/furniture/CFurnitureData.h"
#include "src/world/map/CIsometricMap.h"
#include "src/world/map/city.h"

namespace {

constexpr const char* tileFolder = "/Tile";
constexpr const char* furnitureFolder = "/Furniture";

/// The pictures that every shop needs, and those of a shop without any furniture yet.
constexpr int defaultFloors[] = {1000, 21062, 21063};
constexpr const char* placementSigns[] = {"Tile20.png", "Tile21.png"};
constexpr int defaultFurniture[] = {1200, 1201,  2998,  2999,  3004,  5000,  9006,
                                    9007, 10006, 10007, 12007, 15003, 22021, 22022};

std::string fileOf(int number) { return "Furniture" + std::to_string(number) + ".png"; }

void fetch(const char* folder, const std::string& file) { ZupUtility::addToDownloadBatch(folder, file); }

/// The pictures of all floors in a layout. Under some walls, layouts also contain the street's ground, which is left
/// out.
std::set<std::string> tileFiles(const std::vector<TileRecord>& tiles) {
  std::set<std::string> files;
  for (const TileRecord& tile : tiles)
    if (CIsometricMap::isFloor(tile.type)) files.insert(fileOf(tile.type));
  return files;
}

/// A piece of two tiles has a picture for each.
std::set<std::string> furnitureFiles(const std::vector<FurnitureRecord>& pieces) {
  std::set<std::string> files;
  for (const FurnitureRecord& piece : pieces)
    for (int half = 0; half < std::min(piece.size, 2); ++half)
      files.insert(fileOf(CFurnitureData::getImgNum(piece.id) + half));
  return files;
}

}  // namespace

bool ShopPictures::areOnDevice(const FurnitureData& item, const Callback<const std::string&>& onArrived) {
  const bool isFloor = item.kind == furniture::floor;
  const auto files = isFloor ? tileFiles({{.type = item.ObjectNum}})
                             : furnitureFiles({{.id = item.ObjectNum, .size = std::max(item.Tile, 1)}});
  bool isComplete = true;
  for (const std::string& file : files)
    isComplete &= ZupUtility::isExistResourceFile(isFloor ? tileFolder : furnitureFolder, file, onArrived);
  return isComplete;
}

void ShopPictures::fetchDefaults() {
  for (const int floor : defaultFloors) fetch(tileFolder, fileOf(floor));
  for (const char* sign : placementSigns) fetch(tileFolder, sign);
  for (const int piece : defaultFurniture) fetch(furnitureFolder, fileOf(piece));
}

void ShopPictures::fetchTiles(const std::vector<TileRecord>& tiles) {
  for (const std::string& file : tileFiles(tiles)) fetch(tileFolder, file);
}

void ShopPictures::fetchFurniture(const std::vector<FurnitureRecord>& pieces) {
  for (const std::string& file : furnitureFiles(pieces)) fetch(furnitureFolder, file);
}

ShopPictures::ShopPictures(const Shop& shop, const Callback<>& onReady) : onReady_(onReady) {
  std::set<std::string> files;
  for (const std::string sheet : city::sheets) files.insert(sheet + ".png");
  const auto add = [&](const char* folder, const std::set<std::string>& names) {
    for (const std::string& name : names) files.insert(ZupUtility::getResourceFilePath(folder, name));
  };
  add(tileFolder, tileFiles(shop.tiles));
  add(furnitureFolder, furnitureFiles(shop.furniturePieces));
  picturesLeft_ = files.size();
  for (const std::string& file : files) textures::loadInBackground(file, {this, &ShopPictures::onPictureLoaded});
}

void ShopPictures::onPictureLoaded(Texture* picture) {
  pictures_.push_back(picture);
  if (--picturesLeft_ == 0) onReady_();
}
