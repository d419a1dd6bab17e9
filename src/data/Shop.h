#pragma once

#include <optional>
#include <string>
#include <utility>
#include <vector>

/// A clerk as the server describes him.
struct Clerk {
  int id = 0;   // identifies the clerk to the server
  int npc = 0;  // which person; -1 is the player, who runs the shop
  std::string name;
  int job = 0;                               // 0 for none
  int gender = 0;                            // 0 for a woman, 1 for a man
  int license = 0;                           // the licence that the clerk is working with, or 0
  std::vector<std::pair<int, int>> clothes;  // kind and item
  bool isTemporary = false;                  // works only until `hiredUntil`
  std::string hiredUntil;

  bool operator==(const Clerk&) const = default;
};

/// A tile of the floor, and a piece of furniture, as the server keeps them. `order` is the place of the piece among
/// those on the same tile, from the bottom up.
struct TileRecord {
  int x = 0, y = 0, type = 0;
};
struct FurnitureRecord {
  int x = 0, y = 0, id = 0, kind = 0, size = 0, order = 0, direction = 0;
};

/// The shop that is shown, the player's own or a friend's, as the server has last described it.
struct Shop {
  static Shop& shown();

  /// Returns nullopt if nobody with this number works here. Clerks without a job are found, too.
  std::optional<Clerk> findClerk(int npc) const;
  /// Sets the licence that a clerk works with. The shop's style depends on it.
  void setLicense(int clerkId, int license);

  std::vector<Clerk> clerks;  // with a job; the shop master comes first
  std::vector<Clerk> idleClerks;
  std::vector<TileRecord> tiles;
  std::vector<FurnitureRecord> furniturePieces;
  /// False until the list of clerks has arrived, which comes after everything else that the player owns. Until then,
  /// screens don't sell things that the player may already have.
  bool areClerksLoaded = false;
};
