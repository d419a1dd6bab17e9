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
    int tutorialMenu;     // the button's number in the tutorial; 0 if it is never locked
    int tutorialVariant;  // distinguishes buttons with the same `tutorialMenu`
    void (*onTap)();
  };
  struct Background {
    const char* picture;
    Point position;    // the middle of the lower edge, while the menu is open
    float riseHeight;  // how far it rises when the menu opens, in points
  };

  HudMenu(const Background& background, std::span<const Item> items, HudButtons& buttons);

  void setOpen(bool isOpen);
  /// Call this when another menu opens or closes above this one. While it is open, a tap on a button of this menu
  /// closes both menus.
  void setCovered(bool isCovered) { isCovered_ = isCovered; }

 private:
  void rise();
  void sink();
  /// Closes the menu after a tap on its background.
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
