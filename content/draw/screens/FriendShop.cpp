#include "content/draw/screens/Panels.h"
#include "content/draw/screens/People.h"

// The buttons over a friend's shop, and the strip of friends to visit next.

namespace {

using namespace palette;
using namespace shapes;

Picture friendsButton(const std::string& file, const panels::Tone& tone) {
  return {file, 108, 108, [=](Canvas& canvas) {
            panels::knob(canvas, {54, 52}, 46.5, tone);
            canvas.inside(circle({54, 50}, 42.5), [&] {
              canvas.placed({34, 18}, 0.32, [&] { people::smiling(canvas, people::black); });
              canvas.placed({-3, 25}, 0.32, [&] { people::smiling(canvas, people::blonde); });
            });
          }};
}

std::vector<Picture> forBoth(const std::string& name, const std::string& sign) {
  return {panels::knobPicture(name + ".png", 108, sign, panels::rosy),
          panels::knobPicture(name + "_male.png", 108, sign, panels::pale)};
}

/// Points to the right, or to the left when it is turned.
Picture arrow(const std::string& file, double degrees) {
  return {file, 64, 64, [=](Canvas& canvas) {
            canvas.draw(circle({32, 31}, 27), {.fill = {white, blush}, .edge = {2, rose}, .shadow = {.blur = 3}});
            canvas.draw(turned(path("M 25 17 L 43 31 L 25 45 Z"), {32, 31}, degrees), {.fill = {pink, rose}});
          }};
}

void strip(Canvas& canvas) {
  canvas.draw(box({2, 6, 836, 270}, 26), {.fill = {white, blush}, .edge = {3, rose}, .shadow = {.blur = 5}});
  canvas.draw(box({12, 18, 816, 250}, 20), {.fill = {blush, peach}});
}

void invitation(Canvas& canvas) {
  panels::card(canvas, {0, 0, 120, 200});
  canvas.draw(circle({60, 112}, 34), {.fill = {mint, teal}, .edge = {3, white}, .gloss = 4});
  canvas.draw(joined({box({54, 92, 12, 40}, 5), box({40, 106, 40, 12}, 5)}), {.fill = {white}});
}

const Pictures order("Image_UI_main/phone", {panels::knobPicture("order.png", 108, "👗", panels::golden)});
const Pictures friends("Image_UI_main/phone", {friendsButton("btn_friend.png", panels::rosy),
                                               friendsButton("btn_friend_male.png", panels::pale)});
const Pictures letter("Image_UI_friend", forBoth("btn_letter", "💌"));
const Pictures home("Image_UI_friend", forBoth("btn_home", "🏠"));
const Pictures arrows("Image_UI/phone", {arrow("arrow_left.png", 180), arrow("arrow_right.png", 0)});
const Pictures list("Image_UI_list/phone",
                    {{"list_back.png", 840, 256, strip}, {"invite_box.png", 120, 200, invitation}});

}  // namespace
