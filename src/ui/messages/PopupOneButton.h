#pragma once

#include <functional>

#include "engine/Scene.h"
#include "src/ui/cUIButton.h"

struct MessageKind;

/// A numbered message: a window with a title, a text and one button. It is created by the PopupManager. What each
/// message says and does is in a row that its feature defines (MessageKind.h).
class PopupOneButton : public Layer {
 public:
  explicit PopupOneButton(const MessageKind& kind);

  /// The number of the message.
  int getM_nPopupType() const;
  void setMainText(const std::string& text);
  void setOnOk(const std::function<void()>& onOk) { onOk_ = onOk; }

  void onEnter() override;

  // For messages that add more to the window
  Sprite* addPicture(const std::string& image, const std::string& folder, Point at);
  Label* addLabel(const std::string& text, int fontSize, Color color, Point at, Point anchor = {0.5f, 0.5f});

 private:
  void loopCheckTouched();

  const MessageKind& kind_;
  std::function<void()> onOk_;
  Ptr<Sprite> window_;
  Ptr<Label> message_;
  Ptr<cUIButtonAction> ok_;
};
