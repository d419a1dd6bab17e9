#pragma once

#include <cstdint>

/// What the catalogue says about a type of furniture. For an unknown type, the functions return default values.
namespace CFurnitureData {

/// The number in the name of the type's picture.
int getImgNum(int type);
/// How many tiles a piece of this type covers.
int getItemSize(int type);
/// The kind of the piece, a furniture::Kind. The default is `door`.
int getListKind(int type);
/// The gold that a sales stand earns each time it has sold its goods.
int getAward(int type);
/// The popularity that the piece gives to the shop.
int getDecoPopPoint(int type);
/// How many seconds a sales stand needs to sell its goods.
int64_t getRewardTimeForStand(int type);
int getAniFrames(int type);
/// In spite of its name, returns how many milliseconds each frame is shown.
int getAniFrameRate(int type);
/// How many milliseconds the animation pauses after its last frame.
int getAniDelayTime(int type);

}  // namespace CFurnitureData
