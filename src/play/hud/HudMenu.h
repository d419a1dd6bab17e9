#pragma once

#include <span>
#include <vector>

#include "src/play/hud/HudButtons.h"

/// A menu at the bottom of the screen. When it opens, its background rises and its buttons jump into place. When it
/// closes, all of it sinks out of sight.
class HudMenu : public Node {
 public:
  struct Item {
    const char* picture;
    Point position;  // the centre of the button
    const char* caption;
    Point captionPosition;  // the centre of the caption
    // The tutorial can lock the button (QuestBook::HoldSubMenuForTutorial)
    int tutorialButton;   // the button's number in the tutorial; 0 if it is never locked
    int tutorialVariant;  // only for licences: 0 for beauty care, 1 for body care
    void (*onTap)();
  };
  struct Background {
    const char* picture;
    Point position;    // the middle of the lower edge, while the menu is open
    float riseHeight;  // how far it rises when the menu opens, in points
  };

  HudMenu(const Background& background, std::span<const Item> items, HudButtons& hudButtons);

  void setOpen(bool isOpen);
  /// Call this with true when another menu opens above this one, and with false when the other menu closes. While the
  /// other menu is open, a tap on a button of this menu closes both.
  void setCovered(bool isCovered) { isCovered_ = isCovered; }

 private:
  void rise();
  void sink();
  void onBackgroundTapped(ZupSpriteTouch*);
  void onButtonTapped(ZupSpriteTouch* button);

  const Background background_;
  const std::span<const Item> items_;
  bool isOpen_ = false;
  bool isCovered_ = false;
  double backgroundIgnoresTapsUntil_ = 0;  // a time of gameClock::now()
  Ptr<cUIButton> backgroundButton_;
  std::vector<Ptr<cUIButton>> buttons_;
};
