#pragma once

#include "src/data/PlayState.h"
#include "src/data/tables/Collections.h"
#include "src/ui/UIBase.h"

/// Asks whether the player really wants one of the rewards of a collection. After an exchange the pop-up stays open
/// and shows the reward.
class PopupBuyLmtrl : public UIBase {
 public:
  static constexpr int screenState = inFront::question;

  /// How the player gets the reward: in exchange for collected things, or for cash.
  enum Kind { exchange, purchase };
  static void open(const CollectData& collection, size_t rewardIndex, Kind kind);

  /// Called when the server has accepted the exchange. Shows the reward.
  void onBuyOk();
  /// Closes the pop-up.
  void onSelectNo();

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  PopupBuyLmtrl(const CollectData& collection, size_t rewardIndex, Kind kind);

  void addReward();
  void addPrice();
  void onSelectYes();

  const CollectData& collection_;
  const size_t rewardIndex_;
  const Kind kind_;
  Ptr<Label> titleLabel_;
  Ptr<cUIButtonAction> yesButton_, noButton_;
  Ptr<Node> rewardPicture_, priceDisplay_;
};
