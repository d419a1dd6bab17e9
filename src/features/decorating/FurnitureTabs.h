#pragma once

#include <span>
#include <vector>

#include "src/data/inventories/FurnitureInven.h"

/// The tabs of the furniture shop: which kinds of furniture are on which tab, and from which level on they are sold.
namespace furnitureTabs {

enum Tab {
  special,    // decoration that the catalogue marks as special
  beauty,     // furniture for serving customers
  interior,   // other furniture, floors and wallpaper
  extension,  // larger shops
  hearts      // decoration that is sold for hearts
};

struct TabRow {
  const char* name;
  std::span<const int> kinds;  // in the order of the tab's buttons
  const char* buttonPrefix;    // names of the buttons in the layout script, without the number at the end
  const char* iconPrefix;      // the same for the icons on the buttons
};
std::span<const TabRow> tabRows();

struct KindButton {
  int tab;
  int index;
};
/// Returns the tab and the button for a kind of furniture. If the kind is on several tabs, returns the first one. If
/// it is on none, returns the button for floor decorations, because the player can always place more of them.
KindButton buttonFor(int kind);

/// A kind of furniture that isn't sold before the player has reached a certain level.
struct LevelLock {
  int kind;
  int level;
  const char* picture;  // shown instead of the list until then
};
/// Returns null if the player can already buy that kind.
const LevelLock* lockOf(int kind);

FurnituresManager::List piecesForSale(int tab, int kind, bool onlyNew);
/// The pieces that the player has in storage. Floors and wallpapers can't be used again, so they are left out.
std::vector<InvenFurnitureInfo*> piecesInStorage(int tab, int kind);
/// Returns the index of the newest piece that is allowed at the player's level. The list scrolls there by itself.
int newestAllowedIndex(const FurnituresManager::List& pieces);

/// How many pieces of a kind stand in the shop, and how many the player's level allows (0 means no limit).
struct FurnitureCount {
  int placed = 0;
  int allowed = 0;

  static FurnitureCount of(int kind);
  bool isFull() const { return allowed > 0 && placed >= allowed; }
  /// Whether the kind has a limit that isn't reached yet. The furniture shop marks such kinds.
  bool isBelowLimit() const { return placed < allowed; }
};
/// A text that says how many pieces of a kind stand in the shop, and how many are allowed. Empty for kinds without a
/// limit.
std::string countText(int kind);

}  // namespace furnitureTabs
