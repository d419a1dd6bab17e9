#pragma once

/// The level that the player needs before customers ask for a service. If you change one of these levels, other files
/// have to be changed, too: see content/README.md.
namespace serviceLevel {

inline constexpr int perm = 7, dye = 12, makeup = 16, nail = 20, massage = 25, tanning = 30, footcare = 35, spa = 40,
                     henna = 45;

}  // namespace serviceLevel

/// The level that the player needs to buy sales stands.
inline constexpr int firstStandLevel = 10;
