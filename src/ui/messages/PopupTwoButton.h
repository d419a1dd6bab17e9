#pragma once

#include "engine/Scene.h"
#include "src/ui/cUIButton.h"
#include "src/ui/messages/Confirmation.h"

/// A question that the player answers with OK or cancel, for example whether to buy furniture or a larger shop. Many
/// questions show a price. Each feature defines its own questions (Confirmation.h). For questions whose layout comes
/// from a script, there is PopupXmlTwoButton.
class PopupTwoButton : public Layer {
 public:
  static PopupTwoButton* open(const Confirmation& confirmation);
  /// Shows the question with this number. Returns null if there is none.
  static PopupTwoButton* open(int kind);

  void onEnter() override;

 private:
  explicit PopupTwoButton(const Confirmation& confirmation);

  cUIButtonAction* addButton(const std::string& picture, const std::string& caption, Point buttonPosition);
  Label* addLabel(const std::string& text, int fontSize, Color color, Point textPosition,
                  Point anchor = {0.5f, 0.5f});
  void addFurniturePicture();
  void loopCheckTouched();
  /// Closes the question and then calls `onClosed`, which can be empty.
  void close(const std::function<void()>& onClosed);

  const Confirmation confirmation_;
  Ptr<Sprite> window_;
  Ptr<Sprite> currencyIcon_;
  Ptr<cUIButtonAction> okButton_;
  Ptr<cUIButtonAction> noButton_;
};
