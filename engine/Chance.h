#pragma once

#include <cstdint>

/// The random numbers of the game. The seed is the time of day, unless setSeed() is called.
namespace chance {

void setSeed(uint32_t value);
/// A number from 0 to 2^31 - 1.
int32_t randomNumber();

}  // namespace chance
