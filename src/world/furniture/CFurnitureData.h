#pragma once

#include <cstdint>

/// What the catalogue says about a type of furniture. An unknown type counts as a plain piece that covers one tile.
namespace CFurnitureData {

/// The number in the name of its picture.
int getImgNum(int type);
/// How many tiles it covers.
int getItemSize(int type);
int getListKind(int type);
/// The gold that a stand earns.
int getAward(int type);
int getDecoPopPoint(int type);
/// Seconds until a stand has earned its award.
int64_t getRewardTimeForStand(int type);
/// The number of frames of its animation.
int getAniFrames(int type);
/// How long a frame is shown, and how long the animation pauses after its last frame, in milliseconds.
int getAniFrameRate(int type);
int getAniDelayTime(int type);

}  // namespace CFurnitureData
