#pragma once

#include "src/data/tables/Collections.h"
#include "src/ui/UIBase.h"

/// The card of one of a collection's six rewards. The player exchanges collected things for the reward, or buys it
/// for cash.
class UICollectItemDP : public UIBase {
 public:
  /// `canExchange` says whether the player has collected enough things for the reward.
  UICollectItemDP(const CollectData& collection, int rewardIndex, bool canExchange);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void fillExchangeButton(Node& button, Color textColor);
  void fillPurchaseButton(Node& button);
  void showReward();
  void onExchange();
  void onBuy();

  const CollectData& collection_;
  const size_t rewardIndex_;
  const bool canExchange_;
};
