#pragma once

#include <functional>

#include "engine/Scene.h"
#include "src/ui/cUIButton.h"

struct NumberedMessage;

/// A numbered message: a window with a title, a text and one button. (For a
/// layout from a script, there is PopupXmlOneButton.) It is created by the PopupManager. What each message says and
/// does is in a row that its feature defines (NumberedMessage.h).
class PopupOneButton : public Layer {
 public:
  explicit PopupOneButton(const NumberedMessage& definition);

  /// The number of the message.
  int getM_nPopupType() const;
  void setMainText(const std::string& text);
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
