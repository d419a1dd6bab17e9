#include "content/draw/screens/Hud.h"
#include "content/draw/screens/Panels.h"
#include "content/draw/screens/People.h"

// What is shown over a friend's shop: the owner, what the player can do there, and the list of friends to visit next.

namespace {

using namespace palette;
using namespace shapes;

constexpr int large = 108, middling = 92;

Picture friendsButton(const std::string& file, int size, const panels::Tone& tone) {
  return {file, size, size, [=](Canvas& canvas) {
            canvas.placed({0, 0}, size / 108.0, [&] {
              panels::knob(canvas, {54, 52}, 46.5, tone);
              canvas.inside(circle({54, 50}, 42.5), [&] {
                canvas.placed({34, 18}, 0.32, [&] { people::smiling(canvas, people::black); });
                canvas.placed({-3, 25}, 0.32, [&] { people::smiling(canvas, people::blonde); });
              });
            });
          }};
}

/// The card of the shop's owner. The photo is in the white frame. The name, the level and class, and the friendship
/// have a line each.
void ownersCard(Canvas& canvas) {
  hud::ground(canvas, box({8, 8, 404, 112}, 26));
  canvas.draw(box({18, 18, 92, 92}, 16), {.fill = {white, blush}, .edge = {2, pink}, .shadow = {.blur = 3}});
  hud::trough(canvas, {118, 84, 280, 28});
  canvas.draw(heart({137, 98}, 10), {.fill = {pink, rose}, .edge = {1.5, white}});
}

/// The button for the cleaner. The game writes the remaining time on the dark plate.
void cleaner(Canvas& canvas) {
  canvas.placed({9, 0}, 1, [&] { panels::knobPicture("", 98, "🧹", panels::minty).draw(canvas); });
  canvas.draw(box({3, 84, 110, 48}, 14),
              {.fill = {hud::dusk, hud::night}, .edge = {2, white}, .shadow = {.blur = 3, .drop = 1}});
}

/// The button that shows or hides the photos over furniture, which are those of friends who have taken care of it. It
/// is crossed out while they are hidden.
Picture photos(const std::string& file, bool areShown) {
  const Picture knob = panels::knobPicture("", middling, "👀", areShown ? panels::golden : panels::pale);
  return {file, middling, middling, [=](Canvas& canvas) {
            knob.draw(canvas);
            if (!areShown) canvas.draw(turned(box({18, 41, 56, 8}, 4), {46, 45}, -45), {.fill = {rose}, .edge = {3}});
          }};
}

void allFriends(Canvas& canvas) {
  panels::key(canvas, {0, 0, 188, 56}, panels::rosy);
  canvas.draw(polygon({{28, 31}, {36, 19}, {44, 31}}), {.fill = {white}, .edge = {2, white}});
  panels::title(canvas, "친구 둘러보기", 20, {112, 25});
}

/// A button with an arrow that points to the right. `degrees` turns the arrow.
Picture arrow(const std::string& file, double degrees) {
  return {file, 64, 64, [=](Canvas& canvas) {
            canvas.draw(circle({32, 31}, 27), {.fill = {white, blush}, .edge = {2, rose}, .shadow = {.blur = 3}});
            canvas.draw(turned(path("M 25 17 L 43 31 L 25 45 Z"), {32, 31}, degrees), {.fill = {pink, rose}});
          }};
}

/// The background of the list of friends. It has a tab for the page number, between two arrows.
void strip(Canvas& canvas) {
  canvas.draw(joined({box({2, 76, 836, 240}, 28), box({290, 6, 260, 100}, 28)}),
              {.fill = {white, blush}, .edge = {3, rose}, .shadow = {.blur = 5}});
  canvas.draw(box({11, 86, 818, 226}, 22), {.fill = {blush, peach}});
}

void invitation(Canvas& canvas) {
  panels::card(canvas, {0, 0, 120, 200});
  canvas.draw(circle({60, 112}, 34), {.fill = {mint, teal}, .edge = {3, white}, .gloss = 4});
  canvas.draw(joined({box({54, 92, 12, 40}, 5), box({40, 106, 40, 12}, 5)}), {.fill = {white}});
}

const Pictures order("Image_UI_main/phone", {panels::knobPicture("order.png", large, "👗", panels::golden)});
const Pictures friends("Image_UI_main/phone", {friendsButton("btn_friend.png", large, panels::rosy)});
const Pictures panel("Image_UI_friend", {panels::knobPicture("btn_letter.png", middling, "💌", panels::rosy),
                                         {"btn_strip.png", 188, 56, allFriends}});
const Pictures visit("UI_social/FriendShop", {{"owner-hd.png", 420, 128, ownersCard},
                                              panels::knobPicture("home-hd.png", large, "🏠", panels::rosy),
                                              panels::knobPicture("guest_book-hd.png", middling, "📒", panels::minty),
                                              friendsButton("friends-hd.png", middling, panels::rosy),
                                              photos("photos_on-hd.png", true),
                                              photos("photos_off-hd.png", false)});
const Pictures cleaning("UI_Resources", {{"clean_icon.png", 116, 136, cleaner}});
const Pictures present("UI_Resources/Image_UI_GiftEvent",
                       {panels::knobPicture("1puls1_trigger-hd.png", middling, "🎁", panels::golden)});
const Pictures arrows("Image_UI/phone", {arrow("arrow_left.png", 180), arrow("arrow_right.png", 0)});
const Pictures list("Image_UI_list/phone",
                    {{"list_back.png", 840, 296, strip}, {"invite_box.png", 120, 200, invitation}});

}  // namespace
