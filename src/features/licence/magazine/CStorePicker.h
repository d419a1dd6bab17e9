#pragma once

#include "src/ui/lists/cUIScrollitem.h"

struct LicenseSetData;

/// The title of a set of licences on the magazine's wheel, which the player turns to choose a page.
class CStorePicker : public cUIScrollitem {
 public:
  static constexpr float height = 49;

  explicit CStorePicker(const LicenseSetData& set);

  /// Shows or hides the mark of a new set.
  void SetNewIcon(bool isNew);

  void loadSprite() override {}  // the title is always loaded, because it is only a short text
  void removeSprites() override {}

 private:
  Ptr<Sprite> newMark_;
};
