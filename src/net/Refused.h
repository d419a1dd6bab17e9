#pragma once

/// Codes with which the game server may refuse any request.
namespace refused {

enum Code {
  /// The player's account is in use on another device. Some requests use the same number for something else.
  playedElsewhere = 6,
  /// The server is being repaired or updated, and nobody can play.
  maintenance = 98,
};

}  // namespace refused
