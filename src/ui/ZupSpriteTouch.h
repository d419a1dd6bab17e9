#pragma once

#include <optional>

#include "src/ui/cZupSprite.h"

/// A sprite that can be tapped. It stores a tap until the screen calls isSelected(), which happens once a frame.
/// isSelected() then calls the callback and forgets the tap. Touches are ignored while the game is busy (mayTouch.h).
class ZupSpriteTouch : public cZupSprite {
 public:
  using TapCallback = Callback<ZupSpriteTouch*>;

  /// The area that can be tapped is at least `minTouchSize` points wide and high, even if the picture is smaller.
  explicit ZupSpriteTouch(Texture* texture, int minTouchSize = 30);
  /// Returns null if the picture can't be read.
  static ZupSpriteTouch* zupSpriteTouchWithfile(const std::string& name);
  /// The area that can be tapped is at least `extraTouchSize` + 30 points wide and high.
  static ZupSpriteTouch* zupSpriteTouchWithTexture(Texture* texture, int extraTouchSize);

  void setCallback(const TapCallback& onTapped) { onTapped_ = onTapped; }
  /// After this call, the sprite can also be tapped while it is hidden.
  void setForceTouch() { takesTapsWhileHidden_ = true; }
  void setMinTouchSize(int size) { minTouchSize_ = size; }
  /// Adds this many points to the minimum width and height of the area that can be tapped.
  void setMinTouchSizeWH(int extraWidth, int extraHeight) {
    extraTouchSize_ = {float(extraWidth), float(extraHeight)};
  }
  /// An area that can be tapped as well, such as a caption. Its origin is the lower left corner of the sprite.
  void setExtraTapArea(const Rect& area) { captionArea_ = area; }
  /// After this call, this text to the right of the sprite can be tapped as well.
  void makeCaptionTappable(const Node& text);
  /// For a button that moves when it appears: it can be tapped at the place where it will stop.
  void setFinalPosition(Point finalPosition) { finalPosition_ = finalPosition; }

  /// Returns whether the sprite was tapped since the last call. If so, it calls the callback first.
  bool isSelected();
  /// Forgets the tap, and that a finger is pressing the sprite.
  void setUnselected() { state_ = idle; }
  /// Call this when something else comes to the front. It cancels all touches, and forgets taps that no screen has
  /// handled yet.
  static void forgetTouches();
  bool containsTouchLocation(const Touch& touch) const;

  void onEnter() override;
  void onExit() override;
  bool touchBegan(const Touch& touch) override;
  /// A button on a list is no longer pressed when the finger moves away. The list scrolls instead.
  void touchMoved(const Touch& touch) override;
  void touchEnded(const Touch& touch) override;
  void touchCancelled(const Touch& touch) override;

 protected:
  /// With `tapped`, the finger has left, and isSelected() hasn't handled the tap yet.
  enum State { idle, pressed, tapped };

  State state() const { return state_; }
  void setState(State state) { state_ = state; }
  /// Presses the sprite if the touch is on it. Otherwise returns false.
  bool press(const Touch& touch);
  /// Called when the finger leaves. It counts as a tap if the finger is still on the sprite.
  void release(const Touch& touch);

 private:
  State state_ = idle;
  bool takesTapsWhileHidden_ = false;
  int minTouchSize_;
  Size extraTouchSize_;
  Rect captionArea_;
  std::optional<Point> finalPosition_;
  TapCallback onTapped_;
};
