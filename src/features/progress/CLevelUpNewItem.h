#pragma once

#include <string>

#include "src/features/licence/learning/PrizePopup.h"
#include "src/ui/FadingPages.h"

/// Shows the furniture and licences that the player can get from a new level on. When the pop-up closes, the game
/// asks the server for the daily bonus, unless it has asked before or the tutorial is running.
class CLevelUpNewItem : public PrizePopup {
 public:
  static bool hasNewItems(int level);
  static void open(int level, const OnClosed& onClosed);

 private:
  CLevelUpNewItem(int level, const OnClosed& onClosed);
  /// Adds a heading and a row of `count` pictures. Does nothing if there are none.
  void addRow(const std::string& text, size_t count, const FadingPages::NodeFactory& createNode);

  float nextRowY_;
};
