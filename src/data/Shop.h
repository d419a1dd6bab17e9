#pragma once

#include <optional>
#include <string>
#include <utility>
#include <vector>

/// A clerk, with the numbers that the server has sent.
struct Clerk {
  int id = 0;     // identifies the clerk to the server
  int npcId = 0;  // the person's number in the table of clerks; -1 for the shop master, who stands for the player
  std::string name;
  int job = 0;                               // what the clerk works as, such as 5 for body care; 0 without a job
  int gender = 0;                            // 0 for a woman, 1 for a man
  int license = 0;                           // the licence that the clerk is working with, or 0
  std::vector<std::pair<int, int>> clothes;  // kind and type of each piece; the kinds have the server's numbers
  bool isTemporary = false;                  // works only until `hiredUntil`
  std::string hiredUntil;

  bool operator==(const Clerk&) const = default;
};

/// A tile of the floor, as the server stores it. `type` is the number of the floor in the table of furniture.
struct TileRecord {
  int x = 0, y = 0, type = 0;
};
/// A piece of furniture, as the server stores it. `type` is its number in the table of furniture, `kind` a
/// furniture::Kind, and `size` the number of its tiles. `direction` says how it is turned, from 0 to 3. If there are
/// several pieces on a tile, the one with the lowest `order` lies at the bottom.
struct FurnitureRecord {
  int x = 0, y = 0, type = 0, kind = 0, size = 0, order = 0, direction = 0;
};

/// The shop that is shown, the player's own or a friend's, as the server has last described it.
struct Shop {
  static Shop& shown();

  /// Finds a clerk, with or without a job, by Clerk::npcId. Returns nullopt if there is none.
  std::optional<Clerk> findClerk(int npcId) const;
  /// Sets the licence that a clerk works with. The shop's style depends on it.
  void setLicense(int clerkId, int license);

  std::vector<Clerk> clerks;      // the clerks with a job; the shop master comes first
  std::vector<Clerk> idleClerks;  // the clerks without a job
  std::vector<TileRecord> tiles;
  std::vector<FurnitureRecord> furniturePieces;
  /// Whether the list of clerks has arrived. It comes after the lists of everything else that the player owns. Until
  /// then, screens don't sell things that the player may already have.
  bool areClerksLoaded = false;
};
