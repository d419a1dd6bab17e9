#pragma once

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

struct LicenseData;

/// Beside the shop, which goes on: a licence has all materials for its next level. It leads there, or leaves by
/// itself.
class PopupLicenseUp : public UIBase {
 public:
  static constexpr int sceneTag = inFront::licenceNotice;

  static void open(const LicenseData& licence);

 protected:
  void createControl(const SpriteResource& element) override;
  void onEnter() override;

 private:
  explicit PopupLicenseUp(const LicenseData& licence);

  void onSelectLevelUp();
  void leaveToOthers();
  void timeEnd();

  const LicenseData& licence_;
};
