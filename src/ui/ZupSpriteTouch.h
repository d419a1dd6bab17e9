#pragma once

#include <optional>

#include "src/ui/cZupSprite.h"

/// A sprite that can be tapped. When the finger has left, the tap is stored until the screen calls isSelected(),
/// which it does once a frame. That calls the callback and forgets the tap. Touches are ignored while the game is
/// busy (mayTouch.h).
class ZupSpriteTouch : public cZupSprite {
 public:
  using Tapped = Callback<ZupSpriteTouch*>;

  /// If the picture is smaller than `leastSize` points, the area that can be tapped is enlarged to this size.
  explicit ZupSpriteTouch(Texture* texture, int leastSize = 30);
  /// Null when the image cannot be read.
  static ZupSpriteTouch* zupSpriteTouchWithfile(const std::string& name);
  static ZupSpriteTouch* zupSpriteTouchWithTexture(Texture* texture, int extra);

  void setCallback(const Tapped& tapped) { tapped_ = tapped; }
  /// Takes taps while hidden too.
  void setForceTouch() { forced_ = true; }
  void setMinTouchSize(int size) { leastSize_ = size; }
  void setMinTouchSizeWH(int extraWidth, int extraHeight) { extra_ = {float(extraWidth), float(extraHeight)}; }
  /// An area that can be tapped as well, such as a caption. Its origin is the lower left corner of the sprite.
  void setCaptionArea(const Rect& area) { captionArea_ = area; }
  /// The words to the right of the sprite can be tapped as well.
  void setCaption(const Node& words);
  /// For a button that moves when it appears: it can be tapped at the place where it will stop.
  void setRestingPlace(Point place) { restingPlace_ = place; }

  /// Returns whether the sprite was tapped since the last call. If so, it calls the callback first.
  bool isSelected();
  void setUnselected() { state_ = idle; }
  /// Call this when something else comes to the front. It cancels all touches, and forgets taps that no screen has
  /// handled yet.
  static void forgetTouches();
  bool containsTouchLocation(const Touch& touch) const;

  void onEnter() override;
  void onExit() override;
  bool touchBegan(const Touch& touch) override;
  /// If the button is on a list and the finger moves away, the list scrolls and the button isn't pressed any more.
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
