#pragma once

#include <span>
#include <vector>

#include "src/data/inventories/FurnitureInven.h"

/// What the furniture shop sells where: a kind of furniture has its place on a tab, and opens with a level.
namespace furnitureTabs {

enum Tab { special, beauty, interior, extension, hearts };

struct TabRow {
  const char* name;
  std::span<const int> kinds;  // in the order of its buttons
  // In the layout script, where the number of the kind follows
  const char* button;
  const char* icon;
};
std::span<const TabRow> rows();

struct Place {
  int tab;
  int index;
};
/// Where a kind is sold. What is on more than one tab is looked for on the special one first; what is on none leads
/// to the small things, of which there never are too many.
Place placeOf(int kind);

/// The list of a kind that the player is still to reach.
struct Lock {
  int kind;
  int level;  // opens it
  const char* picture;
};
/// Null when he has.
const Lock* lockOf(int kind);

FurnituresManager::List forSale(int tab, int kind, bool onlyNew);
/// What the player has in store. Floors and wallpapers are never taken there.
std::vector<InvenFurnitureInfo*> inStore(int tab, int kind);
/// The newest that the player's level allows: there the list opens, so that he needn't pass all he has long had.
int bestFor(const FurnituresManager::List& pieces);

/// How many pieces of a kind stand in the shop, and how many the player's level allows; 0 is any number.
struct Count {
  int standing = 0;
  int allowed = 0;

  static Count of(int kind);
  bool isFull() const { return allowed > 0 && standing >= allowed; }
  bool hasRoom() const { return standing < allowed; }
};
/// "" for what there may be any number of.
std::string countText(int kind);

}  // namespace furnitureTabs
