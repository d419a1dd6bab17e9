#pragma once

#include <optional>
#include <string>
#include <utility>
#include <vector>

/// A clerk as the server describes him.
struct Clerk {
  int id = 0;
  int npc = 0;  // -1 is the player, who runs the shop
  std::string name;
  int job = 0;
  int gender = 0;
  int license = 0;                           // what he is working on, 0 for nothing
  std::vector<std::pair<int, int>> clothes;  // kind and item
  bool isLimited = false;
  std::string hiredUntil;

  bool operator==(const Clerk&) const = default;
};

/// A tile of the floor, and a piece of furniture, as the server keeps them.
struct TileRecord {
  int x = 0, y = 0, type = 0;
};
struct PieceRecord {
  int x = 0, y = 0, id = 0, kind = 0, size = 0, order = 0, direction = 0;
};

/// The shop that is shown, the player's own or a friend's, as the server's last reply about it says.
struct Shop {
  static Shop& shown();

  /// Nobody when he isn't employed here, with a job or without.
  std::optional<Clerk> clerkOf(int npc) const;
  /// What a clerk works on. The shop's style goes by it.
  void setLicense(int clerk, int license);

  std::vector<Clerk> clerks;  // with a job; the shop master comes first
  std::vector<Clerk> idleClerks;
  std::vector<TileRecord> tiles;
  std::vector<PieceRecord> pieces;
  /// The start tells who works here after all else that the player has. Until then nothing is sold that he may have.
  bool isStaffKnown = false;
};
