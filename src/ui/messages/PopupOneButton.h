#pragma once

#include <functional>

#include "engine/Scene.h"
#include "src/ui/cUIButton.h"

struct NumberedMessage;

/// A message with a title, a text and one button. PopupManager opens it by its number. A feature defines what the
/// message says and does (NumberedMessage.h). For messages whose layout comes from a script, there is
/// PopupXmlOneButton.
class PopupOneButton : public Layer {
 public:
  explicit PopupOneButton(const NumberedMessage& definition);

  /// The number of the message.
  int getM_nPopupType() const;
  void setMainText(const std::string& text);
  /// Sets what is called when the player has tapped OK and the message has closed.
  void setOnOk(const std::function<void()>& onOk) { onOk_ = onOk; }

  void onEnter() override;

  // For NumberedMessage::addContent. Positions are in points from the lower left corner of the window.
  Sprite* addPicture(const std::string& image, const std::string& folder, Point picturePosition);
  Label* addLabel(const std::string& text, int fontSize, Color color, Point textPosition,
                  Point anchor = {0.5f, 0.5f});

 private:
  void loopCheckTouched();

  const NumberedMessage& definition_;
  std::function<void()> onOk_;
  Ptr<Sprite> window_;
  Ptr<Label> message_;
  Ptr<cUIButtonAction> okButton_;
};
