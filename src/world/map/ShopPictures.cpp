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

// Pictures that any shop may need, whatever its layout contains
constexpr int defaultFloors[] = {1000, 21062, 21063};                   // numbers in the pictures' names
constexpr const char* placementSigns[] = {"Tile20.png", "Tile21.png"};  // shown under furniture that is being moved
/// The walls, the furniture of a new shop and the like. These are also numbers in the pictures' names.
constexpr int defaultFurniture[] = {1200, 1201,  2998,  2999,  3004,  5000,  9006,
                                    9007, 10006, 10007, 12007, 15003, 22021, 22022};

/// The name is the same for floors and furniture; only the folder differs.
std::string pictureFile(int number) { return "Furniture" + std::to_string(number) + ".png"; }

/// The pictures of all floors in a layout. Layouts also contain the street's ground under some walls. It is left out,
/// because its pictures are in the sprite sheets of the city (city.h).
std::set<std::string> floorPictureFiles(const std::vector<TileRecord>& tiles) {
  std::set<std::string> files;
  for (const TileRecord& tile : tiles)
    if (CIsometricMap::isFloor(tile.type)) files.insert(pictureFile(tile.type));
  return files;
}

/// The pictures of all furniture in a layout. A piece that covers two tiles has one picture for each tile.
std::set<std::string> furniturePictureFiles(const std::vector<FurnitureRecord>& pieces) {
  std::set<std::string> files;
  for (const FurnitureRecord& piece : pieces)
    for (int half = 0; half < std::min(piece.size, 2); ++half)
      files.insert(pictureFile(CFurnitureData::getImgNum(piece.type) + half));
  return files;
}

}  // namespace

bool ShopPictures::areOnDevice(const FurnitureData& item, const Callback<const std::string&>& onArrived) {
  const bool isFloor = item.kind == furniture::floor;
  const auto files = isFloor ? floorPictureFiles({{.type = item.ObjectNum}})
                             : furniturePictureFiles({{.type = item.ObjectNum, .size = std::max(item.tileCount, 1)}});
  bool isComplete = true;
  for (const std::string& file : files)
    isComplete &= ZupUtility::isExistResourceFile(isFloor ? tileFolder : furnitureFolder, file, onArrived);
  return isComplete;
}

void ShopPictures::addDefaultsToDownloads() {
  for (const int floor : defaultFloors) ZupUtility::addToDownloadBatch(tileFolder, pictureFile(floor));
  for (const char* sign : placementSigns) ZupUtility::addToDownloadBatch(tileFolder, sign);
  for (const int piece : defaultFurniture) ZupUtility::addToDownloadBatch(furnitureFolder, pictureFile(piece));
}

void ShopPictures::addFloorsToDownloads(const std::vector<TileRecord>& tiles) {
  for (const std::string& file : floorPictureFiles(tiles)) ZupUtility::addToDownloadBatch(tileFolder, file);
}

void ShopPictures::addFurnitureToDownloads(const std::vector<FurnitureRecord>& pieces) {
  for (const std::string& file : furniturePictureFiles(pieces)) ZupUtility::addToDownloadBatch(furnitureFolder, file);
}

ShopPictures::ShopPictures(const Shop& shop, const Callback<>& onReady) : onReady_(onReady) {
  std::set<std::string> files;
  for (const std::string sheet : city::spriteSheets) files.insert(sheet + ".png");
  const auto add = [&](const char* folder, const std::set<std::string>& names) {
    for (const std::string& name : names) files.insert(ZupUtility::getResourceFilePath(folder, name));
  };
  add(tileFolder, floorPictureFiles(shop.tiles));
  add(furnitureFolder, furniturePictureFiles(shop.furniturePieces));
  picturesToLoad_ = files.size();
  for (const std::string& file : files) textures::loadInBackground(file, {this, &ShopPictures::onPictureLoaded});
}

void ShopPictures::onPictureLoaded(Texture* picture) {
  pictures_.push_back(picture);
  if (--picturesToLoad_ == 0) onReady_();
}
