#pragma once

#include "content/draw/Pictures.h"

/// What the screens that fill the window have in common, so that the player finds his way in any of them: the head
/// with title, help, sorting, money and cross, the tabs beneath it, and the cards in their lists. What lies in the
/// head has pictures of its own in UI_Resources/Page.
namespace pages {

/// 960 x 640: the ground, and over it the head, which is 66 high.
void page(Canvas& canvas, Color top, Color bottom);
/// One that is chosen glows.
void tab(Canvas& canvas, Box frame, bool isChosen);

/// The name stands in the dark band above, what it costs and brings in the one below, and light falls on what is
/// between them.
struct Card {
  int width, height;
  double band;  // how high the lower one is
  Color light, dark;
};
void card(Canvas& canvas, const Card& card);

/// Any other picture of the game, found by the end of its file's name. `size` is that of its longer side.
void show(Canvas& canvas, const std::string& name, Point centre, double size);

}  // namespace pages
