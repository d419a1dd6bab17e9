#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

struct LicenseData;

/// A notice at the edge of the shop: the player has all materials for a licence's next level. Its button opens the
/// licence screen. The shop goes on behind the notice, which disappears by itself after some seconds.
class PopupLicenseUp : public UIBase {
 public:
  static constexpr int screenState = inFront::licenceNotice;

  static void open(const LicenseData& licence);

 protected:
  void createControl(const SpriteResource& element) override;
  void onEnter() override;

 private:
  explicit PopupLicenseUp(const LicenseData& licence);

  void onSelectLevelUp();
  void closeIfCovered();
  /// Removes the notice.
  void timeEnd();

  const LicenseData& licence_;
};
