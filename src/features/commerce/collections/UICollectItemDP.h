#pragma once

#include "src/data/tables/Collections.h"
#include "src/ui/UIBase.h"

/// The card of one of the six rewards of a collection. The player can get it for collected things or for cash.
class UICollectItemDP : public UIBase {
 public:
  /// `slot` is the index of the reward in the collection. `canExchange` says whether the player has collected enough.
  UICollectItemDP(const CollectData& collection, int slot, bool canExchange);

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  void addExchange(Node& button, Color textColor);
  void addPurchase(Node& button);
  void addReward();
  void onExchange();
  void onBuy();

  const CollectData& collection_;
  const size_t slot_;
  const bool canExchange_;
};
