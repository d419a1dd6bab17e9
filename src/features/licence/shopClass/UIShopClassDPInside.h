#pragma once

#include <vector>

#include "src/ui/UIBase.h"

/// The friends who stand at one level of the road, three at the most.
class UIShopClassDPInside : public UIBase {
 public:
  /// `neighbours` is how many stand at the levels of the same class.
  UIShopClassDPInside(int level, int neighbours);

  static int friendsAt(int level);
  /// Where he stands on the road: what one says covers the others.
  enum Layer { silent = 10, speaking = 11 };
  /// Now and then each says something to the player.
  void showBubble();

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  /// Perhaps; the more there are, the less each says.
  void showBubbleAni(Node& bubble);
  void hideBubble(Node& bubble);

  const int level_;
  const int neighbours_;
  std::vector<Ptr<Sprite>> photos_;
  std::vector<Ptr<Node>> bubbles_;
};
