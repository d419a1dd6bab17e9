#pragma once

#include <vector>

#include "engine/Callback.h"
#include "engine/Sprite.h"

class UIArrowAni;
class cUIButton;

/// The ring around the piece that the player is holding while furnishing the shop. It has a button for each possible
/// action. The ring follows the map, but never leaves the window. To move the piece, the player has to put a finger
/// inside the ring, or equally near to the piece.
class CursorCircle : public Node {
 public:
  /// The callbacks of the buttons. A button without a callback isn't shown.
  struct Actions {
    Callback<> cancel, place, turn = {}, keep = {}, placeAll = {};
  };

  explicit CursorCircle(const Actions& what);
  void onEnter() override;

  bool isTouchBeganInCircle(Point point) const;
  // Buttons that can't be used at the moment are grey
  void enableBtnDone(bool isEnabled) { enable(&Actions::place, isEnabled); }
  void enableBtnAll(bool isEnabled) { enable(&Actions::placeAll, isEnabled); }

 private:
  struct Button;
  void enable(Callback<> Actions::*what, bool isEnabled);
  void addButton(const Button& button);
  void setCursorPosition();
  void updatePlaceArrow();
  void loopCheckTouched();

  const Actions actions_;
  Ptr<UIArrowAni> arrow_;
  Point held_;  // position of the piece in window coordinates; it may be outside the window
  std::vector<Ptr<cUIButton>> buttons_;
  std::vector<const Button*> rows_;
};
