#pragma once

/// Codes with which the game server may refuse any request. Its other codes have a meaning for one request only.
/// `maintenance` means that the server is being repaired or updated, and nobody can play.
///
/// `playedElsewhere` means that the player's account is in use on another device. In a reply to "init" or
/// "saveactivity" it ends the game. Other requests may use the same number for something else, so there it ends the
/// game only if two different requests in a row are refused with it.
namespace refused {

enum Code { playedElsewhere = 6, maintenance = 98 };

}  // namespace refused
