#pragma once

#include "content/draw/Pictures.h"

/// What all full-screen pages have in common: the head with the title, help, sorting, money and close button, the
/// tabs below it, and the cards in the lists. The pictures for the head are in UI_Resources/Page.
namespace pages {

/// The background of a page, 960 x 640 pixels, and over it the head, which is 66 pixels high.
void page(Canvas& canvas, Color top, Color bottom);
/// A tab below the head. The chosen one is pink, the others are white.
void tab(Canvas& canvas, Box frame, bool isChosen);

/// A card in a list. The dark band at the top is for the name, the one at the bottom for the price and the gains. The
/// light area between them is for a picture.
struct Card {
  int width, height;
  double band;  // the height of the lower band
  Color light, dark;
};
void card(Canvas& canvas, const Card& card);

/// Draws another picture of the game. `name` is the end of its file name, and `size` is the length of its longer
/// side.
void show(Canvas& canvas, const std::string& name, Point centre, double size);

}  // namespace pages
