#pragma once

#include "src/ui/lists/cUIScrollitem.h"

struct LicenseSetData;

/// The title of a licence set, on the wheel that the magazine is leafed through with.
class CStorePicker : public cUIScrollitem {
 public:
  static constexpr float height = 49;

  explicit CStorePicker(const LicenseSetData& set);

  void SetNewIcon(bool show);

  void loadSprite() override {}  // a few words, which are always there
  void removeSprites() override {}

 private:
  Ptr<Sprite> new_;
};
