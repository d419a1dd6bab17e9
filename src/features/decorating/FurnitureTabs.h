#pragma once

#include <span>
#include <vector>

#include "src/data/inventories/FurnitureInven.h"

/// The tabs of the furniture shop: which kinds of furniture are on which tab, and from which level on they are sold.
namespace furnitureTabs {

enum Tab { special, beauty, interior, extension, hearts };

struct TabRow {
  const char* name;
  std::span<const int> kinds;  // in the order of the tab's buttons
  // The beginnings of names in the layout script. The number of the button follows
  const char* buttonPrefix;
  const char* iconPrefix;
};
std::span<const TabRow> rows();

struct KindButton {
  int tab;
  int index;
};
/// The tab and the button where a kind is sold. If it is on several tabs, the first one counts. If it is on none,
/// returns the button for floor decorations, because the player can always place more of them.
KindButton buttonFor(int kind);

/// A kind of furniture that is only for sale from a certain level on.
struct Lock {
  int kind;
  int level;  // the first level at which it is for sale
  const char* picture;
};
/// Returns null if the kind is already for sale.
const Lock* lockOf(int kind);

FurnituresManager::List piecesForSale(int tab, int kind, bool onlyNew);
/// The pieces that the player has in storage. Floors and wallpapers are never kept there.
std::vector<InvenFurnitureInfo*> piecesInStorage(int tab, int kind);
/// Returns the index of the newest piece that is allowed at the player's level. The list starts there, so that the
/// player needn't scroll past all the older pieces.
int newestAllowedIndex(const FurnituresManager::List& pieces);

/// How many pieces of a kind stand in the shop, and how many the player's level allows (0 means no limit).
struct Count {
  int placed = 0;
  int allowed = 0;

  static Count of(int kind);
  bool isFull() const { return allowed > 0 && placed >= allowed; }
  /// Always false if there is no limit.
  bool hasRoom() const { return placed < allowed; }
};
/// Empty for kinds without a limit.
std::string countText(int kind);

}  // namespace furnitureTabs
