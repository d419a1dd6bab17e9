#pragma once

/// Codes with which the game server may refuse any request. All other codes have a different meaning for each
/// request.
namespace refused {

enum Code {
  /// The player's account is in use on another device, so the game ends. This is certain in a reply to "init" or
  /// "saveactivity". Other requests may use the same number for something else. For them, the game only ends if two
  /// different requests in a row are refused with this code.
  playedElsewhere = 6,
  /// The server is being repaired or updated, and nobody can play.
  maintenance = 98,
};

}  // namespace refused
