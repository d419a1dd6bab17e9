#pragma once

/// The highest level that a player can reach.
inline constexpr int maxPlayerLevel = 60;
