#pragma once

#include <cstdint>

/// The one source of chance. Seeded with the time of day unless a test seeds it.
namespace chance {

void seed(uint32_t value);
/// A number from 0 to 2^31 - 1.
int32_t next();

}  // namespace chance
