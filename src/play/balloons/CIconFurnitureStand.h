#pragma once

#include "src/ui/UIBase.h"

class Furniture;

/// A bubble over a sales stand. After a tap on the stand, it shows the sale's remaining time and its earnings for
/// some seconds. When the sale is over, it shows the gold.
class CIconFurnitureStand : public UIBase {
 public:
  explicit CIconFurnitureStand(const Furniture& stand);

  bool belongsTo(const Furniture& stand) const;
  bool showsTime() const { return isOpen_ && !isSaleOver_; }
  /// Opens or closes the bubble, after a tap on the stand.
  void changeVisiblility();
  /// Call this when the server has refused to pay the gold. The player can then tap the gold again.
  void onPayoutRefused();

  void onEnter() override;

 private:
  void createControl(const SpriteResource& element) override;
  /// Whether the layout script had all buttons. It may be damaged.
  bool isLayoutComplete() const { return bubbleButton_ && rewardButton_; }
  void showIconFurnitureStand();
  void hideIconFurnitureStand();
  void onTouchRewardGold();
  void update();
  void updateLeftTime();

  const int standId_;
  bool isOpen_ = false;
  bool isSaleOver_ = false;  // the sale is over, and the gold can be taken
  bool isPayoutRequested_ = false;
  Ptr<cUIButton> bubbleButton_, rewardButton_;
  Ptr<Sprite> goldPicture_;
  Ptr<Label> timeLabel_, goldLabel_;
};
