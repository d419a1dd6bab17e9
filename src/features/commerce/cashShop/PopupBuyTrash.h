#pragma once

#include "src/data/PlayState.h"
#include "src/data/tables/AllClean.h"
#include "src/ui/UIBase.h"

/// Asks whether the player wants to pay for a cleaner in friends' shops. After the purchase the pop-up stays open and
/// says how long the cleaner is paid for. If the server refuses, the player can try again.
class PopupBuyTrash : public UIBase {
 public:
  static constexpr int screenState = inFront::cleaningServiceShop;

  static void open(const AllCleanData& cleaner);
  /// The number of whole days for which the cleaner is paid.
  static int daysOf(const AllCleanData& cleaner) { return cleaner.durationMinutes / (24 * 60); }

  // Called when the server has replied
  void onBuyOk();
  void onBuyRefused();
  /// Closes the pop-up. Also called if the server's reply was lost.
  void onSelectNo();

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  explicit PopupBuyTrash(const AllCleanData& cleaner);

  void onSelectYes();

  const AllCleanData& cleaner_;
  Ptr<cUIButtonAction> yesButton_, noButton_;
  Ptr<Label> questionLabel_, durationLabel_, priceLabel_, noteLabel_;
  Ptr<Sprite> cashIcon_;
};
