#include "content/draw/screens/Decor.h"
#include "content/draw/screens/Pages.h"
#include "content/draw/screens/Panels.h"

// The help: a list of topics beside the page of one of them.

namespace {

using namespace palette;
using namespace shapes;

void page(Canvas& canvas) {
  pages::page(canvas, lilac, blush);
  canvas.draw(box({8, 76, 256, 558}, 20), {.fill = {white.faded(0.5)}});
  panels::card(canvas, {274, 80, 676, 552});
  canvas.draw(box({294, 540, 636, 78}, 20), {.fill = {Color{0xe4faf0}, Color{0xc8f2de}}, .edge = {2, mint}});
}

void bubble(Canvas& canvas) {
  canvas.draw(path("M 26 24 L 60 24 L 78 4 L 92 24 L 610 24 C 626 24 632 32 632 44 "
                   "L 632 106 C 632 118 626 126 610 126 L 26 126 C 10 126 4 118 4 106 L 4 44 C 4 32 10 24 26 24 Z"),
              {.fill = {white, Color{0xfff2f8}}, .edge = {3, pink}, .shadow = {.blur = 4, .drop = 2}});
}

/// A topic of the help. Its picture consists of three emojis.
struct Topic {
  std::vector<const char*> things;
  Color light, dark;
};

const std::vector<Topic> topics{{{"🧵", "👗", "✂️"}, peach, salmon},
                                {{"📜", "🎓", "💇"}, butter, gold},
                                {{"👗", "👠", "👜"}, blush, pink},
                                {{"📦", "🧵", "💌"}, peach, gold},
                                {{"📋", "⏰", "📦"}, ice, sky},
                                {{"🧑‍💼", "🤝", "💈"}, lilac, lavender},
                                {{"🧴", "💎", "🎀"}, mint, teal},
                                {{"👭", "🏠", "💗"}, blush, orchid},
                                {{"💞", "🧹", "🌟"}, blush, rose},
                                {{"🛍️", "👭", "💰"}, butter, amber},
                                {{"🏆", "✅", "🎁"}, cream, gold},
                                {{"🥇", "🥈", "🥉"}, ice, blue},
                                {{"🛋️", "🔄", "🪴"}, mint, teal},
                                {{"❓", "👒", "🧥"}, lilac, violet},
                                {{"📜", "⭐", "📈"}, butter, gold},
                                {{"🛒", "🪑", "🪞"}, ice, sky},
                                {{"💖", "🧍", "🎉"}, blush, pink}};

Picture picture(const Topic& topic, size_t number) {
  return {
      "help_" + std::to_string(number) + ".png", 420, 220, [=](Canvas& canvas) {
        const Shape frame = box({4, 4, 412, 210}, 24);
        canvas.draw(frame, {.fill = {topic.light, topic.dark}, .edge = {4, white}, .shadow = {.blur = 5, .drop = 2}});
        canvas.inside(frame, [&] { decor::rays(canvas, {210, 120}); });
        decor::stickers(canvas, {{topic.things[1], {92, 124}, 84, -10},
                                 {topic.things[2], {328, 124}, 84, 10},
                                 {topic.things[0], {210, 104}, 128}});
        decor::sparkles(canvas, {{{40, 46}, 13}, {{380, 50}, 15}, {{146, 186}, 10}, {{280, 190}, 12}});
      }};
}

Picture topicKey(const std::string& file, const panels::Tone& tone) {
  return panels::keyPicture(file, 240, 74, tone);
}

const Pictures pictures("Help/phone", [] {
  std::vector<Picture> pictures{{"page.png", 960, 640, page},
                                {"bubble.png", 636, 130, bubble},
                                panels::keyPicture("desk.png", 212, 50, panels::minty),
                                topicKey("topic.png", panels::pale),
                                topicKey("topic_on.png", panels::golden)};
  for (const Topic& topic : topics) pictures.push_back(picture(topic, pictures.size() - 5));
  return pictures;
}());

}  // namespace
