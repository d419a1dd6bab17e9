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
  const int image = rowOf(type).imageNumber;
  return image ? image : type;
}

int CFurnitureData::getItemSize(int type) { return std::max(rowOf(type).tileCount, 1); }
/// The furniture::Kind.
int CFurnitureData::getListKind(int type) { return rowOf(type).kind; }
/// The gold that a stand earns.
int CFurnitureData::getAward(int type) { return rowOf(type).Award; }
/// The popularity that the piece gives to the shop.
int CFurnitureData::getDecoPopPoint(int type) { return rowOf(type).POP; }
int64_t CFurnitureData::getRewardTimeForStand(int type) { return rowOf(type).Time; }
int CFurnitureData::getAniFrames(int type) { return rowOf(type).frame; }
int CFurnitureData::getAniFrameRate(int type) { return rowOf(type).FrameTime; }
int CFurnitureData::getAniDelayTime(int type) { return rowOf(type).pauseMilliseconds; }
