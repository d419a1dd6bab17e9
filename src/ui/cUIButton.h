#pragma once

#include "engine/Label.h"
#include "src/ui/ZupSpriteTouch.h"

/// A tappable picture with a caption in its middle.
class cUIButton : public ZupSpriteTouch {
 public:
  explicit cUIButton(const std::string& image, const std::string& caption = "", int fontSize = 10, Color color = {});

  void setLableString(const std::string& text, int fontSize, Color color);
  /// Changes the caption's text, but not its font size and colour.
  void setLableString(const std::string& text);
  void setLabelColor(Color color);
  /// Moves the anchor from the lower left corner to the middle, without moving the button.
  void setCenterAnchorPoint();

 private:
  Ptr<Label> caption_;
};

/// A button that grows a little while it is pressed.
class cUIButtonAction : public cUIButton {
 public:
  using cUIButton::cUIButton;

  bool touchBegan(const Touch& touch) override;
  void touchMoved(const Touch& touch) override;
  void touchEnded(const Touch& touch) override;
  void touchCancelled(const Touch& touch) override;
};

/// A tab. Its picture shows the selected state, and is hidden while another tab is selected. See UITabControl.
class cUIButtonTab : public cUIButton {
 public:
  explicit cUIButtonTab(const std::string& image) : cUIButton(image) { setAnchor({0, 0}); }

  /// Selects the tab as if the player had tapped it: the next call of isSelected() calls its callback.
  void selected();
  /// Hides the picture, and forgets a tap that isSelected() hasn't handled yet.
  void unselected();
  void setEnable(bool enabled) { isEnabled_ = enabled; }

  bool touchBegan(const Touch& touch) override;
  void touchEnded(const Touch& touch) override;

 private:
  bool isEnabled_ = true;
};
