#pragma once

#include <span>
#include <vector>

#include "src/play/hud/HudButtons.h"

/// A menu at the bottom of the screen. Its back rises, its buttons hop into place, and when it closes all of it sinks
/// out of sight.
class HudMenu : public Node {
 public:
  struct Item {
    const char* picture;
    Point at;  // its middle
    const char* caption;
    Point captionAt;  // its middle too
    // The tutorial may hold the button
    int tutorialMenu;  // 0 for one that it never holds
    int tutorialVariant;
    void (*open)();
  };
  struct Back {
    const char* picture;
    Point at;  // the middle of its lower edge
    float rise;
  };

  HudMenu(const Back& back, std::span<const Item> items, HudButtons& buttons);

  void setOpen(bool isOpen);
  /// Another menu lies over it: a tap on its buttons closes both.
  void setCovered(bool isCovered) { isCovered_ = isCovered; }

 private:
  void rise();
  void sink();
  /// A tap beside its buttons closes it.
  void onGround(ZupSpriteTouch*);
  void onButton(ZupSpriteTouch* button);

  const Back back_;
  const std::span<const Item> items_;
  bool isOpen_ = false;
  bool isCovered_ = false;
  double risenAt_ = 0;
  Ptr<cUIButton> ground_;
  std::vector<Ptr<cUIButton>> buttons_;
};
