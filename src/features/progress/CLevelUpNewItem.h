#pragma once

#include <string>

#include "src/features/licence/learning/PrizePopup.h"
#include "src/ui/FadingPages.h"

/// Shows the furniture and licences that are new at a level. When it closes, the game asks the server for
/// the daily bonus, unless that was done before.
class CLevelUpNewItem : public PrizePopup {
 public:
  static bool hasNewItems(int level);
  static void open(int level, const OnClosed& onClosed);

 private:
  CLevelUpNewItem(int level, const OnClosed& onClosed);
  void addRow(const std::string& text, size_t count, const FadingPages::NodeFactory& createNode);

  float nextRowY_;  // the y coordinate of the next row
};
