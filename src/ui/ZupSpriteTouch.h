#pragma once

#include <optional>

#include "src/ui/cZupSprite.h"

/// A sprite that can be tapped. It never acts while a finger is still on it: a finished tap is kept until the screen
/// asks with isSelected(), once a frame, which calls back and forgets the tap.
class ZupSpriteTouch : public cZupSprite {
 public:
  using Tapped = Callback<ZupSpriteTouch*>;

  /// Fingers may miss a picture smaller than `leastSize` by as much as it lacks.
  explicit ZupSpriteTouch(Texture* texture, int leastSize = 30);
  /// Null when the image cannot be read.
  static ZupSpriteTouch* zupSpriteTouchWithfile(const std::string& name);
  static ZupSpriteTouch* zupSpriteTouchWithTexture(Texture* texture, int extra);

  void setCallback(const Tapped& tapped) { tapped_ = tapped; }
  /// Takes taps while hidden too.
  void setForceTouch() { forced_ = true; }
  void setMinTouchSize(int size) { leastSize_ = size; }
  void setMinTouchSizeWH(int extraWidth, int extraHeight) { extra_ = {float(extraWidth), float(extraHeight)}; }
  /// What is written there belongs to it too. Counted from its lower left corner.
  void setCaptionArea(const Rect& area) { captionArea_ = area; }
  /// So do the words to its right.
  void setCaption(const Node& words);
  /// It moves, but fingers mean where it will rest.
  void setRestingPlace(Point place) { restingPlace_ = place; }

  /// Whether it was tapped since the last time; if so it has called back.
  bool isSelected();
  void setUnselected() { state_ = idle; }
  /// Something else is in front now: what fingers have pressed or tapped before is forgotten.
  static void forgetTouches();
  bool containsTouchLocation(const Touch& touch) const;

  void onEnter() override;
  void onExit() override;
  bool touchBegan(const Touch& touch) override;
  /// A list moves under a finger that landed on a button of it, which isn't pressed then.
  void touchMoved(const Touch& touch) override;
  void touchEnded(const Touch& touch) override;
  void touchCancelled(const Touch& touch) override;

 protected:
  enum State { idle, pressed, tapped };

  State state() const { return state_; }
  void setState(State state) { state_ = state; }
  bool press(const Touch& touch);
  void release(const Touch& touch);

 private:
  State state_ = idle;
  bool forced_ = false;
  int leastSize_;
  Size extra_;
  Rect captionArea_;
  std::optional<Point> restingPlace_;
  Tapped tapped_;
};
