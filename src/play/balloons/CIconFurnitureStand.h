#pragma once

#include "src/ui/UIBase.h"

class Furniture;

/// A bubble over a stand: how long it goes on selling and what it has earned so far, for a moment after the stand was
/// tapped; or the gold that waits there, until the player takes it.
class CIconFurnitureStand : public UIBase {
 public:
  explicit CIconFurnitureStand(const Furniture& stand);

  bool isOf(const Furniture& stand) const;
  /// For a moment, as the player wanted to know.
  bool tellsTime() const { return isOpen_ && !isSold_; }
  void changeVisiblility();
  /// The server didn't pay: the gold still waits.
  void payoutRefused();

  void onEnter() override;

 private:
  void createControl(const SpriteResource& element) override;
  /// Not with a damaged script.
  bool isWhole() const { return bubble_ && reward_; }
  void showIconFurnitureStand();
  void hideIconFurnitureStand();
  void onTouchRewardGold();
  void update();
  void updateLeftTime();

  const int stand_;
  bool isOpen_ = false;
  bool isSold_ = false;
  bool isPaying_ = false;
  Ptr<cUIButton> bubble_, reward_;
  Ptr<Sprite> panel_;
  Ptr<Label> time_, gold_;
};
