#pragma once

#include "src/data/PlayState.h"
#include "src/data/tables/AllClean.h"
#include "src/ui/UIBase.h"

/// Hires somebody who cleans friends' shops for some days. It stays to say until when, or to be asked again.
class PopupBuyTrash : public UIBase {
 public:
  static constexpr int sceneTag = inFront::cleanerShop;

  static void open(const AllCleanData& cleaner);
  /// Whole ones.
  static int daysOf(const AllCleanData& cleaner) { return cleaner.Time / (24 * 60); }

  // The server's answers
  void onBuyOk();
  void onBuyRefused();
  /// Neither, or he has changed his mind.
  void onSelectNo();

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit PopupBuyTrash(const AllCleanData& cleaner);

  void onSelectYes();

  const AllCleanData& cleaner_;
  Ptr<cUIButtonAction> yes_, no_;
  Ptr<Label> question_, duration_, price_, note_;
  Ptr<Sprite> cash_;
};
