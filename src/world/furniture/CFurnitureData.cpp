#include "src/world/furniture/CFurnitureData.h"

#include "src/data/tables/Furnitures.h"

namespace {

/// Returns the type's row of the catalogue, or a row with default values if the type is unknown.
const FurnitureData& rowOf(int type) {
  static const FurnitureData unknownType = [] {
    FurnitureData row;
    row.kind = furniture::door;
    return row;
  }();
  const FurnitureData* row = FurnituresManager::getInstance()->getItemByID(type);
  return row ? *row : unknownType;
}

}  // namespace

int CFurnitureData::getImgNum(int type) {
  const int imageNumber = rowOf(type).imageNumber;
  return imageNumber ? imageNumber : type;
}

int CFurnitureData::getItemSize(int type) { return std::max(rowOf(type).tileCount, 1); }
int CFurnitureData::getListKind(int type) { return rowOf(type).kind; }
int CFurnitureData::getAward(int type) { return rowOf(type).Award; }
int CFurnitureData::getDecoPopPoint(int type) { return rowOf(type).POP; }
int64_t CFurnitureData::getRewardTimeForStand(int type) { return rowOf(type).Time; }
int CFurnitureData::getAniFrames(int type) { return rowOf(type).frame; }
int CFurnitureData::getAniFrameRate(int type) { return rowOf(type).FrameTime; }
int CFurnitureData::getAniDelayTime(int type) { return rowOf(type).pauseMilliseconds; }
