#pragma once

#include <cstdint>

/// What the catalogue says about a type of furniture. An unknown type counts as a door that covers one tile and gives
/// nothing.
namespace CFurnitureData {

/// The number in the name of its picture.
int getImgNum(int type);
/// How many tiles it covers.
int getItemSize(int type);
/// The furniture::Kind.
int getListKind(int type);
/// The gold that a stand earns each time.
int getAward(int type);
/// The popularity that the piece gives to the shop.
int getDecoPopPoint(int type);
/// How many seconds a stand needs to earn that gold.
int64_t getRewardTimeForStand(int type);
/// The number of frames of its animation.
int getAniFrames(int type);
/// Not a rate: how many milliseconds each frame is shown.
int getAniFrameRate(int type);
/// How many milliseconds the animation pauses after its last frame.
int getAniDelayTime(int type);

}  // namespace CFurnitureData
