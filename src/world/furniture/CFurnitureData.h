#pragma once

#include <cstdint>

/// What the catalogue says of a piece, by its number. What isn't in it is a plain piece of one tile.
namespace CFurnitureData {

int getImgNum(int type);
int getItemSize(int type);
int getListKind(int type);
int getAward(int type);
int getDecoPopPoint(int type);
/// Seconds until a stand has earned its award.
int64_t getRewardTimeForStand(int type);
int getAniFrames(int type);
/// Milliseconds for a frame, and between two rounds.
int getAniFrameRate(int type);
int getAniDelayTime(int type);

}  // namespace CFurnitureData
