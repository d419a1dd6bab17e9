#pragma once

#include <optional>
#include <string>
#include <utility>
#include <vector>

/// A clerk, with the numbers that the server has sent.
struct Clerk {
  int id = 0;     // identifies the clerk to the server
  int npcId = 0;  // which person: `npc_id` in the table of clerks; -1 for the shop master, who stands for the player
  std::string name;
  int job = 0;                               // what the clerk works as, such as 5 for body care; 0 without a job
  int gender = 0;                            // 0 for a woman, 1 for a man
  int license = 0;                           // the licence that the clerk is working with, or 0
  std::vector<std::pair<int, int>> clothes;  // kind and type, with the server's numbers for the kinds
  bool isTemporary = false;                  // works only until `hiredUntil`
  std::string hiredUntil;

  bool operator==(const Clerk&) const = default;
};

/// A tile of the floor, and a piece of furniture, as the server stores them. If there are several pieces on a tile,
/// the one with the lowest `order` lies at the bottom.
struct TileRecord {
  int x = 0, y = 0, type = 0;
};
struct FurnitureRecord {
  int x = 0, y = 0, id = 0, kind = 0, size = 0, order = 0, direction = 0;
};

/// The shop that is shown, the player's own or a friend's, as the server has last described it.
struct Shop {
  static Shop& shown();

  /// Finds a clerk, with or without a job, by Clerk::npcId. Returns nullopt if there is none.
  std::optional<Clerk> findClerk(int npcId) const;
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
