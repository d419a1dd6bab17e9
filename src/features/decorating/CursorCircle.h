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
  struct Callbacks {
    Callback<> cancel, place, turn = {}, putInStorage = {}, placeAll = {};
  };

  explicit CursorCircle(const Callbacks& callbacks);
  void onEnter() override;

  bool isTouchBeganInCircle(Point point) const;
  // Enable the buttons for placing the piece ("done") and for placing it everywhere ("all"). Disabled ones are grey
  void enableBtnDone(bool isEnabled) { setButtonEnabled(&Callbacks::place, isEnabled); }
  void enableBtnAll(bool isEnabled) { setButtonEnabled(&Callbacks::placeAll, isEnabled); }

 private:
  struct ButtonRow;
  void setButtonEnabled(Callback<> Callbacks::*callback, bool isEnabled);
  void addButton(const ButtonRow& button);
  void setCursorPosition();
  void updatePlaceArrow();
  void loopCheckTouched();

  const Callbacks callbacks_;
  Ptr<UIArrowAni> arrow_;
  Point piecePosition_;  // position of the piece in window coordinates; it may be outside the window
  std::vector<Ptr<cUIButton>> buttons_;
  std::vector<const ButtonRow*> buttonRows_;
};
