#pragma once

#include <vector>

#include "src/ui/UIBase.h"

/// The friends at one level, on the road that UIShopClass shows. At most three are shown.
class UIShopClassDPInside : public UIBase {
 public:
  /// `friendsInClass` is the number of friends that are shown in the whole class.
  UIShopClassDPInside(int level, int friendsInClass);

  /// The number of friends that are shown at a level.
  static int friendCountAt(int level);
  /// The z-order among the levels. Friends who speak are in front, so that nobody covers their bubbles.
  enum Layer { zSilent = 10, zSpeaking = 11 };
  /// From now on, each friend says something from time to time.
  void showBubble();

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  /// Shows a bubble at random. The more friends there are in the class, the less often each one speaks.
  void showBubbleAni(Node& bubble);
  void hideBubble(Node& bubble);

  const int level_;
  const int friendsInClass_;
  std::vector<Ptr<Sprite>> photos_;
  std::vector<Ptr<Node>> bubbles_;
};
