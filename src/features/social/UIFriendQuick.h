#pragma once

#include <array>

#include "src/data/PlayState.h"
#include "src/ui/UIBase.h"

/// In a friend's shop: who stands before and after him in the friend list. A tap on either leads there.
class UIFriendQuick : public UIBase {
 public:
  static constexpr int sceneTag = inFront::friendStrip;
  static UIFriendQuick* create() { return new UIFriendQuick; }

  /// Those of the owner of the shop shown. Of somebody who is no friend they stay as they were.
  void showNeighbours();
  void onEnter() override;

 protected:
  void createControl(const SpriteResource& element) override;

 private:
  enum Side { left, right, sides };

  UIFriendQuick();
  void makeRoom();

  std::array<Ptr<Sprite>, sides> arrows_;
  std::array<Ptr<Node>, sides> boxes_;
};
